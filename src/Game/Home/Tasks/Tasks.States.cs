namespace Game;

/// <summary>What tools/gallery shows of the collection tasks.</summary>
internal static class TasksStates
{
    public static void Running()
    {
        TasksManager.TaskCollect.Value = 12;
        UIManager.OpenUIWindow<TaskCollectWindow>();
    }
}
