namespace Game;

/// <summary>The running level: it builds the board, keeps its four layers, and gives everything on it its turn.</summary>
public sealed partial class GameManager : LevelComponent<GameManager>
{
    /// <summary>Every so many frames the board looks for matches, and for its own state.</summary>
    private const int MatchInterval = 4, StateInterval = 10, LastIndex = 10000;

    private const double ShakeInterval = 0.1;

    private int upIndex;
    private double enterTime = double.NegativeInfinity;

    // The layers, from the floor upwards
    public SceneObject CellParent = null!;
    public SceneObject GridParent = null!;
    public SceneObject ItemParent = null!;
    public SceneObject TopParent = null!;
    public SceneObject FXParent = null!;
    public SceneObject LightballParent = null!;
    public SceneObject PlaneParent = null!;
    public SceneObject CoinParent = null!;
    public SceneObject SpecialParent = null!;
    public SceneObject SwapClewObjParent = null!;

    /// <summary>Frames the cell below the finger.</summary>
    public SceneObject CellLight = null!;

    /// <summary>The whole board; it comes in from the side.</summary>
    public SceneObject ItemsParent = null!;

    public Camera MainCamera = null!;

    public FallManager FallManager { get; private set; } = null!;
    public GameStateManager GameStateManager { get; private set; } = null!;
    public ItemManager ItemManager { get; private set; } = null!;
    public MatchManager MatchManager { get; private set; } = null!;
    public ShuffleManager ShuffleManager { get; private set; } = null!;
    public TopManager TopManager { get; private set; } = null!;
    public LevelTouchListener TouchManager { get; private set; } = null!;
    public CellGridManager CellGridManager { get; private set; } = null!;

    /// <summary>True until the board is in its place.</summary>
    public bool IsItemsParentMoving = true;

    /// <summary>Moves that advertisements have brought in this level. Who goes on by one more gets all of them again.</summary>
    public int AddMoveByAD;

    /// <summary>For developers: nothing falls or matches, and taps make special pieces.</summary>
    public bool DebugMove;

    /// <summary>The special piece that such a tap makes.</summary>
    public PatternType DebugItem;

    protected override void Frame()
    {
        if (++upIndex > LastIndex) upIndex = 0;
        if (IsItemsParentMoving) return;
        TouchManager.OnUpdate();
        if (upIndex % MatchInterval == 0 && GameStateManager.GameState != GameState.Over && !ShuffleManager.IsShuffling) MatchManager.OnUpdate();
        FallManager.OnUpdate();
        if (upIndex % StateInterval != 0 || GameStateManager.GameState == GameState.Over) return;
        if (!GameTutorialManage.Instance.IsTutorialing) ShuffleManager.OnUpdate();
        GameStateManager.OnUpdate();
    }

    public void EnableTouch()
    {
        TouchManager.EnableTouch();
        GameUI.Instance.EnableAllBtn();
    }

    /// <summary>Shakes the view, but not again while the last shake has hardly begun.</summary>
    public void CameraShaker(float magnitude, float roughness, float fadeOutTime)
    {
        if (Clock.Now - enterTime < ShakeInterval) return;
        enterTime = Clock.Now;
        MainCamera.Shake(magnitude, roughness, 0, fadeOutTime);
    }

    public void ChangeToHome() => GameEntry.ChangeScene(ApplicationManager.HomeScene);

    /// <summary>Leads home from a lost level of an event on the map. Nothing is noted as lost.</summary>
    public void LeaveMapEvent()
    {
        GameStateManager.Quit();
        ChangeToHome();
        EventService.Instance.UpLevelEvent(Progress.SelectLevel.Value, EventLevelState.Failure, GameUI.Instance.Move);
    }
}
