namespace Engine;

/// <summary>Shakes the picture of a camera. Several shakes add up, and each takes back only its own part.</summary>
internal sealed class CameraShake : Tween
{
    /// <summary>Units of the world that the picture moves at most for a magnitude of 1.</summary>
    private const float Reach = 0.1f;

    /// <summary>Changes of direction in a second for a roughness of 1.</summary>
    private const float Swings = 3;

    private readonly Camera camera;
    private readonly float fadeIn;
    private readonly Vector2[] directions;
    private Vector2 offset;

    public CameraShake(Camera camera, float magnitude, float roughness, float fadeIn, float fadeOut) : base(camera, fadeIn + fadeOut)
    {
        this.camera = camera;
        this.fadeIn = fadeIn;
        Ease(Engine.Ease.Linear);
        directions = new Vector2[Math.Max(2, (int)MathF.Ceiling(Duration * roughness * Swings)) + 1];
        var angle = Dice.Range(0, MathF.Tau);
        for (var i = 1; i < directions.Length - 1; i++)
        {
            directions[i] = Reach * magnitude * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            // Roughly to the other side, so that every swing shows.
            angle += MathF.PI + Dice.Range(-1f, 1f);
        }
    }

    private protected override void ReadStart() { }

    private protected override void Show(float progress)
    {
        var swing = progress * (directions.Length - 1);
        var index = Math.Min((int)swing, directions.Length - 2);
        var at = Vector2.Lerp(directions[index], directions[index + 1], Easing.At(Engine.Ease.InOutSine, swing - index));
        Move(at * Strength(progress * Duration));
    }

    internal override void End()
    {
        Move(Vector2.Zero);
        base.End();
    }

    private float Strength(float time) => time < fadeIn ? time / fadeIn : 1 - (time - fadeIn) / Math.Max(Duration - fadeIn, 0.001f);

    private void Move(Vector2 to)
    {
        camera.Offset += to - offset;
        offset = to;
    }
}
