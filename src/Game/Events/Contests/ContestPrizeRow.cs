namespace Game;

/// <summary>What a place in a race or contest brings.</summary>
/// <param name="ID">The name of the contest and the place.</param>
public sealed record ContestPrizeRow(string ID, RewardObjs Reward) : TableRow<ContestPrizeRow>;
