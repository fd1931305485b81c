using SkiaSharp;

namespace Engine;

/// <summary>
/// Draws everything below its object once, and from then on only moves that picture. It is for things of many parts that
/// never change by themselves; whoever changes one calls <see cref="Refresh"/>.
/// </summary>
public sealed class Still : Renderer
{
    private readonly DrawList parts = new();
    private SKImage? picture;

    /// <summary>Width and height around the object, beyond which nothing is kept. Without them the picture is as large as its parts.</summary>
    public Vector2? Area { get; set; }

    /// <summary>What the picture was made for: its size and turn, and the way from the object to its corner in pixels.</summary>
    private Matrix3x2 madeFor;
    private Vector2 corner;

    /// <summary>The room that the parts had, in the interface.</summary>
    private Vector2? room;

    protected internal override bool FollowsCanvas => Object.Rect is not null && Order == 0;

    public void Refresh()
    {
        picture?.Dispose();
        picture = null;
    }

    protected internal override void Destroyed() => Refresh();

    protected internal override void Draw(Painter painter)
    {
        var space = Object.World * painter.View;
        // Between two pixels the picture would be blurred.
        var at = new Vector2(MathF.Round(space.M31), MathF.Round(space.M32));
        space.Translation = Vector2.Zero;
        if (picture is null || space != madeFor || Object.Rect?.Size != room || picture.IsTextureBacked != painter.HasCard)
        {
            Refresh();
            (picture, corner) = Make(painter, at);
            (madeFor, room) = (space, Object.Rect?.Size);
        }
        if (picture is null) return;
        painter.Canvas.ResetMatrix();
        painter.Canvas.DrawImage(picture, at.X + corner.X, at.Y + corner.Y, new SKSamplingOptions(SKFilterMode.Nearest), painter.Tinted(1));
    }

    private (SKImage?, Vector2) Make(Painter painter, Vector2 at)
    {
        // As if the object stood on a whole pixel.
        var view = painter.View;
        view.Translation += at - (Object.World * view).Translation;
        parts.CollectBelow(Object);
        var covers = parts.Covers;
        if (Area is { } area) covers.Intersect(Bounds.Around(Object.World, Vector2.Zero, area).ToRect());
        var from = Vector2.Transform(new Vector2(covers.Left, covers.Bottom), view);
        var to = Vector2.Transform(new Vector2(covers.Right, covers.Top), view);
        from = new Vector2(MathF.Floor(from.X), MathF.Floor(from.Y));
        var info = AtlasFile.PageInfo((int)MathF.Ceiling(to.X - from.X), (int)MathF.Ceiling(to.Y - from.Y));
        if (info.IsEmpty) return (null, default);

        view.Translation -= from;
        if (painter.Card is { } card)
        {
            using var texture = SKSurface.Create(card, true, info.WithColorType(SKColorType.Rgba8888));
            // A graphics card may fail at any time; the window then draws without it.
            if (texture is null) return (null, default);
            parts.Draw(new Painter { Canvas = texture.Canvas, View = view });
            return (texture.Snapshot(), from - at);
        }

        using var surface = SKSurface.Create(info);
        // The system gives out new memory when it is first written to, far quicker to one core than to all at once.
        surface.Canvas.Clear();
        using (var strips = new Strips(surface))
        {
            var recording = strips.Begin(info.Width, info.Height);
            parts.Draw(new Painter { Canvas = recording.Canvas, Recording = recording, View = view });
            strips.End();
        }
        return (surface.Snapshot(), from - at);
    }
}
