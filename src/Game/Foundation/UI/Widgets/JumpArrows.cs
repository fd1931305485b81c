namespace Game;

/// <summary>Arrows that come up while a long list moves, and lead to its ends.</summary>
public sealed class JumpArrows : Component
{
    private const float StayTime = 1.5f, FadeTime = 0.3f, JumpTime = 0.6f, QuietTime = 0.5f;

    public LongList List = null!;
    public FadeGroup BtnTop = null!, BtnBottom = null!;

    private double movedAt, shownAt;

    public void OnClickTop() => List.ScrollTo(0, JumpTime);
    public void OnClickBottom() => List.ScrollTo(List.Count - 1, JumpTime);

    protected override void Created() => List.Get<ScrollView>()!.Changed += () => movedAt = Clock.Now;

    protected override void Shown()
    {
        shownAt = Clock.Now;
        BtnTop.Alpha = BtnBottom.Alpha = 0;
    }

    protected override void Frame()
    {
        // The list finds its place first.
        var isMoved = movedAt > shownAt + QuietTime && Clock.Now < movedAt + StayTime;
        // Nobody looks for the beginning of a chat.
        Show(BtnTop, isMoved && !List.IsAtStart && !List.FromEnd);
        Show(BtnBottom, isMoved && !List.IsAtEnd);
    }

    private static void Show(FadeGroup arrow, bool isShown)
    {
        var step = Clock.Delta / FadeTime;
        arrow.Alpha = Math.Clamp(arrow.Alpha + (isShown ? step : -step), 0, 1);
        arrow.Object.SetActive(arrow.Alpha > 0);
    }
}
