namespace Game;

/// <summary>Leads the player through the lesson of a level, and says meanwhile what may be touched.</summary>
public sealed class GameTutorialManage : LevelComponent<GameTutorialManage>
{
    /// <summary>So long a tip stays at least: a finger that was still playing doesn't take it away.</summary>
    private const float TipTime = 1;

    private const float CheckEvery = 0.1f;

    /// <summary>The last level whose lesson the player has seen to its end, or didn't want. It doesn't come again.</summary>
    public static readonly Saved<int> LearntLevel = new("HomeTutorial", "LearntLevel");

    private TutorialFile lesson = TutorialFile.None;
    private int index;
    private double startTime;
    private Routine? change;
    private Action completed = null!;

    /// <summary>Free uses of a tool that are left. They last as long as the level.</summary>
    private int freeCount;

    private GameTutorialView View => Get<GameTutorialView>()!;

    public bool IsTutorialing { get; private set; }

    /// <summary>Null without a lesson, and while the board has yet to come to rest for the next step.</summary>
    public GameTutorialData? Step { get; private set; }

    /// <summary>Begins the lesson of the level, if there is one for this player.</summary>
    /// <param name="completed">Comes after it, or at once.</param>
    public void InitManager(Action completed)
    {
        this.completed = completed;
        lesson = Load();
        freeCount = lesson.FreeCount;
        if (freeCount > 0) GameUI.Instance.RefreshBoosterData();
        if (lesson.Steps.Count == 0)
        {
            completed();
            return;
        }
        IsTutorialing = true;
        AudioPlayManager.PlaySFX2D(AudioKey.UI_tool_tip_open);
        Show(0);
    }

    /// <summary>A swipe may lead from or to this cell.</summary>
    public bool IsCanMove(Point point) => !IsTutorialing || Step?[point] is ItemTutorialType.Swap1 or ItemTutorialType.Swap2 or ItemTutorialType.Tap;

    /// <summary>A tap may go here. The mower takes a whole row and the shears a column, so anywhere in the line will do.</summary>
    public bool IsCanTap(Point point)
    {
        if (!IsTutorialing || IsMarked(point)) return true;
        return BoosterManager.Instance.SelectedBooster switch
        {
            BoosterType.Booster2 => Enumerable.Range(0, DataManage.GridWidth).Any(col => IsMarked(point with { Col = col })),
            BoosterType.Booster3 => Enumerable.Range(0, DataManage.GridHeight).Any(row => IsMarked(point with { Row = row })),
            _ => false
        };
    }

    /// <summary>The player has done what the step asks for.</summary>
    /// <param name="isEnd">The player wants no more of it.</param>
    public void TutorialNextStep(bool isEnd)
    {
        if (isEnd || Step is not null && index + 1 == lesson.Steps.Count) End();
        else if (Step is not null) Show(index + 1);
    }

    /// <summary>The player knows all this already.</summary>
    public void OnClickSkip()
    {
        TutorialNextStep(isEnd: true);
        BoosterManager.LayDown();
    }

    /// <summary>Ends the lesson, if there is one.</summary>
    public static bool Skip()
    {
        if (!Instance.Exists() || !Instance.IsTutorialing) return false;
        Instance.OnClickSkip();
        return true;
    }

    public BoosterType GetOpenBoosterType() => IsTutorialing ? lesson.OpenBoosterType : BoosterType.None;

    /// <summary>Uses that the lesson gives away.</summary>
    public int GetBoosterFreeCount(BoosterType type) => type == lesson.FreeBooster ? freeCount : 0;

    public void DelFreeBoosterCount(BoosterType type)
    {
        if (GetBoosterFreeCount(type) > 0) freeCount--;
    }

    protected override void Frame()
    {
        if (!IsTutorialing) return;
        var isLaidDown = Step is { IsTouch: true } && !BoosterManager.Instance.IsBoosterSelected();
        if (isLaidDown || GameStateManager.Instance.IsStopOperation()) End();
        else if (Step is { TutorialType: TutorialType.TutorialComplete }) TutorialNextStep(false);
        else if (Step is { IsTip: true } && Pointers.First.WentUp && Clock.Now - startTime > TipTime) TutorialNextStep(false);
    }

    /// <summary>Whoever comes back into a level, or has gone beyond the last one, knows its lesson. A level on trial shows its own each time.</summary>
    private static TutorialFile Load()
    {
        var data = LevelDataManage.Instance;
        if (data.SavedBoard is { IsNew: false } || Progress.IsStage || data.CurrLevel <= LearntLevel.Value) return TutorialFile.None;
        try
        {
            return data.LoadTutorial() is { } text ? TutorialFile.Read(text, DataManage.GridHeight) : TutorialFile.None;
        }
        catch (LevelFileException error)
        {
            EngineLog.Error($"The lesson of lv{data.CurrLevel} is damaged: {error.Message}");
            return TutorialFile.None;
        }
    }

    private void Show(int next)
    {
        index = next;
        Step = null;
        View.Clear();
        GameUI.Instance.SetBtnEnable(GameBtnType.None);
        change = Run(ShowWhenQuiet());
    }

    private bool IsMarked(Point point) => Step?[point] is ItemTutorialType.Tap;

    private Steps ShowWhenQuiet()
    {
        while (GameStateManager.Instance.CheckState() || IsToolAtWork(lesson.Steps[index])) yield return CheckEvery;
        startTime = Clock.Now;
        Step = lesson.Steps[index];
        if (Step.TutorialType == TutorialType.TutorialComplete) yield break;
        Step.MarkPieces();
        View.Show(Step);
        if (Step is { Booster: not BoosterType.None, IsTouch: false }) GameUI.Instance.SetBtnEnable(GameBtnType.Booster1 + (Step.Booster - BoosterType.Booster1));
    }

    // Only who is about to use a tool has one in hand.
    private static bool IsToolAtWork(GameTutorialData next) => !next.IsTouch && BoosterManager.Instance.IsBoosterSelected();

    private void End()
    {
        if (!IsTutorialing) return;
        IsTutorialing = false;
        Step = null;
        change?.Stop();
        View.Clear();
        if (!Progress.IsTestLevel) LearntLevel.Value = LevelDataManage.Instance.CurrLevel;
        // Whoever has a tool in hand gets the others back when it is done.
        if (!BoosterManager.Instance.IsBoosterSelected()) GameUI.Instance.EnableAllBtn();
        Run(Complete());
    }

    private Steps Complete()
    {
        while (BoosterManager.Instance.IsBoosterSelected()) yield return CheckEvery;
        if (GameStateManager.Instance.GameState == GameState.Playing) completed();
    }
}
