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
        else UIManager.OpenUIWindow<AreaTasksWindow>();
    }

    private void CheckData()
    {
        var count = AreaBuildings.CheckCanBuildCount();
        Badge.SetActive(count > 0);
        TxtCount.Set(count);
        BarPer.Amount = AreaBuildings.GetCurrAreaPer();
        var isEnd = AreaBuildings.CheckAllAreasBuildEnd();
        Finish.SetActive(isEnd);
        TxtPer.Object.SetActive(!isEnd);
        TxtPer.Set($"{AreaBuildings.GetBuildedCount()}/{AreaBuildingRow.Rows.Count}");
    }
}
