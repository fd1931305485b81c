/*
 * Draws a ray as two lines between a start and an end point, with the moving TargetTrs as the only
 * animated value. Init resets what the last use left and starts Shine, which tweens the tip over
 * the same path twice. Frame redraws both lines from the tip, and isEnd tells it whether the ray
 * still grows or already shrinks. Shine finally hands the object back to the pool.
 */
namespace Game;

/// <summary>A ray of a ball of light: it grows to its piece, stands for a moment and draws itself in after its tip.</summary>
public sealed class LightBallLine : PoolObject
{
    private const float LeastWidth = 0.1f;

    private Vector2 startVec3, endVec3;
    private Vector2 widths1, widths2;
    private bool isEnd;

    public LineRenderer Line1 = null!;
    public LineRenderer Line2 = null!;

    /// <summary>The tip.</summary>
    public SceneObject TargetTrs = null!;

    protected internal override void OnCreate()
    {
        (widths1, widths2) = (Line1.Widths, Line2.Widths);
        Line1.StartColour = Line1.EndColour = Get<EffectColour>()!.Colour;
    }

    /// <param name="audio">The sound with which the ray arrives.</param>
    public void Init(Vector2 startVec3, Point endPoint, float moveTime, AudioKey audio)
    {
        (this.startVec3, endVec3, isEnd) = (startVec3, GameManager.GetPositionByRowCol(endPoint), false);
        (Line1.Widths, Line2.Widths) = (widths1, widths2);
        TargetTrs.LocalPosition = startVec3;
        SetLinePosition(startVec3, startVec3);
        Run(Shine(moveTime, audio));
    }

    protected override void Frame()
    {
        var tip = TargetTrs.LocalPosition;
        if (!isEnd)
        {
            SetLinePosition(startVec3, tip);
            return;
        }
        SetLinePosition(tip, endVec3);
        // With 2 of 8 units left the lines have a quarter of their width. The 0.01 avoids a
        // division by zero when start and end coincide.
        SetLineEndWidth(Vector2.Distance(tip, endVec3) / Math.Max(Vector2.Distance(startVec3, endVec3), 0.01f));
    }

    private Steps Shine(float moveTime, AudioKey audio)
    {
        yield return Wait.For(TargetTrs.MoveLocalTo(endVec3, moveTime).Ease(Ease.Linear));
        isEnd = true;
        // From here the tip marks the tail: back at the start, it keeps the ray at full length and
        // width during the delay.
        TargetTrs.LocalPosition = startVec3;
        AudioPlayManager.PlaySFX2D(audio, nowPlay: true);
        yield return DataManage.TimeLightballLineDelay;
        yield return Wait.For(TargetTrs.MoveLocalTo(endVec3, moveTime).Ease(Ease.Linear));
        SceneObjectPool.DestroyPoolObject(this);
    }

    private void SetLinePosition(Vector2 start, Vector2 end)
    {
        foreach (var line in (ReadOnlySpan<LineRenderer>)[Line1, Line2])
        {
            line.Points.Clear();
            line.Points.Add(start);
            line.Points.Add(end);
        }
    }

    private void SetLineEndWidth(float per)
    {
        Line1.Widths = widths1 * Math.Max(LeastWidth, per);
        Line2.Widths = widths2 * Math.Max(LeastWidth, per);
    }
}
