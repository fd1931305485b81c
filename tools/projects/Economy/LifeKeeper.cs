namespace Economy;

/// <summary>Finds a life for each try: of the player's own, then of team mates, then for coins; whoever has none of these waits.</summary>
internal sealed class LifeKeeper(WorldClock clock, Diary diary)
{
    /// <summary>Whoever has so many times the coins that new lives cost buys them.</summary>
    private const int Ease = 3;

    /// <summary>Minutes until one may ask the team again.</summary>
    private const int TeamRest = 4 * 60;

    private double asked = -TeamRest;

    public void Take()
    {
        if (!LevelEntry.HasLife()) FindMore();
        if (Lives.IsLifeUnlimited) return;
        if (Lives.Life.Value == Lives.MaxLife) Lives.LifeTimeCountDown!.RestartCurrentTime(clearTime: true);
        Lives.ReduceLife(notify: false);
    }

    private void FindMore()
    {
        var price = CoinPriceRow.Get("Life").Price;
        diary.Today.OutOfLives++;
        if (Progress.SelectLevel.Value >= TeamService.OpenLevel && clock.Minute - asked >= TeamRest) asked = clock.Minute;
        else if (Wallet.Coin.Value < Ease * price || !diary.Today.Books.Note(Source.Lives, () => Wallet.ReduceCoin(price)))
        {
            diary.Today.WaitsForLife++;
            while (!LevelEntry.HasLife()) clock.Pass(1);
            return;
        }
        Lives.AddLife(Lives.MaxLife, notify: false);
    }
}
