namespace Game;

/// <summary>The bubble beside a building with the goods that are ready.</summary>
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
        Object.ShowSoftly(shown > 0);
        // The last ones are still seen as they go.
        if (shown > 0) ShowGoods(building, harvests);
    }

    private void ShowGoods(UserBuildingObj building, IReadOnlyList<BuildingGoodObj> harvests) => Cell.Fill(harvests, (icon, good) =>
    {
        icon.InitData(building.YieldOf(good));
        if (good.Pet is { } pet) icon.Icon.Sprite = pet.Icon;
    });
}
