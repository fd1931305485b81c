/*
 * Joins the finished files of each feature into one sheet, written beside the feature's folder
 * under the same name. DrawAll derives the folders from the picture names, takes each once and
 * skips those that don't exist. It is lazy and parallel, so sheets are drawn while the caller goes
 * through the result, in no fixed order. Draw shares no state between calls.
 */
using SkiaSharp;

namespace Gallery;

/// <summary>All states of a feature on one picture, each with its name.</summary>
internal static class StateSheet
{
    private const int Columns = 6, Height = 720, Gap = 12, Letters = 26;

    /// <summary>Lays out what lies in this folder of the features that these pictures show, and returns the written files.</summary>
    public static IEnumerable<string> DrawAll(string folder, IEnumerable<Picture> pictures) => pictures
        .Where(static picture => picture.Name.StartsWith(StatePictures.Folder, StringComparison.Ordinal))
        .Select(picture => Path.GetDirectoryName(Path.Combine(folder, picture.Name))!)
        .Distinct()
        .Where(Directory.Exists)
        .AsParallel()
        .Select(static feature =>
        {
            Draw(feature + ".png", [.. Directory.GetFiles(feature).Order(StringComparer.Ordinal)]);
            return feature + ".png";
        });

    private static void Draw(string file, string[] pictures)
    {
        // At least one file is needed, as Max below throws on an empty list.
        var images = pictures.Select(SKImage.FromEncodedData).ToArray();
        // The widest picture sets the column: 1080 x 2400 shrinks to 324 and 1440 x 1920 to 540,
        // which makes 552 with the gap.
        var width = images.Max(static image => image.Width * Height / image.Height) + Gap;
        var height = Height + Letters + Gap;
        // Rows are rounded up: 7 images take (7 + 5) / 6 = 2.
        using var sheet = new SKBitmap(Math.Min(images.Length, Columns) * width, (images.Length + Columns - 1) / Columns * height);
        using var canvas = new SKCanvas(sheet);
        using var letters = SKTypeface.FromFile(Path.Combine(Resources.FindFolder(), "fonts", "Fredoka.ttf"));
        using var font = new SKFont(letters, Letters);
        using var paint = new SKPaint();
        canvas.Clear(SKColors.White);
        for (var i = 0; i < images.Length; i++)
        {
            using var image = images[i];
            var (x, y) = (i % Columns * width, i / Columns * height);
            canvas.DrawText(Path.GetFileNameWithoutExtension(pictures[i]), x, y + Letters, SKTextAlign.Left, font, paint);
            canvas.DrawImage(image, SKRect.Create(x, y + Letters + Gap / 2, image.Width * Height / image.Height, Height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
