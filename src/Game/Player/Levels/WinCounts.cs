namespace Game;

/// <summary>
/// What the last won level brought: coins, stars, and points for each timed event. All of it is booked already; the home screen shows it
/// once, and until then its counters lag behind. A game that is closed before has nothing to show.
/// </summary>
public static class WinCounts
{
    public const string Coins = "Coins", Stars = "Stars";

    private static readonly Dictionary<string, int> Counts = [];

    static WinCounts() => Statics.OnReset(Clear);

    /// <summary>The player comes from a won level.</summary>
    public static bool IsWinBack => Counts.ContainsKey(Coins);

    /// <param name="of">The name of the event, or of what is counted.</param>
    public static int Get(string of) => Counts.GetValueOrDefault(of);

    public static void Set(string of, int count) => Counts[of] = count;

    /// <summary>All has been shown, or the next level begins.</summary>
    public static void Clear() => Counts.Clear();
}
