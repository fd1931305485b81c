namespace Game;

/// <summary>A level is lost. Opening this notes it; then the player tries again or goes home.</summary>
public sealed class GameFailWindow : UIWindowBase
{
    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster.</summary>
    public List<SceneObject> themes = [];

    public Text titleTxt = null!;
    public SceneObject goalContent = null!;
    public GameFailGoalItem goal = null!;
    public HeadPVE pvePanel = null!;
    public SceneObject lifeView = null!;
    public Text lifeTxt = null!;
    public GameSelectBoosterList selectBoosterList = null!;

    public override void OnOpen()
    {
        EnableAllBtn();
        AudioPlayManager.PlaySFX2D(AudioKey.UI_level_failed);
        Book();
        titleTxt.Value = Progress.GetLevelTitle();
        var isFight = LevelDataManage.Instance.CheckIsPVE();
        goalContent.SetActive(!isFight);
        pvePanel.Object.SetActive(isFight);
        if (isFight) pvePanel.RefreshUserInfo();
        goal.Fill(GameGoalManager.Instance.GetGoalObjs(isContentIceCake: false), static (item, goal) => item.Init(goal.goalType, goal.currCount == 0));
        LevelTheme.RefreshTheme(themes);
    }

    // Also when a window above it closed: lives or helpers may have been bought there.
    public override void OnShow()
    {
        Lives.RefreshLifeCount();
        lifeView.SetActive(!Lives.isLifeUnlimite);
        lifeTxt.Set(Lives.Life.Value);
        selectBoosterList.InitData(null);
    }

    public void OnClickTryAgain()
    {
        if (!LevelEntry.HasLife())
        {
            UIManager.OpenUIWindow<LifeLackWindow>();
            return;
        }
        DisabledAllBtn();
        LevelEntry.Start(selectBoosterList.GetSelectList());
    }

    public void OnClickToHome()
    {
        DisabledAllBtn();
        GameManager.Instance.ChangeToHome();
    }

    /// <summary>The level is over, so there is only the way home.</summary>
    public override void OnClickClose() => OnClickToHome();

    public override void OnClickNull() { }

    private static void Book()
    {
        GameStateManager.Instance.Quit();
        LevelInfoService.Instance.UpLevelInfo(false);
        LevelResult.BookFail(GameUI.Instance.iMove);
        UserService.Instance?.UpUserInfo(null, null, isInit: false);
        EventService.Instance.UpLevelEvent(Progress.SelectLevel.Value, EventLevelState.Failure, GameUI.Instance.iMove);
    }
}
