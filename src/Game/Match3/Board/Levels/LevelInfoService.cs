using System.Text.Json.Nodes;

namespace Game;

/// <summary>Counts what happens in a level and tells the server when it ends, so that somebody can see which levels are too hard.</summary>
public sealed class LevelInfoService : Singleton<LevelInfoService>
{
    private Dictionary<string, int> levelData = [];

    public void InitLevelData() => levelData = new() { ["Level"] = Progress.SelectLevel.Value, ["TotalCount"] = 1 };

    public void SetCountByKey(string key, int count) => levelData[key] = count;

    public void AddCountByKey(string key, int value) => levelData[key] = levelData.GetValueOrDefault(key) + value;

    /// <summary>The player took a special piece into the level.</summary>
    public void AddSpecialCount(bool isFree, ItemType type) => AddCountByKey($"{type}{(isFree ? "_Free" : "")}_Count", 1);

    public void AddBoosterUseCount(BoosterType type) => AddCountByKey($"{type}_UseCount", 1);

    public void AddBoosterBuyCount(BoosterType type) => AddCountByKey($"{type}_BuyCount", 1);

    /// <summary>The moves that were left at a win.</summary>
    public void AddWinMove(int move, int restartTimes) => SetCountByKey(restartTimes > 0 ? "MoveRestartCount" : "MoveWinCount", move);

    /// <summary>The player went on after the moves had run out, and not for the first time.</summary>
    public void AddRestartCount(int times) => SetCountByKey($"RestartCount_{times}", 1);

    public void AddPurchaseCount(string type, float price)
    {
        AddCountByKey($"Purchase_{type}_Count", 1);
        AddCountByKey("PayTotal", (int)(price * 100));
    }

    /// <summary>The last levels are new to everybody who plays them, so wins there say nothing.</summary>
    public static void Won(LevelWin win)
    {
        if (!Progress.IsTestLevel && Progress.SelectLevel.Value < Progress.MaxLevel) Instance.UpLevelInfo(isWin: true);
    }

    /// <summary>Of a level that was left nothing is known any more.</summary>
    public static void Lost(int? movesLeft)
    {
        if (movesLeft is not null) Instance.UpLevelInfo(isWin: false);
    }

    public void UpLevelInfo(bool isWin)
    {
        SetCountByKey(isWin ? "WinCount" : "FailCount", 1);
        var message = new JsonObject();
        foreach (var (key, count) in levelData) message[key] = count;
        ServicesManager.Instance?.ReqServerData("levels/updateUsers", message, static (_, _) => { });
    }
}
