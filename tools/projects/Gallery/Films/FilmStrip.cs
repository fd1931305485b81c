using SkiaSharp;

namespace Gallery;

/// <summary>Lays pictures side by side, two seconds a row, and writes a PNG file for every ten seconds.</summary>
internal sealed class FilmStrip(string file) : IDisposable
{
    private const int Columns = 12, Rows = 5;
    private const int Width = 180, Height = 320;

    private readonly SKBitmap sheet = new(Columns * Width, Rows * Height);
    private int count;

    public void Add(SKBitmap picture)
    {
        using var canvas = new SKCanvas(sheet);
        using var image = SKImage.FromBitmap(picture);
        var place = count++ % (Columns * Rows);
        if (place == 0) canvas.Clear();
        canvas.DrawImage(image, SKRect.Create(place % Columns * Width, place / Columns * Height, Width - 2, Height - 2), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        if (place == Columns * Rows - 1) Save();
    }

    /// <summary>Writes a sheet that isn't full yet, too.</summary>
    public void Dispose()
    {
        if (count % (Columns * Rows) != 0) Save();
        sheet.Dispose();
    }

    private void Save()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var stream = File.Create($"{file}-{(count - 1) / (Columns * Rows) * 10:D3}.png");
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
