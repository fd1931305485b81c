namespace Game;

/// <summary>The collection tasks, one after another and then again from the first. One runs at a time.</summary>
public static class TasksManager
{
    public const int TaskOpenLevel = 24;

    /// <summary>Seconds that the task bar counts down.</summary>
    private const int TaskCoolTime = 4 * 86400;

    /// <summary>The running collection task; empty before the first one.</summary>
    public static readonly Saved<string> CurrentTask = new("TaskData", "CurrentTask") { Wire = "CurrentTask", Merge = Merge.Ours };

    /// <summary>What the running task has got so far.</summary>
    public static readonly Saved<int> TaskCollect = new("TaskData", "TaskCollect") { Wire = "TaskCollect", Merge = Merge.Ours };

    /// <summary>What the last won level gained, until the task has it.</summary>
    public static readonly Saved<int> TaskWinCollect = new("TaskData", "TaskWinCollect");

    /// <summary>The tasks begin anew, and the player should hear of it.</summary>
    public static readonly Saved<bool> TaskNew = new("TaskData", "TaskNew");

    /// <summary>The player has been told what tasks are.</summary>
    public static readonly Saved<bool> IsShowTaskWindow = new("TaskData", "IsShowTaskWindow");

    /// <summary>What the running collection task counts.</summary>
    public static CollectType CollectType;

    /// <summary>What the tasks gave that the last won level finished.</summary>
    public static List<RewardCellData> AllRewardList { get; private set; } = [];

    /// <summary>Those rewards are shown side by side, not one after another.</summary>
    public static bool IsRewardMultiple { get; private set; }

    static TasksManager() => Statics.OnReset(static () => CollectType = CollectType.None);

    /// <summary>Only red pieces are collected for now, so the running task is always one of theirs.</summary>
    public static TaskRow GetCurrentTaskData()
    {
        CollectType = CollectType.Pot;
        var key = CurrentTask.Value;
        if (TaskRow.Find(key) is { } running && running.Collect == CollectType) return running;

        var first = GetTaskListByType(CollectType)[0];
        CurrentTask.Value = first.ID;
        if (key == "") return first;
        TaskCollect.Value = 0;
        TaskWinCollect.Value = 0;
        TaskNew.Value = true;
        return first;
    }

    public static List<TaskRow> GetTaskListByType(CollectType type) => [.. TaskRow.Rows.Where(task => task.Collect == type)];

    public static TaskRow GetNextTask(TaskRow task)
    {
        var chain = GetTaskListByType(task.Collect);
        return chain[(chain.IndexOf(task) + 1) % chain.Count];
    }

    /// <summary>Seconds to the end of the four days that the task bar counts down. Nothing is lost then.</summary>
    public static int GetTaskTime()
    {
        var now = TimeServices.Instance.GetCurrDateTime().Ticks / TimeSpan.TicksPerSecond;
        return (int)(TaskCoolTime - now % TaskCoolTime);
    }

    public static bool CheckIsOpen() =>
        ApplicationManager.SceneName != ApplicationManager.GameScene && Progress.SelectLevel.Value >= TaskOpenLevel;

    /// <summary>Counts what the last won level gained, and gives the rewards of all tasks that it finished.</summary>
    public static void TaskAddCount()
    {
        AllRewardList = [];
        IsRewardMultiple = false;
        if (!CheckIsOpen()) return;
        var task = GetCurrentTaskData();
        var count = TaskCollect.Value + TaskWinCollect.Value;
        TaskWinCollect.Value = 0;

        var isAllInChests = true;
        for (; count >= task.Count; task = GetNextTask(task))
        {
            count -= task.Count;
            AllRewardList.AddRange(task.AwardContent.RewardList);
            isAllInChests &= task.AwardContent.IsBoxAward;
        }
        CurrentTask.Value = task.ID;
        TaskCollect.Value = count;

        RewardDataManager.Instance.SaveRewardDataByList(AllRewardList, isRefresh: false);
        IsRewardMultiple = AllRewardList.Count > 1 && !isAllInChests;
    }
}
