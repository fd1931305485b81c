namespace Game;

/// <summary>Counts what the running level collects for the player's present task: red pieces, or paper planes.</summary>
public sealed class GameTaskManager : Singleton<GameTaskManager>
{
    private const string Marker = "HomeUI/Task/TaskFlyObj";

    private static readonly Vector2 AboveCell = new(0, DataManage.GridVectorSize / 2);

    public int CollectCount { get; private set; }

    /// <param name="collected">What the level had collected when the player left it.</param>
    public void Begin(int collected)
    {
        CollectCount = collected;
        // Whoever comes back into a level has not been at home, where the task is looked up else.
        if (Progress.SelectLevel.Value >= TasksManager.TaskOpenLevel) TasksManager.GetCurrentTaskData();
    }

    /// <summary>A single piece was hit.</summary>
    public void AddTaskBookCount(ItemObj itemObj, int count)
    {
        if (itemObj.GetMatchType() == MatchType.Red) AddTaskBookByVec(itemObj.Object.Position, count);
    }

    /// <summary>A blast that reaches the cell takes a red piece.</summary>
    public static bool IsTaken(CellObj cell, ExplodeType blast) =>
        cell.GetItemObj() is { } item && item.GetMatchType() == MatchType.Red && item.IsCanExplodeBySkill(blast);

    /// <summary>A blast has taken red pieces.</summary>
    public void AddTaskBookByVec(Vector2 vec, int count)
    {
        if (TasksManager.CollectType == CollectType.Pot) Collect(vec, count);
    }

    /// <summary>A paper plane was made.</summary>
    public void AddTaskPlaneCount(ItemObj itemObj)
    {
        if (TasksManager.CollectType == CollectType.Plane) Collect(itemObj.Object.Position, 1);
    }

    /// <summary>Shows a find that is counted already.</summary>
    public static void ShowTaskCollectFly(Vector2 vec, int count)
    {
        var marker = (TaskFlyObj)SceneObjectPool.GetPoolObject(Marker, GameUI.Instance.FxParent);
        marker.Object.Position = vec + AboveCell;
        marker.InitData(TasksManager.CollectType, count);
    }

    // What the win brings is decided with it.
    private void Collect(Vector2 vec, int count)
    {
        if (count == 0 || GameWinBonus.Instance.IsBooked || Progress.CheckIsMapEventGame() || Progress.SelectLevel.Value < TasksManager.TaskOpenLevel) return;
        CollectCount += count;
        ShowTaskCollectFly(vec, count);
    }
}
