using SkiaSharp;

namespace Engine;

/// <summary>Shows what is below only inside of this object's rectangle, with round corners if wanted.</summary>
public sealed class ClipArea : DrawScope
{
    public float Corner { get; set; }

    /// <summary>Less than the rectangle on every side: left, top, right, bottom.</summary>
    public Border Inset { get; set; }

    internal override void Enter(ref DrawState state, DrawList list) => state.Clip = list.AddClip(state.Clip, this);

    internal SKRect Area
    {
        get
        {
            if (Object.Rect is not { } rect) return SKRect.Empty;
            return new SKRect(rect.Min.X + Inset.Left, -rect.Max.Y + Inset.Top, rect.Max.X - Inset.Right, -rect.Min.Y - Inset.Bottom);
        }
    }

    internal void Apply(Painter painter)
    {
        painter.SetSpace(Object.World);
        if (Corner <= 0) painter.Canvas.ClipRect(Area);
        else painter.ClipRound(Area, Corner);
    }

    internal bool Contains(Vector2 position) => Object.Rect?.Contains(position) ?? false;
}
