namespace Game;

/// <summary>The bubble above a building with the goods that are ready.</summary>
public sealed class BuildingUI : Component
{
    private int shown;
    private BuildingGoodObj? first;

    public IconGood Cell = null!;

    public void RefreshState(UserBuildingObj building)
    {
        var harvests = building.GetBuildingHarvests();
        if (harvests.Count == shown && (shown == 0 || harvests[0] == first)) return;
        shown = harvests.Count;
        first = shown > 0 ? harvests[0] : null;
        Object.SetActive(shown > 0);
        Cell.Fill(harvests.Select(building.YieldOf).ToList(), static (icon, good) => icon.InitData(good));
    }
}
