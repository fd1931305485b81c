using SkiaSharp;

namespace Engine;

/// <summary>A drawing of the interface, inside of its object's rectangle.</summary>
public abstract class Graphic : Renderer, ITinted
{
    private Tint tint = new();

    /// <summary>False lets the pointer through to what lies below.</summary>
    public bool CatchesPointer { get; set; }

    /// <summary>Multiplied with what is drawn, its opacity too.</summary>
    public virtual SKColor Colour { get => tint.Colour; set => tint.Colour = value; }

    public float Alpha { get => tint.Alpha; set => tint.Alpha = value; }

    protected SKColorFilter? Filter => tint.Filter;

    private protected ref Tint Tint => ref tint;

    protected internal override bool FollowsCanvas => true;

    /// <summary>True when a place of the world belongs to this graphic.</summary>
    protected internal virtual bool Hits(Vector2 position) => Object.Rect?.Contains(position) ?? false;

    /// <summary>Size of an element whose template gives none.</summary>
    internal virtual Vector2? OwnSize => null;

    /// <summary>The rectangle as drawings need it, y pointing down.</summary>
    protected SKRect Area
    {
        get
        {
            if (Object.Rect is not { } rect) return SKRect.Empty;
            var (min, max) = (rect.Min, rect.Max);
            return new SKRect(min.X, -max.Y, max.X, -min.Y);
        }
    }
}
