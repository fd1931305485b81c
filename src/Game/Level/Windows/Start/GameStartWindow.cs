namespace Game;

/// <summary>Shows what the next level asks for, and lets the player pick helpers before it starts.</summary>
public sealed class GameStartWindow : UIWindowBase
{
    private const float VeilTime = 0.5f;

    /// <summary>The player has learnt what helpers are for.</summary>
    private static readonly Saved<bool> BoostersTutorial = new("HomeTutorial", "BoostersTutorial");

    /// <summary>Seconds before a tap ends the lesson: it must have been read.</summary>
    private const float LessonTime = 0.8f;

    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster.</summary>
    public List<SceneObject> themes = [];

    public Text titleTxt = null!;
    public SceneObject goalContent = null!;
    public GameStartGoalItem goal = null!;

    /// <summary>In a fight the two who meet take the place of the goals.</summary>
    public HeadPVE pvePanel = null!;

    public GameSelectBoosterList selectBoosterList = null!;

    // Shown once, when helpers can be taken along for the first time
    public SceneObject tutorialBoosterPanel = null!;
    public Image tutorialBoosterMask = null!;

    private double openTime;

    public override void OnOpen()
    {
        EnableAllBtn();
        var level = LevelDataManage.Instance;
        level.LoadNextLevel();
        titleTxt.Value = Progress.GetLevelTitle();
        goalContent.SetActive(!level.CheckIsPVE());
        pvePanel.Object.SetActive(level.CheckIsPVE());
        if (level.CheckIsPVE()) pvePanel.RefreshUserInfo();
        goal.Fill(level.gameGoal, static (item, goal) => item.Init(DataManage.GetGoalNameByKey(goal.key), goal.value));
        selectBoosterList.InitData(this);
        LevelTheme.RefreshTheme(themes);
        openTime = Clock.Now;
        ShowLesson();
    }

    public void OnClickStartGame()
    {
        if (!LevelEntry.HasLife())
        {
            OnClickClose();
            UIManager.OpenUIWindow<LifeLackWindow>();
            return;
        }
        DisabledAllBtn();
        LevelEntry.Start(selectBoosterList.GetSelectList());
    }

    /// <summary>The player touched a helper, and so has learnt what they are for.</summary>
    public void OnClickTutorial()
    {
        if (!IsLesson() || Clock.Now - openTime < LessonTime) return;
        BoostersTutorial.Value = true;
        tutorialBoosterPanel.SetActive(false);
        tutorialBoosterMask.Object.SetActive(false);
    }

    private static bool IsLesson() => !BoostersTutorial.Value && Progress.SelectLevel.Value == BoosterInfo.BoostersTutorialLevel;

    private void ShowLesson()
    {
        tutorialBoosterPanel.SetActive(false);
        tutorialBoosterMask.Object.SetActive(IsLesson());
        if (!IsLesson()) return;
        tutorialBoosterMask.Alpha = 0;
        tutorialBoosterMask.FadeTo(0.5f, VeilTime).OnComplete(() => tutorialBoosterPanel.SetActive(IsLesson()));
    }
}
