namespace Game;

/// <summary>A level is lost. Opening this notes it; then the player tries again or goes home.</summary>
public sealed class GameFailWindow : UIWindowBase
{
    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster.</summary>
    public List<SceneObject> Themes = [];

    public Text TitleTxt = null!;

    /// <summary>What has become of the winning streak.</summary>
    public ComboWinRewardView ComboWinReward = null!;

    public SceneObject GoalContent = null!;
    public GameFailGoalItem Goal = null!;
    public HeadPVE PvePanel = null!;
    public SceneObject LifeView = null!;
    public Text LifeTxt = null!;
    public GameSelectBoosterList SelectBoosterList = null!;

    public override void OnOpen()
    {
        EnableAllBtn();
        AddEventListener(GameEventEnum.LifeChange);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_level_failed);
        var isOutOfMoves = GameStateManager.Instance.GameState == GameState.Fail;
        Book();
        ComboWinReward.Object.SetActive(Progress.SelectLevel.Value >= Streaks.ComboWinLevel);
        ComboWinReward.InitData(WinningStreakManager.Instance.WinningStreakNum, Streaks.GetWinningStreakNum());
        TitleTxt.Value = Progress.GetLevelTitle();
        var isFight = LevelDataManage.Instance.CheckIsPVE();
        GoalContent.SetActive(!isFight);
        PvePanel.Object.SetActive(isFight);
        if (isFight) PvePanel.RefreshUserInfo();
        Goal.Fill(GameGoalManager.Instance.GetGoalObjs(isContentIceCake: false), static (item, goal) => item.Init(goal.GoalType, goal.CurrCount == 0));
        SelectBoosterList.InitData(null);
        LevelTheme.RefreshTheme(Themes);
        // Not after giving up.
        if (isOutOfMoves && AdsService.Instance.GetAdPosIsShowByType(AdPosType.GameFail)) AdsService.Instance.ShowAdPosVideo(AdPosType.GameFail, null);
    }

    // Also when a window above was closed: lives may have been bought there.
    public override void OnShow() => OnRefresh();

    public override void OnRefresh()
    {
        Lives.RefreshLifeCount();
        LifeView.SetActive(!Lives.IsLifeUnlimited);
        LifeTxt.Set(Lives.Life.Value);
    }

    public void OnClickTryAgain()
    {
        if (!LevelEntry.HasLife())
        {
            UIManager.OpenUIWindow<LifeLackWindow>();
            return;
        }
        DisabledAllBtn();
        LevelEntry.Start(SelectBoosterList.GetSelectList());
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
        LevelResult.Fail(GameUI.Instance.Move);
        UserService.Instance?.UpUserInfo(null, null, isInit: false);
        EventService.Instance.UpLevelEvent(Progress.SelectLevel.Value, EventLevelState.Failure, GameUI.Instance.Move);
    }
}
