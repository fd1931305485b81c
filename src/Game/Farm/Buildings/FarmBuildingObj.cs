namespace Game;

/// <summary>A building as it stands for the player now.</summary>
public sealed class FarmBuildingObj(BuildingListsRow row)
{
    public BuildingListsRow Row => row;

    public bool IsBuilt { get; } = FarmBuildings.CheckIsBuiltByID(row.ID);

    /// <summary>The player has come far enough. What was there from the start is never for sale.</summary>
    public bool IsUnlock { get; } = row.Type is FarmBuildingType.Poul or FarmBuildingType.Building && Progress.SelectLevel.Value >= row.Level;

    public bool IsCanBuild => IsUnlock && !IsBuilt && Wallet.Star.Value >= row.Price;
}
