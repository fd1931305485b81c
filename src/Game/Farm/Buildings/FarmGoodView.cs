namespace Game;

/// <summary>What lies about where a building of the farm can stand, until it is built. A touch tells which one that is, and what it costs.</summary>
public sealed class FarmGoodView : GoodBaseView, ITouchable
{
    /// <summary>The number of the building.</summary>
    public int BuildingGroupID { get; set; }

    public float Height => 1;

    private string BuildingID => $"Building_{BuildingGroupID}";

    public override bool CheckIsStanding() => !GameMapManager.Farm.CheckIsBuiltByID(BuildingID);

    public void Touch()
    {
        if (GameMapManager.IsPetSearchMode) return;
        Audio.Play("UI/button_click");
        UIManager.OpenUIWindow<BuildingListWindow>()?.ShowBuilding(BuildingID);
    }
}
