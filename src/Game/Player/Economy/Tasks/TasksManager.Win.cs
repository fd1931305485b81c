namespace Game;

public sealed partial class TasksManager
{
    private static readonly Saved<bool> IsShowTaskWindow = new("TaskData", "IsShowTaskWindow");

    /// <summary>What the tasks gave that the last won level finished.</summary>
    private List<RewardCellData> allRewardList = [];

    /// <summary>Those rewards are shown side by side, not one after another.</summary>
    private bool isRewardMultiple;

    /// <summary>Nothing happened that the player should see.</summary>
    private bool isCanSkip = true;

    /// <summary>Counts what the last won level gained, and gives the rewards of all tasks that it finished.</summary>
    public void TaskAddCount()
    {
        if (!CheckIsOpen())
        {
            isCanSkip = false;
            return;
        }
        var task = GetCurrentTaskData();
        var count = TaskCollect.Value + TaskWinCollect.Value;
        TaskWinCollect.Value = 0;

        allRewardList = [];
        var isAllInChests = true;
        for (; count >= task.Count; task = GetNextTask(task))
        {
            count -= task.Count;
            allRewardList.AddRange(task.AwardContent.rewardList);
            isAllInChests &= task.AwardContent.isBoxAward;
        }
        CurrentTask.Value = task.ID;
        TaskCollect.Value = count;

        if (allRewardList.Count > 0) isCanSkip = false;
        RewardDataManager.Instance.SaveRewardDataByList(allRewardList, isRefresh: false);
        isRewardMultiple = allRewardList.Count > 1 && !isAllInChests;
    }

    public bool CheckIsCanSkip()
    {
        return (!CheckIsOpen() || IsShowTaskWindow.Value) && !TaskNew.Value && isCanSkip;
    }
}
