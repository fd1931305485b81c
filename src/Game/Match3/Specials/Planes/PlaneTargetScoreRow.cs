namespace Game;

/// <summary>How much a goal attracts a paper plane.</summary>
/// <param name="LvScore">Added for each hit that the target has already taken.</param>
public sealed record PlaneTargetScoreRow(GoalType GoalType, int Score, int LvScore) : TableRow<PlaneTargetScoreRow>;
