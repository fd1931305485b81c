/*
 * Opens the production windows on fixed examples; the question and the speed-up get callbacks that
 * do nothing. Working queues its three goods first, because the window reads the queue as it
 * opens.
 */
namespace Game;

/// <summary>What tools/gallery shows of a building at work.</summary>
internal static class ProductionStates
{
    public static void Resting() => UIManager.OpenUIWindow<BuildingProduceWindow>()!.InitData("Building_300");

    public static void Working()
    {
        foreach (var good in (string[])["Good_1304", "Good_1306", "Good_1304"]) FarmBuildings.GetBuildingData("Building_301").AddGoodObj(good);
        UIManager.OpenUIWindow<BuildingProduceWindow>()!.InitData("Building_301");
    }

    public static void TakenOut() => UIManager.OpenUIWindow<BuildingProduceRemoeWindow>()!.InitData("Good_1304", static () => { });
    /// <summary>
    /// 86000 seconds cost 48 tickets of 1800 seconds each: 47.8, rounded up.
    /// </summary>
    public static void Hurried() => UIManager.OpenUIWindow<FarmAddSpeedWindow>()!.InitData(86000, static () => { });
}
