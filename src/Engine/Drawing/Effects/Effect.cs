using SkiaSharp;

namespace Engine;

/// <summary>
/// Changes the finished look of everything at and below its object, drawn as one picture; beside a camera, all that the
/// camera shows. It costs nothing while there is nothing to be seen of it.
/// </summary>
public abstract class Effect : DrawScope
{
    private readonly SKPaint paint = new();
    private float strength = 1;
    private bool isStale = true;

    /// <summary>0 is no effect at all, 1 the whole.</summary>
    public float Strength
    {
        get => strength;
        set
        {
            value = Math.Clamp(value, 0, 1);
            isStale |= strength != value;
            strength = value;
        }
    }

    protected internal virtual bool IsSeen => Strength > 0;

    /// <summary>False for effects that only draw over what is there, outlines or not.</summary>
    protected virtual bool NeedsLayer => true;

    /// <summary>The filter for the present settings; asked again after <see cref="Changed"/> only.</summary>
    protected virtual SKColorFilter? MakeFilter() => null;

    /// <summary>Draws over the picture within an area of the world. With the blend mode SrcATop it stays inside its outline.</summary>
    protected virtual void DrawOver(Painter painter, SKRect area) { }

    protected void Changed() => isStale = true;

    internal override void Enter(ref DrawState state, DrawList list)
    {
        // A camera applies its own effects to its whole picture.
        if (IsSeen && Object.Get<Camera>() is null) state.Clip = list.AddEffect(state.Clip, this);
    }

    internal void Begin(Painter painter, SKRect area)
    {
        if (isStale)
        {
            paint.ColorFilter?.Dispose();
            paint.ColorFilter = MakeFilter();
            isStale = false;
        }
        if (!NeedsLayer) return;
        painter.SetSpace(Matrix3x2.Identity, flip: false);
        painter.Canvas.SaveLayer(area, paint);
    }

    internal void End(Painter painter, SKRect area)
    {
        DrawOver(painter, OwnArea ?? area);
        if (NeedsLayer) painter.Canvas.Restore();
    }

    // Drawings cover more than can be seen of them; light should lie on the object itself.
    private SKRect? OwnArea
    {
        get
        {
            var (centre, size) = (Vector2.Zero, Vector2.Zero);
            if (Object.Rect is { } rect) (centre, size) = ((rect.Min + rect.Max) / 2, rect.Size);
            else if (Object.Get<SpriteRenderer>() is { Sprite: { } sprite } renderer) size = renderer.Size ?? sprite.Size / Screen.PixelsPerUnit;
            if (size == Vector2.Zero) return null;
            return Bounds.Around(Object.World, centre, size).ToRect();
        }
    }
}
