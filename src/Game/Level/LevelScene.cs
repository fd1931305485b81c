namespace Game;

/// <summary>The screen on which levels are played: it fits itself to the window, comes in, and brings board and bars together.</summary>
public sealed partial class LevelScene : Component
{
    /// <summary>Half the height of the view where the window is at least as wide as the design.</summary>
    private const float WideView = 9.42f;

    /// <summary>Units of the width that are always in view.</summary>
    private const float Width = 10.8f;

    private const float Margin = 0.3f;

    static LevelScene() => Statics.OnReset(static () => Instance = null);

    /// <summary>The level screen, while it is open.</summary>
    public static LevelScene? Instance { get; private set; }

    public Camera mainCamera = null!;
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
        Audio.PlayMusic("Music/Game/Gameplay_" + Dice.Range(1, 3));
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
        var aspect = fittedTo.X / fittedTo.Y;
        var isSlim = WideView * 2 * aspect < Width - Margin * 2;
        mainCamera.Size = isSlim ? Width / (2 * aspect) - Margin : WideView;
        var board = itemsParent.Object;
        board.LocalPosition = board.LocalPosition with { Y = isSlim ? -6.51f : -6.91f };
        gameCanvas.top.AnchoredPosition = new Vector2(0, isSlim ? -300 : -210);
        backdrop.LocalPosition = new Vector2(0, isSlim ? 0.4f : 0);
        backdrop.LocalScale = new Vector2(mainCamera.Size * 2 * aspect / Width);
        meadow.LocalPosition = new Vector2(0, -mainCamera.Size);
    }
}
