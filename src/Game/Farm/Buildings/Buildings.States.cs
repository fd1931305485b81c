/*
 * Opens each window with a fixed building, so no play is needed to reach it.
 */
namespace Game;

/// <summary>What tools/gallery shows of the farm's buildings.</summary>
internal static class BuildingsStates
{
    public static void List() => UIManager.OpenUIWindow<BuildingListWindow>();
    public static void Info() => UIManager.OpenUIWindow<BuildingInfoWindow>()!.InitData("Building_301");

    public static void Grown()
    {
        // Saved before the window opens, as InitData reads the level from it.
        RecordManager.SaveRecord("FarmData", "Building_301", "Building_301|2|0|");
        UIManager.OpenUIWindow<BuildingUpgradeWindow>()!.InitData("Building_301");
    }
}
