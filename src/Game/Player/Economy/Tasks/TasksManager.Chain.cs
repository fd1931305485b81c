namespace Game;

/// <summary>The collection tasks, one after another and then again from the first. One runs at a time.</summary>
public sealed partial class TasksManager : SingletonComponent<TasksManager>
{
    private static List<TaskData>? tasks;

    static TasksManager() => Statics.OnReset(static () => tasks = null);

    private static List<TaskData> Tasks => tasks ??= ReadTasks();

    /// <summary>Only red pieces are collected for now, so the running task is always one of theirs.</summary>
    public static TaskData GetCurrentTaskData()
    {
        var user = UserData.Instance;
        user.collectType = CollectType.Pot;
        var key = user.GetCurrentTaskKey();
        if (Tasks.Find(task => task.collectType == user.collectType && $"{task.taskKey}" == key) is { } running) return running;

        var first = GetTaskListByType(user.collectType)[0];
        user.SetCurrentTaskKey($"{first.taskKey}");
        if (key is null) return first;
        user.SetTaskCollect(0);
        user.SetTaskWinCollcet(0);
        user.SetTaskNew(true);
        return first;
    }

    public static List<TaskData> GetTaskListByType(CollectType type) => Tasks.FindAll(task => task.collectType == type);

    public static TaskData? FindTaskDataByKey(TaskKey key) => Tasks.Find(task => task.taskKey == key);

    public static TaskData GetNextTask(TaskData task)
    {
        var chain = GetTaskListByType(task.collectType);
        return chain[(chain.IndexOf(task) + 1) % chain.Count];
    }

    /// <summary>Seconds to the end of the four days that the task bar counts down. Nothing is lost then.</summary>
    public static int GetTaskTime()
    {
        var now = TimeServices.Instance.GetCurrDateTime().Ticks / TimeSpan.TicksPerSecond;
        return (int)(DataManage.TASK_COOL_TIME - now % DataManage.TASK_COOL_TIME);
    }

    public static bool CheckIsOpen() =>
        ApplicationManager.SceneName != ApplicationManager.GameScene && UserData.Instance.GetSelectLevel() >= DataManage.TASK_OPEN_LEVEL;

    private static List<TaskData> ReadTasks()
    {
        var read = new List<TaskData>();
        foreach (var (key, row) in DataTask.Instance.dDataObj)
        {
            var count = StaticFuns.StrToInt(row[TaskType.Count]);
            // A chain of such tasks would never end.
            if (count < 1) throw new InvalidDataException($"The task {key} asks for nothing.");
            read.Add(new TaskData(key, Enum.Parse<CollectType>(row[TaskType.Collect]), count, new RewardObjs(row[TaskType.AwardContent])));
        }
        return read;
    }
}
