namespace Economy;

/// <summary>Wins twelve levels a day in four visits, and looks after the farm after each.</summary>
internal sealed class Player
{
    public const int LastLevel = 850;
    private const int LevelsAVisit = 3;
    private const double MinutesALevel = 5;
    private static readonly double[] Breaks = [4 * 60, 4 * 60, 4 * 60, 11 * 60];

    private readonly WorldClock clock;
    private readonly Ledger ledger = new();
    private readonly Farmer farmer;
    private readonly PetKeeper keeper;

    /// <summary>Begins where the game stands.</summary>
    public Player(WorldClock clock, bool followsHammer = false)
    {
        this.clock = clock;
        farmer = new Farmer(clock, Diary, ledger, followsHammer);
        keeper = new PetKeeper(Diary, ledger);
    }

    public Diary Diary { get; } = new();

    public static Diary PlayAll(WorldClock clock, int lastLevel = LastLevel, bool followsHammer = false)
    {
        var player = new Player(clock, followsHammer);
        for (var level = 1; level <= lastLevel; level++) player.Win(level);
        return player.Diary;
    }

    public void Win(int level)
    {
        clock.Pass(MinutesALevel + (level % LevelsAVisit == 0 ? Breaks[level / LevelsAVisit % Breaks.Length] : 0));
        Progress.SelectLevel.Value = level + 1;
        var won = LevelStarRow.Get(level < 35 ? "Usual" : (level % 10) switch { 9 => "VeryHard", 5 => "Hard", _ => "Usual" }).Stars;
        Wallet.AddStar(won + GiftAt(level + 1), notify: false);
        Diary.Days.Add(new Day(level + 1, clock.Minute) { Won = won });
        farmer.LookAfterFarm();
        keeper.LookAfterPets();
        Diary.Today.Stars = Wallet.Star.Value;
        Diary.Today.Savings = Wallet.Coin.Value;
        Diary.Today.Room = Farm.Store.GetStoreTotalCount();
        Diary.Today.Fullness = (float)Farm.Store.GetStoreCurrCount() / Diary.Today.Room;
        Diary.Mistakes.AddRange(ledger.Compare().Select(mistake => $"level {level}: {mistake}"));
    }

    /// <summary>What the tutorial's chapter of a level brings.</summary>
    private static int GiftAt(int level) => GuidesRow.Rows.SkipWhile(row => row.Level != level).TakeWhile(row => row.Level == level || row.Level == 0).Sum(static row => row.Star);
}
