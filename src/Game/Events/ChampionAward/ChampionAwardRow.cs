namespace Game;

/// <summary>A mark of the champion's dive, with its chest.</summary>
/// <param name="Level">1, 2, 3 and so on.</param>
/// <param name="Count">Wins that lead there.</param>
public sealed record ChampionAwardRow(string ID, int Level, int Count, RewardObjs Award) : TableRow<ChampionAwardRow>
{
    /// <summary>More wins aren't counted.</summary>
    public static int MaxWinCount => Rows[^1].Count;

    /// <summary>The chests get finer on the way.</summary>
    public int Chest => Math.Min(2, Level / 5);

    /// <summary>The mark that somebody with so many wins reaches next, or the last one.</summary>
    public static ChampionAwardRow GetNext(float wins) => Rows.FirstOrDefault(row => wins < row.Count) ?? Rows[^1];

    /// <summary>Wins that lead to the mark before this one.</summary>
    public int LastCount => Level > 1 ? Rows[Level - 2].Count : 0;
}
