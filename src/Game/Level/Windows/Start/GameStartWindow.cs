namespace Game;

/// <summary>Shows what the next level asks for, and lets the player pick helpers before it starts.</summary>
public sealed class GameStartWindow : UIWindowBase
{
    private const float VeilTime = 0.5f, RoomForRace = 100;

    /// <summary>The player has learnt what helpers are for.</summary>
    private static readonly Saved<bool> BoostersTutorial = new("HomeTutorial", "BoostersTutorial");

    private static readonly Saved<bool> WinningStreakTutorial = new("HomeTutorial", "WinningStreakTutorial");

    /// <summary>Seconds before a tap ends the lesson: it must have been read.</summary>
    private const float LessonTime = 0.8f;

    /// <summary>The helpers of a player who wanted to set out and looks for a life now; null for everybody else.</summary>
    private static List<ItemType>? waiting;

    static GameStartWindow() => Statics.OnReset(static () => waiting = null);

    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster, coins.</summary>
    public List<SceneObject> Themes = [];

    public Text TitleTxt = null!;

    /// <summary>What the level asks for, or, where it only gives, its coins.</summary>
    public SceneObject NormalView = null!, CoinView = null!;

    public Text GoalTitle = null!;
    public SceneObject GoalContent = null!;
    public GameStartGoalItem Goal = null!;

    /// <summary>In a fight the two who meet take the place of the goals.</summary>
    public HeadPVE PvePanel = null!;

    /// <summary>Later on the winning streak does.</summary>
    public ComboWinRewardView ComboWinReward = null!;

    public GameSelectBoosterList SelectBoosterList = null!;

    // Shown once, when helpers can be taken along for the first time
    public SceneObject TutorialBoosterPanel = null!;
    public Image TutorialBoosterMask = null!;

    /// <summary>Tells what winning streaks bring. The first time it opens by itself.</summary>
    public SceneObject RewardInfo = null!;
    public SceneObject BtnRewardInfo = null!;

    /// <summary>Below the window: the races that the level counts for. The first that runs is shown, and the window rises for it.</summary>
    public SceneObject Races = null!;

    private double openTime;

    /// <summary>Each race adds the template of its standings, a <see cref="GameStartRaceList"/>.</summary>
    public static Guests RaceLists { get; } = new();

    /// <summary>The player sets out from here for the very first level.</summary>
    public static Moment FirstLevelBegins { get; } = new();

    /// <summary>Brings back who has got a life, however they did. Who looks at the town again without one has given up.</summary>
    public static bool ComeBack()
    {
        var helpers = waiting;
        waiting = null;
        if (helpers is null || !LevelEntry.HasLife() || UIManager.OpenUIWindow<GameStartWindow>() is not { } window) return false;
        window.SelectBoosterList.Pick(helpers);
        return true;
    }

    public override void OnOpen()
    {
        waiting = null;
        EnableAllBtn();
        var level = LevelDataManage.Instance;
        level.LoadNextLevel();
        TitleTxt.Value = Progress.GetLevelTitle();
        NormalView.SetActive(!level.IsCoinGoal);
        CoinView.SetActive(level.IsCoinGoal);
        var isStreak = !level.CheckIsPVE() && !level.IsCoinGoal && Progress.SelectLevel.Value >= Streaks.ComboWinLevel;
        GoalContent.SetActive(!level.CheckIsPVE() && !isStreak);
        ShowStreak(isStreak);
        PvePanel.Object.SetActive(level.CheckIsPVE());
        if (level.CheckIsPVE()) PvePanel.RefreshUserInfo();
        Goal.Fill(level.GameGoal, static (item, goal) => item.Init(DataManage.GetGoalNameByKey(goal.Key), goal.Value));
        ShowRace();
        SelectBoosterList.InitData(this);
        LevelTheme.RefreshTheme(Themes);
        openTime = Clock.Now;
        ShowLesson();
    }

    public void OnClickStartGame()
    {
        var helpers = SelectBoosterList.GetSelectList();
        if (!LevelEntry.HasLife())
        {
            OnClickClose();
            UIManager.OpenUIWindow<LifeLackWindow>();
            waiting = helpers;
            return;
        }
        if (AdsService.Instance.GetAdPosIsShowByType(AdPosType.Booster))
        {
            UIManager.OpenUIWindow<GameStartAdWindow>()!.InitData(helpers);
            return;
        }
        if (Progress.SelectLevel.Value == 1) FirstLevelBegins.Happen();
        DisabledAllBtn();
        LevelEntry.Start(helpers);
    }

    public void OnClickRewardInfo()
    {
        AfterImage.Leave();
        RewardInfo.SetActive(!RewardInfo.IsActive);
        // The helpers lie behind it.
        Haste.ScreenChanged();
    }

    /// <summary>The player touched a helper, and so has learnt what they are for.</summary>
    public void OnClickTutorial()
    {
        if (!IsLesson() || Clock.Now - openTime < LessonTime) return;
        BoostersTutorial.Value = true;
        TutorialBoosterPanel.SetActive(false);
        TutorialBoosterMask.Object.SetActive(false);
    }

    protected override void Created()
    {
        base.Created();
        RaceLists.Invite<GameStartRaceList>(Races);
    }

    private void ShowStreak(bool isStreak)
    {
        GoalTitle.SetKey(isStreak ? "txt_start_streak" : "txt_start_goals");
        ComboWinReward.Object.SetActive(isStreak);
        BtnRewardInfo.SetActive(isStreak);
        RewardInfo.SetActive(isStreak && !WinningStreakTutorial.Value);
        if (!isStreak) return;
        ComboWinReward.InitData(Streaks.GetWinningStreakNum());
        WinningStreakTutorial.Value = true;
    }

    private void ShowRace()
    {
        List<GameStartRaceList> races = [];
        Races.CollectInChildren(races, hiddenToo: true);
        var shown = races.Find(static race => race.InitData());
        foreach (var race in races) race.Object.SetActive(race == shown);
        UIRoot!.LocalPosition = new Vector2(0, shown is null ? 0 : RoomForRace);
    }

    private static bool IsLesson() => !BoostersTutorial.Value && Progress.SelectLevel.Value == BoosterInfo.BoostersTutorialLevel;

    private void ShowLesson()
    {
        TutorialBoosterPanel.SetActive(false);
        TutorialBoosterMask.Object.SetActive(IsLesson());
        if (!IsLesson()) return;
        TutorialBoosterMask.Alpha = 0;
        TutorialBoosterMask.FadeTo(0.5f, VeilTime).OnComplete(() =>
        {
            AfterImage.Leave();
            TutorialBoosterPanel.SetActive(IsLesson());
        });
    }
}
