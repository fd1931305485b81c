namespace Game;

/// <summary>A line that floats up, stays a moment and goes by itself. The game can be played on meanwhile.</summary>
public sealed class GameTipsWindow : UIWindowBase
{
    private const float PopTime = 0.1f;
    private const float RiseTime = 0.5f;
    private const float FadeTime = 0.3f;

    /// <summary>How much of a line is read in a second, in heights of its letters. Chinese ones are twice as wide as others, and say twice as much.</summary>
    private const float ReadingSpeed = 9;

    /// <summary>Seconds after which also the longest line is in the way.</summary>
    private const float LongestReading = 2.5f;

    /// <summary>Longer lines are broken.</summary>
    private const float MaxWidth = 860;

    private static readonly Vector2 Start = new(0, -200);

    private Sequence? sequence;

    public Text TextDesc = null!;
    public FadeGroup Tip = null!;

    /// <summary>Shows a text, in place of the one that is still to be seen.</summary>
    /// <param name="delay">Seconds that it stands still at least. A long one stands until it can have been read.</param>
    public void InitData(string desc, float delay)
    {
        Audio.Play("UI/tip");
        sequence?.Kill();
        TextDesc.Value = desc;
        TextDesc.Object.Rect!.SetSize(TextDesc.Measure(MaxWidth) + Vector2.One);
        Tip.Alpha = 1;
        var plate = Tip.Object;
        plate.LocalScale = new Vector2(0.1f);
        plate.Rect!.AnchoredPosition = Start;
        sequence = new Sequence(this)
            .Append(plate.ScaleTo(1, PopTime))
            .Append(plate.Rect.MoveTo(Vector2.Zero, RiseTime))
            .Interval(Math.Max(delay, GetReadingTime() - PopTime - RiseTime))
            .Append(Tip.FadeTo(0, FadeTime))
            .Append(OnClickClose);
    }

    public override Steps EnterAnim()
    {
        OnShow();
        yield break;
    }

    public override Steps ExitAnim()
    {
        yield break;
    }

    private float GetReadingTime() => Math.Min(LongestReading, TextDesc.Measure(float.PositiveInfinity).X / TextDesc.FontSize / ReadingSpeed);
}
