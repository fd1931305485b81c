namespace Game;

/// <summary>A part of a window that comes in from a side of the screen when the window opens, and leaves there when it closes.</summary>
public sealed class SlidePart : Component
{
    public enum Side { Up, Down, Left, Right }

    public const float LeaveTime = 0.25f;

    private const float Way = 1000, Swing = 10, SwingTime = 0.1f;

    private RectTransform rect = null!;
    private Vector2 rest;

    /// <summary>Where it comes from.</summary>
    public Side From { get; set; }

    /// <summary>Seconds on the way, and before.</summary>
    public float Time { get; set; } = 0.4f;
    public float Delay { get; set; }

    /// <summary>Lets any part come in, and swing a little before it rests.</summary>
    public static Tween Come(RectTransform rect, Vector2 rest, Side from, float time, float delay = 0)
    {
        Tween.Kill(rect);
        rect.AnchoredPosition = rest + Outwards(from) * Way;
        return new Sequence(rect)
            .Interval(delay)
            .Append(rect.MoveTo(rest, time).Ease(Ease.InOutBack))
            .Append(rect.MoveTo(rest - Outwards(from) * Swing, SwingTime).Ease(Ease.OutBack))
            .Append(rect.MoveTo(rest + Outwards(from) * Swing, SwingTime).Ease(Ease.OutBack))
            .Append(rect.MoveTo(rest, SwingTime).Ease(Ease.Linear));
    }

    /// <summary>Lets any part swing back, and then leave in that time.</summary>
    public static Sequence Leave(RectTransform rect, Vector2 rest, Side to, float time)
    {
        Tween.Kill(rect);
        return new Sequence(rect)
            .Append(rect.MoveTo(rest - Outwards(to) * Swing, SwingTime).Ease(Ease.OutBack))
            .Append(rect.MoveTo(rest + Outwards(to) * Way, time).Ease(Ease.Linear));
    }

    public void Come() => Come(rect, rest, From, Time, Delay);

    public void Leave() => Leave(rect, rest, From, LeaveTime - SwingTime);

    /// <summary>Where the template has it.</summary>
    public void Rest()
    {
        Tween.Kill(rect);
        rect.AnchoredPosition = rest;
    }

    protected override void Created()
    {
        rect = Object.Rect!;
        rest = rect.AnchoredPosition;
    }

    private static Vector2 Outwards(Side side) => side switch
    {
        Side.Up => new Vector2(0, 1),
        Side.Down => new Vector2(0, -1),
        Side.Left => new Vector2(-1, 0),
        _ => new Vector2(1, 0)
    };
}
