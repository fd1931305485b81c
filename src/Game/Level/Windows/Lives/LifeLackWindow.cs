namespace Game;

/// <summary>The player has no life for a level: the next one comes by itself, all of them for coins.</summary>
public sealed class LifeLackWindow : UIWindowBase
{
    public Text TxtLifeCount = null!;
    public Text TxtLifeTime = null!;
    public Text TxtPrice = null!;

    /// <summary>Coins for as many lives as the player can hold.</summary>
    private static int Price => CoinPriceRow.Get("Life").Price;

    public override void OnOpen()
    {
        EnableAllBtn();
        TxtPrice.Set(Price);
        ShowLife();
    }

    public void OnClickBuyLife()
    {
        Lives.RefreshLifeCount();
        // They may have come back while the window stood open.
        if (Lives.IsLifeUnlimited || Lives.Life.Value >= Lives.MaxLife)
        {
            UIManager.ShowTipsFloat("txt_tips_21", 0.5f);
            return;
        }
        if (!Wallet.PayByCoin(Price, "add_life", isSound: true)) return;
        OnClickClose();
        Lives.AddLife(Lives.MaxLife, notify: true);
        Lives.LifeTimeCountDown!.RestartCurrentTime(clearTime: true);
    }

    protected override void Frame() => ShowLife();

    private void ShowLife()
    {
        Lives.RefreshLifeCount();
        TxtLifeCount.Set(Lives.Life.Value);
        var seconds = Lives.Life.Value >= Lives.MaxLife ? 0 : Lives.LifeTimeCountDown!.GetCurrentTime();
        TxtLifeTime.Set($"{seconds / 60:D2}:{seconds % 60:D2}");
    }
}
