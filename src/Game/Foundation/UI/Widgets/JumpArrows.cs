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

    protected override void Shown() => shownAt = Clock.Now;

    protected override void Frame()
    {
        // The list finds its place first.
        var isMoved = movedAt > shownAt + QuietTime;
        var alpha = isMoved ? 1 - Math.Clamp((float)(Clock.Now - movedAt - StayTime) / FadeTime, 0, 1) : 0;
        // Nobody looks for the beginning of a chat.
        Show(BtnTop, List.IsAtStart || List.FromEnd ? 0 : alpha);
        Show(BtnBottom, List.IsAtEnd ? 0 : alpha);
    }

    private static void Show(FadeGroup arrow, float alpha)
    {
        arrow.Object.SetActive(alpha > 0);
        arrow.Alpha = alpha;
    }
}
