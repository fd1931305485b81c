namespace Game;

/// <summary>The screen on which levels are played: it fits itself to the window, comes in, and brings board and bars together.</summary>
public sealed partial class LevelScene : Component
{
    static LevelScene() => Statics.OnReset(static () => Instance = null);

    /// <summary>The level screen, while it is open.</summary>
    public static LevelScene? Instance { get; private set; }

    public Camera mainCamera = null!;
    public Resolution resolution = null!;
    public SceneObject backdrop = null!;
    public SceneObject meadow = null!;
    public BoardDemo itemsParent = null!;
    public LevelHud gameCanvas = null!;

    private Vector2 fittedTo;

    protected override void Created() => Instance = this;

    protected override void Destroyed()
    {
        if (Instance == this) Instance = null;
    }

    protected override void Started()
    {
        Fit();
        gameCanvas.Moves = 22;
        gameCanvas.ShowGoals(("Red", 14), ("Yellow", 12), ("Box", 12));
        itemsParent.MoveMade += () => gameCanvas.Moves = Math.Max(0, gameCanvas.Moves - 1);
        itemsParent.Collector = gameCanvas.Collect;
        gameCanvas.Enter();
        AudioPlayManager.PlayMusic2D("Music/Game/Gameplay_" + Dice.Range(1, 3));
        Run(Enter());
    }

    protected override void Frame()
    {
        if (Screen.Size != fittedTo) Fit();
    }

    public void OnClickHome() => UIManager.OpenUIWindow<GameQuitWindow>();

    private Steps Enter()
    {
        var board = itemsParent.Object;
        board.LocalPosition = new Vector2(16, board.LocalPosition.Y);
        yield return 0.3f;
        Audio.Play("Board/Game_level_enter_board");
        yield return Wait.For(board.MoveLocalXTo(-0.85f, 0.3f).Ease(Ease.OutSine));
        yield return Wait.For(board.MoveLocalXTo(0, 0.18f).Ease(Ease.InOutSine));
        itemsParent.Fill();
    }

    // Slim windows show the whole width and more sky and meadow; the board moves up with the bar below it.
    private void Fit()
    {
        fittedTo = Screen.Size;
        resolution.InitScale(setposition: true);
        var isSlim = resolution.isHeight;
        gameCanvas.top.AnchoredPosition = new Vector2(0, GameEntry.GetFullWindow() ? -300 : -210);
        backdrop.LocalPosition = new Vector2(0, isSlim ? 0.4f : 0);
        backdrop.LocalScale = new Vector2(mainCamera.Size * 2 * Screen.Size.X / Screen.Size.Y / 10.8f);
        meadow.LocalPosition = new Vector2(0, -mainCamera.Size);
    }
}
