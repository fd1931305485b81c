namespace Game;

/// <summary>The screen on which levels are played: it fits itself to the window, comes in, and brings board and bars together.</summary>
public sealed partial class LevelScene : Component
{
    /// <summary>How high in the country the middle of its houses is.</summary>
    private const float Horizon = 4.9f;

    static LevelScene() => Statics.OnReset(static () => Instance = null);

    /// <summary>The level screen, while it is open.</summary>
    public static LevelScene? Instance { get; private set; }

    public Resolution Resolution = null!;
    public SceneObject Backdrop = null!;
    public SortingGroup Meadow = null!;
    public GameUI GameCanvas = null!;

    /// <summary>Where monsters are fought, whatever the chapter.</summary>
    public SceneObject Night = null!;
    public Landscape Landscape = null!;

    private Vector2 fittedTo;
    private Vector2 backdropRest;

    protected override void Created() => Instance = this;

    protected override void Destroyed()
    {
        if (Instance == this) Instance = null;
    }

    /// <summary>The level is known: it decides about the country and the place of the board. Now the bars can come in.</summary>
    public void Prepare()
    {
        var level = LevelDataManage.Instance;
        if (level.CheckIsPVE()) Night.SetActive(true);
        else Landscape.Show(ChaptersRow.Of(level.CurrLevel));
        Fit();
        GameCanvas.Enter();
    }

    protected override void Frame()
    {
        if (Screen.Size != fittedTo) Fit();
    }

    // The far country stands still while the board shakes; moved along, it would end before the edge of the picture.
    protected override void LateFrame() => Backdrop.LocalPosition = backdropRest + GameManager.Instance.MainCamera.Offset;

    // Slim windows show the whole width and more sky and meadow; the board moves up with the bar below it.
    private void Fit()
    {
        fittedTo = Screen.Size;
        Resolution.InitScale(setPosition: true);
        var isSlim = Resolution.IsHeight;
        // Whoever pulls at the window while the bar drops in finds it in its place.
        Tween.Kill(GameCanvas.Top);
        GameCanvas.Top.AnchoredPosition = new Vector2(0, GameEntry.GetFullWindow() ? -300 : -210);
        var view = GameManager.Instance.MainCamera.Size;
        var size = view * 2 * Screen.Size.X / Screen.Size.Y / 10.8f;
        Backdrop.LocalScale = new Vector2(size);
        // Wide windows show a larger country. The middle of its houses stays where it is, between the bar and the board.
        backdropRest = new Vector2(0, isSlim ? 0.4f : Horizon * (1 - size));
        Meadow.Object.LocalPosition = new Vector2(0, -view);
    }
}
