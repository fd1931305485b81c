// Tells whether a picture of the game shows a real scene: the shape of a phone, and many colours wherever one looks.
#:package SkiaSharp
#:package SkiaSharp.NativeAssets.Linux.NoDependencies
using SkiaSharp;

const int Columns = 2, Rows = 3, ColorsOfAScene = 24;

using var picture = SKBitmap.Decode(args[0]);
if (picture == null)
    return Fail("not a picture");
double shape = (double)picture.Height / picture.Width;
if (shape is < 16 / 9.0 - 0.01 or > 20 / 9.0 + 0.01)
    return Fail($"{picture.Width} x {picture.Height} is not the shape of a phone");

int lively = 0;
for (int region = 0; region < Columns * Rows; region++)
    if (CountColors(region % Columns, region / Columns) >= ColorsOfAScene)
        lively++;
return lively > Columns * Rows / 2 ? 0 : Fail($"only {lively} of {Columns * Rows} regions show anything");

int CountColors(int column, int row)
{
    int width = picture.Width / Columns, height = picture.Height / Rows;
    var colors = new HashSet<uint>();
    for (int y = row * height; y < (row + 1) * height; y += 2)
        for (int x = column * width; x < (column + 1) * width; x += 2)
            colors.Add((uint)picture.GetPixel(x, y) & 0xf0f0f0); // fine gradients alone are no scene
    return colors.Count;
}

int Fail(string reason)
{
    Console.Error.WriteLine($"{args[0]}: {reason}");
    return 1;
}
