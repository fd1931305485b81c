namespace Game;

/// <summary>What can cover a piece. Only the goal is read.</summary>
public sealed record TopsRow(string Key, string ItemType, string MatchType, [HasPicture] GoalType GoalType) : TableRow<TopsRow>;
