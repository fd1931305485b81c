using SkiaSharp;

namespace Engine;

/// <summary>Rectangles that hide the renderers which ask for it, within a range of orders.</summary>
public sealed class SpriteMask : Component
{
    internal static readonly List<SpriteMask> Active = [];

    static SpriteMask() => Statics.OnReset(Active.Clear);

    public int FromOrder { get; set; } = int.MinValue;
    public int ToOrder { get; set; } = int.MaxValue;

    /// <summary>The hidden areas in this object's own units, y pointing up.</summary>
    public List<SKRect> Areas { get; } = [];

    protected internal override void Shown() => Active.Add(this);
    protected internal override void Hidden() => Active.Remove(this);

    internal bool Touches(SKRect? covers)
    {
        foreach (var area in Areas)
            if (Touches(area, covers)) return true;
        return false;
    }

    /// <summary>Cuts the areas out of what is drawn next. Those that it doesn't touch are left alone, since each costs time.</summary>
    internal void Cut(Painter painter, SKRect? covers)
    {
        painter.SetSpace(Object.World, flip: false);
        foreach (var area in Areas)
            if (Touches(area, covers)) painter.Canvas.ClipRect(area, SKClipOperation.Difference);
    }

    private bool Touches(SKRect area, SKRect? covers)
    {
        if (covers is not { } drawn) return true;
        var hidden = Bounds.Around(Object.World, new Vector2(area.MidX, area.MidY), new Vector2(area.Width, area.Height)).ToRect();
        return hidden.IntersectsWith(drawn);
    }
}
