namespace Game;

/// <summary>A step of the endless treasure.</summary>
public sealed record EndlessTreasureRow(string ID, RewardObjs Reward, [RowOf<ProductRow>] string BuyID = "", int BagID = 0) : TableRow<EndlessTreasureRow>, ITreasureStep;
