/*
 * Bakes small art recipes in a temporary project folder and checks the sprites that come out, by
 * their measures and by drawn pixels. A test writes XML with Write and runs Bake, which also opens
 * the finished atlases in the static Sprites; then it looks a sprite up and paints it with Show.
 * xUnit makes a new instance for each test case, so the constructor lays out a fresh project and
 * Dispose clears it away. Sprites is shared by the whole process, so a lookup answers for the
 * project that was baked last.
 */
using SkiaSharp;

namespace ContentBuilder.Tests;

public sealed class ArtBakerTest : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("art").FullName;

    public ArtBakerTest()
    {
        // These files hold no real font, which is enough because no recipe here draws text.
        foreach (var font in Pictures.FontFiles.Values)
            Write(Path.Combine("packages", font), "letters");
        WritePicture("1f680", SKColors.Red);
        Write("content/art/palette.xml", """<palette><colour name="sea" value="#0000ff"/></palette>""");
    }

    public void Dispose()
    {
        // Sprites is static and would outlast the test, so it lets go of the atlases before their
        // folder is deleted.
        Sprites.Reset();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void EmptyEdgesAreCutOffAndTheSizeStays()
    {
        // "at" counts from the middle of the sprite: the middle is (50, 30), so the rect is
        // centred on (60, 30) and covers 40 to 80 across and 20 to 40 down.
        var sprite = BakeOne("""<sprite name="s" size="100 60" pivot="0.5 1"><rect size="40 20" at="10 0" fill="sea"/></sprite>""");

        Assert.Equal(new Vector2(100, 60), sprite.Size);
        Assert.Equal(new Vector2(0.5f, 1), sprite.Pivot);
        Assert.Equal(new SKRect(40, 20, 80, 40), sprite.Bounds);
        // Only the 40 painted columns are kept on the page, though Size still says 100.
        Assert.Equal(40, sprite.Source.Width);
        // One point lies just inside the corner of the rect, the other one step left of its edge,
        // where the cut-off part must read as clear.
        Assert.Equal((255, 0), (sprite.AlphaAt(new Vector2(41, 21)), sprite.AlphaAt(new Vector2(39, 30))));
        Assert.Equal(SKColors.Blue, Show(sprite, new SKRect(0, 0, 100, 60)).GetPixel(60, 30));
        Assert.Null(Sprites.Find("none"));
    }

    [Fact]
    public void ShadowsReachBeyondTheSize()
    {
        // The shadow is the rect moved down by 10, so the bounds end at 50 while the size stays
        // 40. Drawing into a place 40 high must therefore still paint row 45, below that place.
        var sprite = BakeOne("""<sprite name="s" size="40"><rect size="40" fill="sea" shadow="0 10 0 #f00"/></sprite>""");

        Assert.Equal(new SKRect(0, 0, 40, 50), sprite.Bounds);
        Assert.Equal(SKColors.Red, Show(sprite, new SKRect(0, 0, 40, 40)).GetPixel(20, 45));
    }

    [Fact]
    public void ASlicedPictureStretchesInItsMiddleOnly()
    {
        // The outer 10 of each side are red, the inner 20 x 20 blue. Drawn at 200 x 100 the rim
        // has to stay 10 wide, so blue runs from 10 to 190 and from 10 to 90. Plain stretching
        // would make the rim 50 wide, and the pixel at x = 12 would be red.
        var sprite = BakeOne("""<sprite name="s" size="40" slice="10"><rect size="40" fill="#f00"/><rect size="20" fill="sea"/></sprite>""");

        using var shown = Show(sprite, new SKRect(0, 0, 200, 100));

        Assert.Equal(SKColors.Red, shown.GetPixel(8, 50));
        Assert.Equal(SKColors.Blue, shown.GetPixel(12, 50));
        Assert.Equal(SKColors.Blue, shown.GetPixel(187, 87));
        Assert.Equal(SKColors.Red, shown.GetPixel(192, 92));
    }

    [Fact]
    public void TilesBesideEachOtherShowNeitherSeamNorNeighbour()
    {
        Write("content/art/a.xml", """
            <atlas name="A">
              <sprite name="tile" size="20" cropped="true"><rect size="20" fill="sea"/></sprite>
              <sprite name="other" size="20" cropped="true"><rect size="20" fill="#f00"/></sprite>
            </atlas>
            """);
        Bake();

        // The tiles meet at x = 20.5, in the middle of a pixel, where the edges of both are
        // blended. Some loss of blue is allowed there, but any red would have come from the other
        // sprite of the atlas.
        using var shown = Show(Sprites.Find("tile")!, new SKRect(0.5f, 0, 20.5f, 20), new SKRect(20.5f, 0, 40.5f, 20));

        // The outer edges at 0.5 and 40.5 are left out, since nothing adjoins them.
        for (var x = 2; x < 39; x++)
            Assert.True(shown.GetPixel(x, 10) is { Red: 0, Blue: > 185 }, $"{shown.GetPixel(x, 10)} at {x}");
    }

    [Fact]
    public void PartsAndListsFillInTheirValues()
    {
        // The lists of "each" are walked in step: "one" goes with #f00 and "two" with #0f0. A
        // "use" that passes no paint gets the part's own value, here sea.
        Write("content/art/a.xml", """
            <atlas name="A">
              <part name="Dot" paint="sea"><rect size="10" fill="{paint}"/></part>
              <each name="one two" paint="#f00 #0f0"><sprite name="dot-{name}" size="10"><use part="Dot" paint="{paint}"/></sprite></each>
              <sprite name="dot" size="10"><use part="Dot"/></sprite>
            </atlas>
            """);
        Bake();

        SKColor ColourOf(string name) => Show(Sprites.Find(name)!, new SKRect(0, 0, 10, 10)).GetPixel(5, 5);
        Assert.Equal(
            [SKColors.Red, SKColors.Lime, SKColors.Blue], [ColourOf("dot-one"), ColourOf("dot-two"), ColourOf("dot")]);
    }

    [Fact]
    public void OnlyWhatChangedIsBakedAgain()
    {
        Write("content/art/a.xml", """<atlas name="A"><sprite name="a" size="20"><use part="Ship"/></sprite></atlas>""");
        Write("content/art/b.xml", """<atlas name="B"><sprite name="b" size="20"><rect fill="#fff"/></sprite></atlas>""");
        Write("content/art/p.xml", """<parts><part name="Ship"><picture code="1f680"/></part></parts>""");
        // Bake counts the atlases it made. The file p.xml holds only parts, so it adds none.
        Assert.Equal(2, Bake());
        Assert.Equal(0, Bake());

        // Atlas A reaches the picture only through the part in p.xml, so a change of either has to
        // be followed through to A, while B stays as it is.
        WritePicture("1f680", SKColors.Green);
        Assert.Equal(1, Bake());
        Write("content/art/p.xml", """<parts><part name="Ship"><picture code="1f680" size="10"/></part></parts>""");
        Assert.Equal(1, Bake());
        Write("content/art/palette.xml", """<palette><colour name="sea" value="#00ffff"/></palette>""");
        // A new palette has both atlases baked again, even though neither recipe names a colour of
        // it.
        Assert.Equal(2, Bake());

        File.Delete(Path.Combine(folder, "content/art/b.xml"));
        // Baking without b.xml must also remove the atlas made from it earlier, or the sprite
        // would still be found.
        Bake();
        Assert.Null(Sprites.Find("b"));
        Assert.Single(Directory.GetFiles(Path.Combine(folder, "output/atlases"), "*" + AtlasFile.Extension));
    }

    [Fact]
    public void ACopiedProjectIsBakedFromItsOwnFiles()
    {
        Write("content/art/a.xml", """<atlas name="A"><sprite name="a" size="20"><rect fill="sea"/></sprite></atlas>""");
        Bake();
        // GetFiles returns a finished array, so the copies made below the same folder aren't
        // copied again in turn.
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(folder, "copy", Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        // The output was copied along and still counts as up to date, so that judgement can't hang
        // on where the project lies.
        Assert.Equal(0, Bake("copy"));

        Write("copy/content/art/a.xml", """<atlas name="A"><sprite name="a" size="20"><rect fill="#fff"/></sprite></atlas>""");
        // The tuple is evaluated from left to right: the copy sees its changed recipe, then the
        // first project finds nothing to do.
        Assert.Equal((1, 0), (Bake("copy"), Bake()));
    }

    [Theory]
    [InlineData("""<sprite name="s" size="9"><blob/></sprite>""", "<blob>")]
    [InlineData("""<sprite name="s" size="9"><rect fill="#fff" colour="red"/></sprite>""", "colour")]
    [InlineData("""<sprite name="s" size="9"><rect fill="mud"/></sprite>""", "mud")]
    [InlineData("""<sprite name="s" size="9"><rect fill="#fff" turn="half"/></sprite>""", "half")]
    [InlineData("""<sprite name="s" size="9"><picture code="beef"/></sprite>""", "beef")]
    [InlineData("""<sprite name="s" size="9"><use part="Wing"/></sprite>""", "Wing")]
    [InlineData("""<sprite name="s"/>""", "size")]
    [InlineData("""<sprite name="other" size="9"/>""", "other")]
    [InlineData("""<part name="P"><use part="P"/></part><sprite name="s" size="9"><use part="P"/></sprite>""", "nested")]
    [InlineData("""<sprite name="s" size="9">""", "sprite")]
    public void AMistakeNamesItsFileAndLine(string recipe, string about)
    {
        Write("content/art/a.xml", $"<atlas name=\"A\">\n<sprite name=\"other\" size=\"9\"/>\n{recipe}</atlas>");

        var mistake = Assert.Throws<ContentException>(() => Bake());

        Assert.StartsWith(Path.Combine(folder, "content/art/a.xml") + ":3: ", mistake.Message);
        Assert.Contains(about, mistake.Message);
    }

    /// <summary>
    /// The sprite has to be named "s", because that is the name looked up afterwards.
    /// </summary>
    private Sprite BakeOne(string sprite)
    {
        Write("content/art/a.xml", $"""<atlas name="A">{sprite}</atlas>""");
        Bake();
        return Sprites.Find("s")!;
    }

    /// <summary>
    /// An empty project name means the temporary folder itself, since Path.Combine skips empty
    /// parts.
    /// </summary>
    private int Bake(string project = "")
    {
        var output = Path.Combine(folder, project, "output");
        var made = ArtBaker.Bake(Path.Combine(folder, project, "content"), Path.Combine(folder, project, "packages"), output);
        Sprites.Open(Path.Combine(output, "atlases"));
        return made;
    }

    /// <summary>
    /// Draws the sprite once into each place, on a sheet of 220 x 120 that has to hold the pixels a
    /// test asks for. The caller owns the bitmap.
    /// </summary>
    private static SKBitmap Show(Sprite sprite, params ReadOnlySpan<SKRect> places)
    {
        var shown = new SKBitmap(AtlasFile.PageInfo(220, 120));
        using var canvas = new SKCanvas(shown);
        canvas.Clear();
        foreach (var place in places)
            sprite.Draw(canvas, place);
        return shown;
    }

    private void Write(string name, string text)
    {
        var file = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>
    /// The code is the file name that a "picture" element refers to. Writing the same code again
    /// replaces the picture, which is how a test changes it.
    /// </summary>
    private void WritePicture(string code, SKColor colour)
    {
        using var picture = new SKBitmap(64, 64);
        picture.Erase(colour);
        var file = Path.Combine(folder, "packages/@lobehub/fluent-emoji-3d/assets", code + ".webp");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Webp, 100);
    }
}
