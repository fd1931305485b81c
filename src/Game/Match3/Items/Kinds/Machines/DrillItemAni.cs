namespace Game;

/// <summary>A drill that waits, or one that flies.</summary>
public sealed class DrillItemAni : ItemAniBase
{
    /// <summary>The number lies on the motor, in the second cell.</summary>
    private const float CounterPlace = -0.74f;

    public SceneObject View = null!;
    public SpriteRenderer DrillBody = null!;
    public DrillCounter? Counter;

    public void InitData(Vector2 way, MatchType colour)
    {
        View.Turn = float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y));
        DrillBody.Sprite = Sprites.Find("drill_" + $"{colour}".ToLowerInvariant());
        if (Counter is not null) Counter.Object.LocalPosition = way * CounterPlace;
    }
}
