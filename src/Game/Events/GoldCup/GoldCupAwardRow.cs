namespace Game;

/// <summary>What the gold cup brings.</summary>
/// <param name="Type">0 for a chest that whoever has so many cups gets. All others are for the places, the first one first.</param>
public sealed record GoldCupAwardRow(string ID, int Type, RewardObjs Reward, int Count = 0) : TableRow<GoldCupAwardRow>;
