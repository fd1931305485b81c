using SkiaSharp;

namespace Engine;

/// <summary>A shape that hides or uncovers the renderers which ask for it, within a range of orders.</summary>
public sealed class SpriteMask : Component
{
    internal static readonly List<SpriteMask> Active = [];

    static SpriteMask() => Statics.OnReset(Active.Clear);

    public int FromOrder { get; set; } = int.MinValue;
    public int ToOrder { get; set; } = int.MaxValue;

    /// <summary>The covered area in this object's own units, y pointing up.</summary>
    public SKPath Shape { get; set; } = new();

    protected internal override void Shown() => Active.Add(this);
    protected internal override void Hidden() => Active.Remove(this);
}
