namespace Game;

/// <summary>Gives a little hop and a sound when it is touched: a hen clucks, a tree rustles.</summary>
public sealed class Tickle : Component, ITouchable
{
    private const float CrouchTime = 0.07f, LeapTime = 0.12f, LandTime = 0.22f;

    private Tween? hop;

    public float Height { get; set; } = 0.8f;

    public AudioKey Voice { get; set; } = AudioKey.Map_critter;

    /// <summary>What flies off it.</summary>
    [TemplatePath] public string Joy { get; set; } = "Map/Fx/fx_glad";

    public void Touch()
    {
        // Whoever hops already has the wrong size to begin from.
        if (hop is { IsDone: false }) return;
        AudioPlayManager.PlaySFX2D(Voice);
        GameMapManager.Instance?.ShowFx(Joy, Object.ToWorld(new Vector2(0, Height * 0.6f)));
        var size = Object.LocalScale;
        hop = new Sequence(Object)
            .Append(Object.ScaleTo(size * new Vector2(1.12f, 0.84f), CrouchTime))
            .Append(Object.ScaleTo(size * new Vector2(0.94f, 1.14f), LeapTime).Ease(Ease.OutQuad))
            .Append(Object.ScaleTo(size, LandTime).Ease(Ease.OutBack));
    }
}
