namespace Economy;

/// <summary>What the levels are worth, and how a simple player fares in them.</summary>
internal static class Ladder
{
    /// <summary>Special pieces that go off after a usual win, and red ones that a level gives for the task.</summary>
    private const int Blasts = 13, RedPieces = 40;

    /// <summary>What a level brings in which there is nothing to do but to collect coins.</summary>
    private const int CoinsOfCoinLevel = 150;

    private const double ChanceInFight = 0.7;
    private static readonly double[] Chances = [0.9, 0.6, 0.35];

    private static LevelDataManage Level => LevelDataManage.Instance;

    /// <summary>Reads the level that is next.</summary>
    public static void Open()
    {
        Level.LoadNextLevel();
        Win = new LevelWin(CountCoins(), Level.Stars.Stars, RedPieces, Level.Points);
        Chance = Level.CheckIsPVE() ? ChanceInFight : Chances[Level.LevelType];
    }

    public static LevelWin Win { get; private set; } = null!;

    /// <summary>How likely a try is to succeed.</summary>
    public static double Chance { get; private set; }

    private static int CountCoins() => Level.IsCoinGoal ? CoinsOfCoinLevel
        : Level.GetInitCoinCount() + (Level.CheckIsPVE() ? 0 : Enumerable.Range(0, Blasts).Sum(static _ => Level.GetMoveCoinCount()));
}
