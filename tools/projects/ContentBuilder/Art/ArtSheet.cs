/*
 * Bakes the art into a folder under artifacts, loads the wanted atlases, arranges their sprites in
 * rows and writes the sheet as a PNG. Arrange has to run before the surface is made, since the
 * height of the sheet comes from it. The folder stays between runs, so ArtBaker makes only what
 * has changed.
 */
using Engine;
using SkiaSharp;

namespace ContentBuilder;

/// <summary>Draws baked sprites side by side with their names, to be looked at.</summary>
internal static class ArtSheet
{
    private const int Width = 1600;
    private const int Gap = 24;

    /// <summary>Larger sprites are shown smaller, so that a background does not fill the sheet.</summary>
    private const float Largest = 380;

    /// <summary>Bakes into a folder of its own and draws the named atlases, or all.</summary>
    /// <returns>False when one of the names is wrong.</returns>
    public static bool Draw(string contentFolder, string nodeModulesFolder, string picture, string[] atlases)
    {
        // Known before all is baked, which can take minutes.
        var names = new RecipeBook(Path.Combine(contentFolder, "art"), new Pictures(nodeModulesFolder)).Atlases.Select(atlas => atlas.Required("name")).Order(StringComparer.Ordinal).ToArray();
        if (atlases.Except(names).FirstOrDefault() is { } unknown)
        {
            Console.Error.WriteLine($"art-sheet: there is no atlas {unknown}, but {string.Join(", ", names)}");
            return false;
        }
        if (atlases.Length == 0) atlases = names;

        var output = Path.Combine(contentFolder, "../artifacts/art-sheet");
        ArtBaker.Bake(contentFolder, nodeModulesFolder, output);
        var sprites = atlases.SelectMany(name =>
            Atlas.Load(Path.Combine(output, "atlases", name + AtlasFile.Extension)).Sprites
                .OrderBy(sprite => sprite.Name, StringComparer.Ordinal)).ToList();
        using var font = new SKFont(SKTypeface.FromFile(Path.Combine(output, "fonts/Fredoka.ttf")), 15);
        var places = Arrange(sprites, font, out var height);
        using var surface = SKSurface.Create(new SKImageInfo(Width, height));
        surface.Canvas.Clear(new SKColor(0x7f, 0x9a, 0x8c));
        using var ink = new SKPaint { IsAntialias = true, Color = SKColors.White };
        // Arrange returns one place per sprite in the same order, which Zip relies on.
        foreach (var (sprite, place) in sprites.Zip(places))
        {
            sprite.Draw(surface.Canvas, place);
            // The baseline lies 30 below the picture, within the 40 that Arrange keeps for the
            // name.
            surface.Canvas.DrawText(sprite.Name, place.MidX, place.Bottom + 30, SKTextAlign.Center, font, ink);
        }
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        using var file = File.Create(picture);
        data.SaveTo(file);
        return true;
    }

    private static List<SKRect> Arrange(List<Sprite> sprites, SKFont font, out int height)
    {
        var places = new List<SKRect>();
        float x = Gap, y = Gap, row = 0;
        foreach (var sprite in sprites)
        {
            // Never above 1, so small sprites keep their size; one of 760 by 380 gets 0.5 and
            // becomes 380 by 190.
            var scale = Math.Min(1, Largest / Math.Max(sprite.Size.X, sprite.Size.Y));
            var size = new SKSize(sprite.Size.X * scale, sprite.Size.Y * scale);
            // A long name widens the room, so that names in a row don't run into each other.
            var room = Math.Max(size.Width, font.MeasureText(sprite.Name));
            if (x + room + Gap > Width)
            {
                x = Gap;
                y += row + 40 + Gap;
                row = 0;
            }
            // Centred in its room: a picture 60 wide above a name 100 wide starts 20 further
            // right.
            places.Add(SKRect.Create(x + (room - size.Width) / 2, y, size.Width, size.Height));
            x += room + Gap;
            row = Math.Max(row, size.Height);
        }
        // The loop adds a row only when the next one begins, so the last is added here: a single
        // sprite 100 high gives 24 + 100 + 40 + 24 = 188.
        height = (int)(y + row + 40 + Gap);
        return places;
    }
}
