namespace Game;

/// <summary>The collection tasks, one after another and then again from the first. One runs at a time.</summary>
public sealed partial class TasksManager : SingletonComponent<TasksManager>
{
    public const int TASK_OPEN_LEVEL = 24;

    /// <summary>Seconds that the task bar counts down.</summary>
    private const int TASK_COOL_TIME = 4 * 86400;

    /// <summary>The running collection task; empty before the first one.</summary>
    public static readonly Saved<string> CurrentTask = new("TaskData", "CurrentTask") { Wire = "CurrentTask", Merge = Merge.Ours };

    /// <summary>What the running task has got so far.</summary>
    public static readonly Saved<int> TaskCollect = new("TaskData", "TaskCollect") { Wire = "TaskCollect", Merge = Merge.Ours };

    /// <summary>What the last won level gained, until the task has it.</summary>
    public static readonly Saved<int> TaskWinCollect = new("TaskData", "TaskWinCollect");

    /// <summary>The tasks begin anew, and the player should hear of it.</summary>
    public static readonly Saved<bool> TaskNew = new("TaskData", "TaskNew");

    /// <summary>What the running collection task counts.</summary>
    public static CollectType collectType;

    private static List<TaskData>? tasks;

    static TasksManager() => Statics.OnReset(static () => (tasks, collectType) = (null, CollectType.None));

    private static List<TaskData> Tasks => tasks ??= ReadTasks();

    /// <summary>Only red pieces are collected for now, so the running task is always one of theirs.</summary>
    public static TaskData GetCurrentTaskData()
    {
        collectType = CollectType.Pot;
        var key = CurrentTask.Value;
        if (Tasks.Find(task => task.collectType == collectType && $"{task.taskKey}" == key) is { } running) return running;

        var first = GetTaskListByType(collectType)[0];
        CurrentTask.Value = $"{first.taskKey}";
        if (key == "") return first;
        TaskCollect.Value = 0;
        TaskWinCollect.Value = 0;
        TaskNew.Value = true;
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
        return (int)(TASK_COOL_TIME - now % TASK_COOL_TIME);
    }

    public static bool CheckIsOpen() =>
        ApplicationManager.SceneName != ApplicationManager.GameScene && Progress.SelectLevel.Value >= TASK_OPEN_LEVEL;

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
