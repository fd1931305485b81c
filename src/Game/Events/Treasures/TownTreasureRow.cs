namespace Game;

/// <summary>A step of the town treasure.</summary>
public sealed record TownTreasureRow(string ID, RewardObjs Reward, [RowOf<ProductRow>] string BuyID = "", int BagID = 0) : TableRow<TownTreasureRow>, ITreasureStep;
