using SkiaSharp;

namespace Engine;

/// <summary>A band that an object draws behind itself, and that fades after a while.</summary>
public sealed class Trail : Renderer
{
    private readonly Ribbon ribbon = new();
    private (Vector2 At, float Age)[] places = [];
    private int count;

    /// <summary>Seconds after which a place is forgotten.</summary>
    public float Seconds { get; set; } = 0.3f;

    /// <summary>In units of the object: at the object, at the end.</summary>
    public Vector2 Widths { get; set; } = new(0.4f, 0);

    public SKColor StartColour { get; set; } = SKColors.White;
    public SKColor EndColour { get; set; } = SKColors.White.WithAlpha(0);

    /// <summary>Stretched along the trail, its right edge at the object. Without one the trail is plain and round.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Adds light instead of covering.</summary>
    public bool Glows { get; set; }

    /// <summary>Forgets all places, for an object that starts again elsewhere.</summary>
    public void Clear() => count = 0;

    protected internal override void Shown() => Clear();

    protected internal override void LateFrame()
    {
        var room = (int)(Seconds * 60) + 2;
        if (places.Length < room) Array.Resize(ref places, room);
        while (count > 0 && places[count - 1].Age >= Seconds) count--;
        for (var i = 0; i < count; i++) places[i].Age += Clock.Delta;

        // An object at rest needs one place, not one a step.
        var at = Object.Position;
        if (count > 0 && places[0].At == at)
        {
            places[0].Age = 0;
            return;
        }
        if (count == places.Length) count--;
        Array.Copy(places, 0, places, 1, count);
        places[0] = (at, 0);
        count++;
    }

    protected internal override void Draw(Painter painter)
    {
        if (count < 2) return;
        ribbon.Clear();
        var widths = Widths * MathF.Sqrt(MathF.Abs(Object.World.GetDeterminant()));
        for (var i = count - 1; i >= 0; i--)
        {
            var (at, age) = places[i];
            var part = MathF.Min(age / Seconds, 1);
            ribbon.Add(at, float.Lerp(widths.X, widths.Y, part), LineRenderer.Mix(StartColour, EndColour, part));
        }
        ribbon.Draw(painter, Matrix3x2.Identity, Sprite, caps: false, Glows);
    }
}
