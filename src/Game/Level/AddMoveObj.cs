namespace Game;

/// <summary>An offer to go on with a failed level.</summary>
/// <param name="price">In coins.</param>
/// <param name="move">The moves that it gives.</param>
/// <param name="rewardList">Special pieces that land on the board.</param>
public sealed record AddMoveObj(string id, int price, int move, List<RewardCellData> rewardList);
