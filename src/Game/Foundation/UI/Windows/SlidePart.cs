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

    private Vector2 Outwards => From switch
    {
        Side.Up => new Vector2(0, 1),
        Side.Down => new Vector2(0, -1),
        Side.Left => new Vector2(-1, 0),
        _ => new Vector2(1, 0)
    };

    /// <summary>Comes in, and swings a little before it rests.</summary>
    public void Come()
    {
        Rest();
        rect.AnchoredPosition = rest + Outwards * Way;
        new Sequence(rect)
            .Interval(Delay)
            .Append(rect.MoveTo(rest, Time).Ease(Ease.InOutBack))
            .Append(rect.MoveTo(rest - Outwards * Swing, SwingTime).Ease(Ease.OutBack))
            .Append(rect.MoveTo(rest + Outwards * Swing, SwingTime).Ease(Ease.OutBack))
            .Append(rect.MoveTo(rest, SwingTime).Ease(Ease.Linear));
    }

    public void Leave()
    {
        Tween.Kill(rect);
        new Sequence(rect)
            .Append(rect.MoveTo(rest - Outwards * Swing, SwingTime).Ease(Ease.OutBack))
            .Append(rect.MoveTo(rest + Outwards * Way, LeaveTime - SwingTime).Ease(Ease.Linear));
    }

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
}
