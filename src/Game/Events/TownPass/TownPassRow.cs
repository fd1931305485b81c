namespace Game;

/// <summary>A level of the town pass. The last row is the piggy bank, which fills with coins after all levels.</summary>
/// <param name="Count">Points that complete the level, or bring the piggy bank a handful of coins.</param>
/// <param name="Free">For every player. What the piggy bank holds.</param>
/// <param name="Pass">On top for whoever has the pass.</param>
public sealed record TownPassRow(string ID, int Level, int Count, RewardObjs Free, RewardObjs Pass) : TableRow<TownPassRow>
{
    private int? totalCount;

    public static TownPassRow Piggy => Rows[^1];

    /// <summary>All with rewards to take.</summary>
    public static IReadOnlyList<TownPassRow> Levels => [.. Rows.SkipLast(1)];

    /// <summary>Points that complete this level and all before it.</summary>
    public int TotalCount => totalCount ??= Rows.Where(row => row.Level <= Level).Sum(static row => row.Count);

    public bool IsPiggy => this == Piggy;

    /// <summary>The level on which somebody with so many points is.</summary>
    public static TownPassRow GetLevelByCount(float points) => Rows.FirstOrDefault(row => points < row.TotalCount) ?? Piggy;

    /// <summary>The points with which somebody who has so many completes a level, or gets the next handful of coins.</summary>
    public static int GetNextMark(int points)
    {
        var level = GetLevelByCount(points);
        return points + level.Count - (int)level.GetCount(points);
    }

    public RewardObjs GetReward(PassClaimType type) => type == PassClaimType.Free ? Free : Pass;

    /// <summary>How many of somebody's points count for this level. Those for the piggy bank begin anew with each handful.</summary>
    public float GetCount(float points)
    {
        var own = points - (TotalCount - Count);
        return IsPiggy ? own % Count : Math.Clamp(own, 0, Count);
    }
}
