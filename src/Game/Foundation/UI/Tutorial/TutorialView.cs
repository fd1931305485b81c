using SkiaSharp;

namespace Game;

/// <summary>What is seen of an explanation: the dark with its holes, Poppy who speaks, and a hand that shows what to do. Neither leaves the window.</summary>
public abstract class TutorialView : Component
{
    private const float PopTime = 0.25f;

    /// <summary>Units from the middle of the bubble to the edge of the window, at least. Poppy's hat and the skip button stand out above it.</summary>
    private const float BubbleAbove = 1.65f, BubbleBelow = 1.4f;

    /// <summary>Units that the hand reaches to the right of its finger's tip, and below it, while it moves.</summary>
    private static readonly Vector2 HandSize = new(1.1f, 2.1f);

    public TutorialMask TutorialMask = null!;
    public SceneObject TutorialTextParent = null!;
    public Text TutorialText = null!;
    public Animator TutorialHandAni = null!;

    /// <summary>There was no room for the hand below what it points at.</summary>
    protected bool IsHandAbove => TutorialHandAni.Object.LocalScale.Y < 0;

    private SKRect Window => AreaOf(Object);

    public virtual void Clear()
    {
        TutorialTextParent.ShowSoftly(false);
        TutorialHandAni.Object.ShowSoftly(false);
        TutorialMask.Hide();
    }

    /// <param name="text">What Poppy says, by its key or in words; empty when there is nothing to say.</param>
    protected void Say(string text)
    {
        if (Texts.Has(text)) TutorialText.Key = text;
        else TutorialText.Value = text;
        TutorialTextParent.SetActive(text != "");
        TutorialTextParent.PopFrom(0.7f, PopTime);
    }

    /// <summary>Puts the bubble at a height of the world, or as near to it as the window lets.</summary>
    protected void PlaceBubble(float height) => TutorialTextParent.Position = new Vector2(0, Math.Clamp(height, Window.Top + BubbleBelow, Window.Bottom - BubbleAbove));

    protected bool HasRoomForBubble(float height) => height >= Window.Top + BubbleBelow;

    /// <summary>Taps the lower edge of something, which leaves it to be seen; at the foot of the window, the upper one.</summary>
    /// <param name="depth">How far inside the finger lands.</param>
    protected void PointAt(SKRect area, float depth)
    {
        var (lower, upper) = (new Vector2(area.MidX, area.Top + depth), new Vector2(area.MidX, area.Bottom - depth));
        var mirror = MirrorFor(lower);
        Play(mirror.Y > 0 ? lower : upper, mirror, Vector2.Zero);
    }

    /// <summary>Swipes from one place to another, or taps where both are the same.</summary>
    protected void ShowHand(Vector2 from, Vector2 to) => Play(from, Vector2.Min(MirrorFor(from), MirrorFor(to)), to - from);

    /// <summary>The part of the world that a control covers; y points up, so its top is what lies lowest.</summary>
    protected static SKRect AreaOf(SceneObject control)
    {
        var (min, max) = (control.ToWorld(control.Rect!.Min), control.ToWorld(control.Rect.Max));
        return new SKRect(min.X, min.Y, max.X, max.Y);
    }

    /// <summary>The hand comes from the lower right, unless the window ends there.</summary>
    private Vector2 MirrorFor(Vector2 tip) => new(tip.X + HandSize.X > Window.Right ? -1 : 1, tip.Y - HandSize.Y < Window.Top ? -1 : 1);

    private void Play(Vector2 place, Vector2 mirror, Vector2 way)
    {
        var hand = TutorialHandAni.Object;
        var isNew = !hand.ActiveSelf;
        Tween.Kill(hand);
        hand.SetActive(true);
        (hand.Position, hand.LocalScale) = (place, mirror);
        if (isNew) hand.PopFrom(0.4f, 0.15f);
        TutorialHandAni.Play(Gesture(way * mirror));
    }

    private static string Gesture(Vector2 way) =>
        way == Vector2.Zero ? "tap_animaton" : MathF.Abs(way.X) > MathF.Abs(way.Y) ? way.X < 0 ? "swipe_left" : "swipe_right" : way.Y < 0 ? "swipe_down" : "default";
}
