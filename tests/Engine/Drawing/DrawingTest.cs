using SkiaSharp;

namespace Engine.Tests;

/// <summary>A test that looks at what is drawn: ten units of the world, or 200 pixels, each way, with the origin in the middle.</summary>
public abstract class DrawingTest : EngineTest
{
    private const int Size = 200;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();

    protected DrawingTest()
    {
        var atlases = folder.CreateSubdirectory("atlases").FullName;
        using var page = new SKBitmap(AtlasFile.PageInfo(100, 100));
        page.Erase(SKColors.White);
        var all = new SKRectI(0, 0, 100, 100);
        AtlasFile.Write(Path.Combine(atlases, "Test" + AtlasFile.Extension), [page],
        [
            new SpriteEntry("square", 0, all, all, new(100, 100), new(0.5f, 0.5f), default),
            new SpriteEntry("other", 0, all, all, new(100, 100), new(0.5f, 0.5f), default),
        ]);
        File.WriteAllText(Path.Combine(atlases, Sprites.IndexName), "Test\tsquare\nTest\tother\n");
        folder.CreateSubdirectory("templates");
        folder.CreateSubdirectory("texts");
        StartAfresh();
    }

    protected Stage Stage { get; private set; } = null!;
    protected Camera Camera { get; private set; } = null!;

    /// <summary>White, one unit each way.</summary>
    protected static Sprite Square => Sprites.Find("square")!;

    protected void StartAfresh()
    {
        Stage = new Stage(folder.FullName, folder.FullName);
        ListenForTrouble();
        Camera = new SceneObject("camera").Add<Camera>();
        Camera.Size = 5;
    }

    /// <summary>Puts a file among the templates.</summary>
    protected void Write(string path, string xml) => File.WriteAllText(Path.Combine(folder.FullName, "templates", path + ".xml"), xml);

    /// <summary>As the game draws in memory.</summary>
    protected SKBitmap Picture() => new Robot(Stage, Size, Size).Picture();

    /// <summary>Drawn by the canvas alone.</summary>
    protected SKBitmap CanvasPicture()
    {
        var picture = new SKBitmap(AtlasFile.PageInfo(Size, Size));
        using var canvas = new SKCanvas(picture);
        Stage.Draw(canvas, Size, Size);
        return picture;
    }

    /// <summary>Two ways of drawing the same. At the very edge of a turned picture one may take a pixel that the other leaves.</summary>
    protected static void AssertAlike(SKBitmap one, SKBitmap other)
    {
        var different = 0;
        for (var i = 0; i < one.ByteCount; i++)
            if (Math.Abs(one.GetPixelSpan()[i] - other.GetPixelSpan()[i]) > 5) different++;
        Assert.InRange(different, 0, one.ByteCount / 200);
    }

    /// <summary>The pixel at a place of the world.</summary>
    protected static SKColor At(SKBitmap picture, float x, float y) =>
        picture.GetPixel((int)(Size / 2 + x * Size / 10), (int)(Size / 2 - y * Size / 10));

    public override void Dispose()
    {
        base.Dispose();
        Sprites.Reset();
        folder.Delete(true);
    }
}
