namespace Game;

/// <summary>One entry of a reward: what, and how many.</summary>
public sealed record RewardCellData(RewardType rewardType, int count);
