namespace Game;

/// <summary>The button of the home page that leads to the town's restoration. It tells how far that is, and how many steps can be paid.</summary>
public sealed class TaskBuildBtn : Component
{
    public Text TxtPer = null!, TxtCount = null!;
    public Image BarPer = null!;
    public SceneObject Badge = null!, Finish = null!;

    protected override void Created() => GlobalEvent.AddEvent(GameEventEnum.StarChange, _ => CheckData());

    protected override void Shown() => CheckData();

    public void OnClickTask()
    {
        if (AreaShow.CheckAreaComplete()) return;
        if (AreaBuildings.CheckAllAreasBuildEnd()) UIManager.OpenUIWindow<AreaEndWindow>();
        else if (AreaBuildings.CheckCurrAreaEnd()) UIManager.OpenUIWindow<AreaUnlockWindow>();
        else UIManager.OpenUIWindow<AreaTasksWindow>();
    }

    private void CheckData()
    {
        var count = AreaBuildings.CheckCanBuildCount();
        Badge.ShowSoftly(count > 0);
        if (count > 0) TxtCount.Set(count);
        BarPer.Amount = AreaBuildings.GetCurrAreaPer();
        var isEnd = AreaBuildings.CheckCurrAreaEnd();
        Finish.SetActive(isEnd);
        TxtPer.Object.SetActive(!isEnd);
        TxtPer.Value = AreaBuildings.GetBuildPerStr();
    }
}
