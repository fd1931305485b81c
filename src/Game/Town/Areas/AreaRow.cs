namespace Game;

/// <summary>An area of the town, which is restored step by step.</summary>
/// <param name="ID">Also the key of its name.</param>
/// <param name="AwardContent">The chest for whoever has finished all steps.</param>
public sealed record AreaRow([TextKey] string ID, int Area, RewardObjs AwardContent) : TableRow<AreaRow>;
