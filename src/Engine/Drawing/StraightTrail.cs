using SkiaSharp;

namespace Engine;

/// <summary>
/// Trails of what flies straight on, in memory: there a band of many colours costs ten times more than a picture of that band, which only
/// has to be stretched.
/// </summary>
internal static class StraightTrail
{
    private const int Length = 128, Height = 64, Parts = 16;

    private static readonly Dictionary<(Sprite Sprite, SKColor, SKColor, Vector2), SKImage> Pictures = [];

    static StraightTrail() => Statics.OnReset(Pictures.Clear);

    /// <param name="part">How much of its full length the trail has, 0 to 1.</param>
    /// <param name="scale">Of the object.</param>
    public static void Draw(Painter painter, Trail trail, Sprite sprite, Vector2 end, Vector2 start, float part, float scale)
    {
        var key = (sprite, trail.StartColour, trail.EndColour, trail.Widths);
        if (!Pictures.TryGetValue(key, out var picture)) Pictures.Add(key, picture = Make(trail, sprite));
        var way = start - end;
        var side = new Vector2(-way.Y, way.X) / way.Length() * (WidthOf(trail) * scale);
        painter.SetSpace(new Matrix3x2(way.X, way.Y, side.X, side.Y, end.X, end.Y), flip: false);
        painter.Canvas.DrawImage(picture, new SKRect(Length * (1 - part), 0, Length, Height), new SKRect(0, -0.5f, 1, 0.5f),
            new SKSamplingOptions(SKFilterMode.Linear), painter.Tinted(1, null, trail.Glows ? SKBlendMode.Plus : SKBlendMode.SrcOver));
    }

    private static float WidthOf(Trail trail) => MathF.Max(trail.Widths.X, trail.Widths.Y);

    /// <summary>The full length, with the object at the right.</summary>
    private static SKImage Make(Trail trail, Sprite sprite)
    {
        using var surface = SKSurface.Create(AtlasFile.PageInfo(Length, Height));
        var ribbon = new Ribbon();
        for (var i = 0; i <= Parts; i++)
        {
            var age = 1 - (float)i / Parts;
            ribbon.Add(new Vector2(-age, 0), float.Lerp(trail.Widths.X, trail.Widths.Y, age), LineRenderer.Mix(trail.StartColour, trail.EndColour, age));
        }
        var view = Matrix3x2.CreateScale(Length, Height / WidthOf(trail)) * Matrix3x2.CreateTranslation(Length, Height / 2);
        ribbon.Draw(new Painter { Canvas = surface.Canvas, View = view }, Matrix3x2.Identity, sprite, caps: false, glows: false);
        return surface.Snapshot();
    }
}
