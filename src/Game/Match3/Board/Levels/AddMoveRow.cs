namespace Game;

/// <summary>An offer to go on with a failed level.</summary>
/// <param name="Price">In coins.</param>
/// <param name="Move">The moves that it gives.</param>
/// <param name="Reward">Special pieces that land on the board.</param>
public sealed record AddMoveRow(string ID, int Price, int Move, RewardObjs? Reward = null) : TableRow<AddMoveRow>;
