namespace Game;

/// <summary>The task bar of the home page.</summary>
public sealed partial class TasksManager
{
    public SceneObject taskContent = null!;

    /// <summary>What finishing the task gives.</summary>
    public TaskRewardIcon taskBarReward = null!;

    /// <summary>What it collects; new pieces fly here.</summary>
    public SceneObject taskBarIcon = null!;

    public Text taskCount = null!;
    public Image taskProgBar = null!;
    public Text txtTaskTime = null!;

    private int shownMinutes = -1;

    public bool isOpenTask { get; private set; }

    /// <summary>Shows the bar from the level on in which the tasks open.</summary>
    public void InitTask()
    {
        isOpenTask = CheckIsOpen();
        taskContent.SetActive(isOpenTask);
        if (isOpenTask) RefreshTask(GetCurrentTaskData(), TaskCollect.Value);
    }

    public void RefreshTask(TaskRow task, float count)
    {
        SetTaskBarValue(count, task.Count);
        taskBarReward.InitData(task, RewardIconState.Normal);
    }

    public void SetTaskBarValue(float count, int total)
    {
        taskCount.Set($"{(int)count}/{total}");
        taskProgBar.Amount = Math.Min(1, count / total);
    }

    public void OnUpData()
    {
        if (!isOpenTask || GetTaskTime() / 60 == shownMinutes) return;
        shownMinutes = GetTaskTime() / 60;
        var hours = shownMinutes / 60;
        if (hours >= 24) txtTaskTime.SetKey("txt_time_d_h", hours / 24, hours % 24);
        else txtTaskTime.Set($"{hours}:{shownMinutes % 60:D2}");
    }
}
