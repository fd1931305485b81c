using SkiaSharp;

namespace Gallery;

/// <summary>The last pictures of a film. They are written down, and only drawn when somebody looks at them.</summary>
internal sealed class Past(Stage stage, int width, int height) : IDisposable
{
    /// <summary>Pictures that are kept.</summary>
    public const int Length = 12;

    /// <summary>Pixels of the screen that are one of a small picture, each way.</summary>
    public const int Coarseness = 6;

    private readonly SKPictureRecorder recorder = new();
    private readonly SKPicture?[] pictures = new SKPicture?[Length];
    private readonly SKColor[]?[] small = new SKColor[]?[Length];
    private int count;

    public int SmallWidth => width / Coarseness;
    public int SmallHeight => height / Coarseness;

    public void Add()
    {
        var place = count++ % Length;
        pictures[place]?.Dispose();
        small[place] = null;
        stage.Draw(recorder.BeginRecording(SKRect.Create(width, height)), width, height);
        pictures[place] = recorder.EndRecording();
    }

    /// <summary>The picture of some steps ago, coarsely.</summary>
    public SKColor[] Small(int ago)
    {
        var place = PlaceOf(ago);
        if (small[place] is { } known) return known;
        using var picture = Draw(ago, Coarseness);
        return small[place] = picture.Pixels;
    }

    /// <summary>The picture of some steps ago, so many times smaller.</summary>
    public SKBitmap Draw(int ago, int scale)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width / scale, height / scale, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Black);
        canvas.Scale(1f / scale);
        canvas.DrawPicture(pictures[PlaceOf(ago)]);
        return bitmap;
    }

    /// <summary>Lays pictures side by side, with a frame around what is meant.</summary>
    public void Save(string file, SKRectI area, params ReadOnlySpan<int> ago)
    {
        const int Scale = 2, Gap = 6;
        using var sheet = new SKBitmap(ago.Length * (width / Scale + Gap) - Gap, height / Scale);
        using var canvas = new SKCanvas(sheet);
        using var line = new SKPaint { Color = SKColors.Red, IsStroke = true, StrokeWidth = 3 };
        canvas.Clear(SKColors.White);
        for (var i = 0; i < ago.Length; i++)
        {
            using var picture = Draw(ago[i], Scale);
            var left = i * (width / Scale + Gap);
            canvas.DrawBitmap(picture, left, 0, new SKSamplingOptions(SKFilterMode.Nearest));
            canvas.DrawRect(SKRect.Create(left + area.Left / Scale, area.Top / Scale, area.Width / Scale, area.Height / Scale), line);
        }
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var stream = File.Create(file);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    public void Dispose()
    {
        foreach (var picture in pictures) picture?.Dispose();
        recorder.Dispose();
    }

    private int PlaceOf(int ago) => (count - 1 - ago) % Length;
}
