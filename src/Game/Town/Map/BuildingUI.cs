namespace Game;

/// <summary>The bubble above a building with the goods that are ready.</summary>
public sealed class BuildingUI : Component
{
    private int shown;

    public IconGood Cell = null!;

    public void RefreshState(UserBuildingObj building)
    {
        var harvests = building.GetBuildingHarvests();
        if (harvests.Count == shown) return;
        shown = harvests.Count;
        Object.SetActive(shown > 0);
        if (shown > 0) Cell.Fill(harvests, (icon, good) => icon.InitData(building.YieldOf(good)));
    }
}
