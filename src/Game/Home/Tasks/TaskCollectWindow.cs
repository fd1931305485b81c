namespace Game;

/// <summary>Tells what the running task collects and gives, and leads to the level where it is found.</summary>
public sealed class TaskCollectWindow : UIWindowBase
{
    public Text TitleTxt = null!;
    public Text TxtDesc = null!;
    public Text PerTxt = null!;
    public TimeLeft Time = null!;

    /// <summary>What is collected, large and beside its bar.</summary>
    public Image Picture = null!, CollectIcon = null!;

    public Image PerBar = null!;
    public TaskRewardIcon RewardIcon = null!;

    public static bool IsDue() => TasksManager.CheckIsOpen() && (!TasksManager.IsShowTaskWindow.Value || TasksManager.TaskNew.Value);

    /// <summary>Opens by itself once when tasks open, and again whenever they begin anew.</summary>
    public static bool ShowNew()
    {
        if (!IsDue()) return false;
        TasksManager.IsShowTaskWindow.Value = true;
        TasksManager.TaskNew.Value = false;
        return UIManager.OpenUIWindow<TaskCollectWindow>() is not null;
    }

    public override void OnOpen()
    {
        EnableAllBtn();
        var task = TasksManager.GetCurrentTaskData();
        var isHearts = task.Collect == CollectType.Pot;
        TitleTxt.SetKey(isHearts ? "txt_task_collect_heart" : "txt_task_collect_prop");
        TxtDesc.SetKey("txt_task_collect_des", task.Count, Texts.Get(isHearts ? "txt_fail_Hearts" : "txt_fail_Planes"));
        Picture.Sprite = CollectIcon.Sprite = Sprites.Find(isHearts ? "total_book_collect" : "total_propeller_collect");
        var collected = TasksManager.TaskCollect.Value;
        PerTxt.Set($"{collected}/{task.Count}");
        PerBar.Amount = Math.Min(1, (float)collected / task.Count);
        RewardIcon.InitData(task, RewardIconState.Normal);
        Time.Seconds = TasksManager.GetTaskTime;
    }

    public void OnClickPlay()
    {
        OnClickClose();
        HomeSceneHomeTab.Instance!.ChangeToGame();
    }
}
