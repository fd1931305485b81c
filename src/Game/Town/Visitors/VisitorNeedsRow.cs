namespace Game;

/// <summary>The coins that a visitor brings along: from RewardMin to just below RewardMax.</summary>
/// <param name="Level">The player's level from which on it holds.</param>
public sealed record VisitorNeedsRow(string ID, int Level, int RewardMin, int RewardMax) : TableRow<VisitorNeedsRow>
{
    public int RewardMax { get; } = RewardMax > RewardMin ? RewardMax : throw new FormatException($"{ID}: RewardMax must be more than RewardMin");
}
