namespace Game;

/// <summary>What lies about where a building of the farm can stand, until it is built.</summary>
public sealed class FarmGoodView : GoodBaseView
{
    /// <summary>The number of the building.</summary>
    public int BuildingGroupID { get; set; }

    public override bool CheckIsStanding() => !GameMapManager.Farm.CheckIsBuiltByID($"Building_{BuildingGroupID}");
}
