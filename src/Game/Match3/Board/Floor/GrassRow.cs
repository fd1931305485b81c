namespace Game;

/// <summary>What can lie under a piece. Only the goal is read.</summary>
public sealed record GrassRow(string Key, string ItemType, string MatchType, [HasPicture] GoalType GoalType) : TableRow<GrassRow>;
