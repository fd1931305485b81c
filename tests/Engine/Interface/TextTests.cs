/*
 * Checks how texts are measured, broken into lines, fitted, tagged, translated and drawn. Write
 * puts a text in the middle of the stage; a test then either asks it for sizes and places or draws
 * the stage and measures the bright pixels with InkOf. Places are relative to the centre of the
 * rectangle, while ink is in pixels of the picture, whose centre is 540, 960.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class TextTests : InterfaceTest
{
    [Theory]
    [InlineData("3", FontName.LilitaOne, 0, 0)]
    [InlineData("10", FontName.LilitaOne, 4, 6)]
    [InlineData("88", FontName.Fredoka, 0, 0)]
    [InlineData("中", FontName.LilitaOne, 0, 0)]
    [InlineData("中》", FontName.LilitaOne, 0, 0)]
    [InlineData("（中）", FontName.LilitaOne, 0, 0)]
    public void ASignSitsInTheMiddleOfItsBadge(string value, FontName font, float outline, float depth)
    {
        var text = Write(value, new Vector2(200, 200));
        (text.Font, text.FontSize, text.Outline, text.Depth) = (font, 100, outline, depth);
        var ink = InkOf(Draw());
        Assert.InRange(ink.MidY, 956, 964);
        Assert.InRange(ink.MidX, 535, 545);
    }

    [Fact]
    public void LinesBreakBetweenWordsAndBetweenChineseSignsButNotBeforeAComma()
    {
        var text = Write("one two three", new Vector2(100, 0));
        text.Wrap = true;
        // A width of 100 leaves each word a line of its own, and a line is 1.2 times the font size
        // high. PreferredWidth ignores the wrapping, so it still exceeds 200.
        Assert.Equal(3 * text.FontSize * 1.2f, text.PreferredHeight, 0.01f);
        Assert.True(text.PreferredWidth > 200);

        // Four signs fit, but the comma may not begin the second line and takes the sign before it along.
        text.Value = "一二三四，五";
        // Breaking before the fourth sign leaves three signs on each line, so the widest line is
        // three signs wide.
        Assert.Equal(text.FontSize * 3, text.Measure(text.FontSize * 4.2f).X, 1f);
    }

    [Theory]
    [InlineData(Align.Left, false)]
    [InlineData(Align.Center, true)]
    public void AWordThatIsWiderThanALineGoesOnInTheNext(Align align, bool fit)
    {
        // Sixty letters cannot fit into 400 in one piece, so the word itself must be split. The
        // ink has to fill most of the width and several lines without leaving the rectangle.
        var text = Write("See " + new string('H', 60), new Vector2(400, 300));
        (text.Wrap, text.Align, text.Fit) = (true, align, fit);
        var ink = InkOf(Draw());
        Assert.InRange(ink.Width, 300, 400);
        Assert.InRange(ink.Height, 200, 300);
    }

    [Fact]
    public void ALittleSmallerIsBetterThanAWordInTwo()
    {
        var text = Write("Congratulations");
        text.Object.Rect!.SetSize(new Vector2(text.PreferredWidth * 0.8f, 300));
        (text.Wrap, text.Fit) = (true, true);
        // The rectangle is a fifth too narrow for the word. Ink no higher than the font size means
        // one line, so the text shrank instead of breaking.
        Assert.InRange(InkOf(Draw()).Height, 10, text.FontSize);
    }

    [Theory]
    [InlineData(Align.Center, 5)]
    [InlineData(Align.Left, 8)]
    public void NoSignStandsAloneBelowACentredText(Align align, int signs)
    {
        // Eight signs fit into 8.5 widths, so nine need two lines. Left-aligned text fills the
        // first and leaves one sign over, while centred text divides them into 5 and 4.
        var text = Write("一二三四五六七八九", new Vector2(40 * 8.5f, 200));
        (text.FontSize, text.Wrap, text.Align) = (40, true, align);
        Assert.InRange(InkOf(Draw()).Width, 40 * (signs - 0.5f), 40 * signs);
        Assert.Equal(40 * signs, text.Measure(40 * 8.5f).X, 1f);
    }

    [Theory]
    [InlineData("一二三四，五六七八九十", 6)]
    [InlineData("一二三四，五六七八九十一二三四", 8)]
    public void AChineseLineEndsWithAPhraseWhenThatTakesNoMoreLines(string value, int signs)
    {
        foreach (var align in (Align[])[Align.Left, Align.Center])
        {
            var text = Write(value, new Vector2(40 * 8.5f, 200));
            (text.FontSize, text.Wrap, text.Align) = (40, true, align);
            Assert.Equal(40 * signs, text.Measure(40 * 8.5f).X, 1f);
        }
    }

    [Fact]
    public void TagsAreMadeForEachLineAndColoursReadAsTheyWereWritten()
    {
        Assert.Equal("<b>one</b>\n<b>two</b>", RichText.Bold("one\ntwo"));
        // Alpha is written last and counts as full when the number has none. Fractions are rounded
        // to bytes: 0.5 becomes 80 and 0.25 becomes 40.
        Assert.Equal(["#102030ff", "#10203080", "#80ff0040"], [0x102030.ToHtmlColor(), 0x80102030.ToHtmlColor(), new SKColorF(0.5f, 1, 0, 0.25f).ToHtmlColor()]);

        Write(RichText.Size(RichText.Red("apple"), 200));
        using var picture = new Robot(Stage).Picture();
        // Looks for pure red, which needs pixels fully inside a letter; the size of 200 makes the
        // strokes wide enough for that.
        Assert.Contains(SKColors.Red, picture.Pixels);
    }

    [Fact]
    public void TagsChangeSizeAndAreNotWritten()
    {
        var plain = Write("apple").PreferredWidth;
        Assert.Equal(plain, Write("<color=#FF0000>ap</color>ple").PreferredWidth, 0.01f);
        // The size is absolute: 80 is twice the 40 a text begins with, hence twice the width.
        Assert.Equal(plain * 2, Write("<size=80>apple</size>").PreferredWidth, 0.01f);
        // A "<" that opens no complete tag is ordinary text and takes up room.
        Assert.True(Write("apple <3 <b").PreferredWidth > plain * 1.5f);

        var foreign = Write("<size=80>apple</size>");
        foreign.Tags = false;
        Assert.True(foreign.PreferredWidth > plain * 3);
    }

    /// <summary>
    /// Answers each request for a font with nothing and notes the letter, so the test can see what
    /// was asked and how often.
    /// </summary>
    private sealed class Asked : Outside
    {
        public string Letters { get; private set; } = "";

        public override SKTypeface? FindFont(int letter)
        {
            Letters += (char)letter;
            return null;
        }
    }

    [Fact]
    public void WhatNoFontHasLeavesNoBoxAndOnlyLettersAreAskedForOnce()
    {
        var asked = new Asked();
        Outside.Current = asked;
        var plain = Write("apple").PreferredWidth;
        // Without the signs no font has, "apple" is left, so the widths must agree. The second
        // round must not ask again, and the symbols and the joiner are not asked for in either
        // round.
        for (var i = 0; i < 2; i++) Assert.Equal(plain, Write("ap⭐⚡p\u200dğle한").PreferredWidth, 0.01f);
        Assert.Equal("ğ한", asked.Letters);
    }

    [Fact]
    public void TheGamesOwnTextsNeedNoOtherFont()
    {
        var texts = Directory.EnumerateFiles(Path.Combine(Resources.Folder, "texts"), "*.txt", SearchOption.AllDirectories).SelectMany(File.ReadAllText);
        // Reading each file as a sequence of characters gives the set of signs used in the texts.
        // The comparison holds only if the field keeps them all when they are typed.
        var signs = string.Concat(texts.Distinct().Where(static sign => sign != '\n'));
        var field = Make("field", Vector2.Zero, new Vector2(400, 80)).Add<InputField>();
        field.Type(signs);
        Assert.Equal(signs, field.Value);
    }

    [Fact]
    public void QuotesAreAsWideAsTheLettersAroundThem()
    {
        var latin = Write("“”…").PreferredWidth;
        // The language has to change before the second text is written. In Chinese each of these
        // three signs takes a full font size of width.
        Texts.Language = Language.Chinese;
        var text = Write("“”…");
        Assert.Equal(text.FontSize * 3, text.PreferredWidth, 1f);
        Assert.True(latin < text.PreferredWidth * 0.7f);
    }

    [Fact]
    public void ALineCanHaveAnAlignmentOfItsOwn()
    {
        // A tag counts for its whole line even when it stands at the end, as after "name". The
        // last line has no tag and keeps the centred default, so its start and end lie equally far
        // from 0.
        var text = Write("name<align=\"right\">\n<align=\"right\">12\n<align=left>34\nmiddle", new Vector2(600, 400));
        Assert.InRange(text.PlaceOf(text.Value.IndexOf("12", StringComparison.Ordinal)).X, 230, 270);
        Assert.InRange(text.PlaceOf(0).X, 150, 250);
        Assert.Equal(-300, text.PlaceOf(text.Value.IndexOf("34", StringComparison.Ordinal)).X, 0.01f);
        var middle = text.Value.IndexOf("middle", StringComparison.Ordinal);
        Assert.Equal(0, text.PlaceOf(middle).X + text.PlaceOf(middle + 6).X, 0.01f);
        Assert.Equal(600, InkOf(Draw()).Width, 10f);
    }

    [Fact]
    public void FittedTextStaysInItsRectangle()
    {
        var text = Write("A long line that has to become much smaller", new Vector2(300, 60));
        text.Fit = true;
        // The upper bound is one pixel above the width, which leaves room for a partly covered
        // pixel at the edge.
        Assert.InRange(InkOf(Draw()).Width, 250, 301);
        text.Wrap = true;
        text.Object.Rect!.SizeDelta = new Vector2(300, 100);
        var ink = InkOf(Draw());
        Assert.InRange(ink.Height, 60, 101);
        Assert.InRange(ink.Width, 200, 301);
    }

    [Fact]
    public void ATextByKeyFollowsTheLanguage()
    {
        var folder = Directory.CreateTempSubdirectory();
        File.WriteAllText(Path.Combine(folder.FullName, "a.txt"), "txt_moves | {0} moves | 还剩{0}步\n");
        Texts.Open(folder.FullName);
        // The folder can go at once because Open has already read the texts.
        folder.Delete(true);
        var text = Write("");
        text.SetKey("txt_moves", 12);
        Assert.Equal("12 moves", text.Value);
        var joined = Write("");
        // Follow keeps the function and runs it again when the language changes. Set ends that, so
        // the 7 below survives the next change.
        joined.Follow(static () => $"({Texts.Get("txt_moves", 3)})");
        Assert.Equal("(3 moves)", joined.Value);
        Texts.Language = Language.Chinese;
        Assert.Equal(("还剩12步", "(还剩3步)"), (text.Value, joined.Value));
        joined.Set($"{7}");
        Texts.Language = Language.English;
        Assert.Equal("7", joined.Value);
        Assert.Throws<ArgumentException>(() => text.Key = "txt_lost");
    }

    [Theory]
    [InlineData("hello world", 5)]
    [InlineData("中文 and more", 2)]
    public void PlacesOfLettersAreFoundBothWays(string value, int index)
    {
        var text = Write(value, new Vector2(500, 60));
        Assert.Equal(index, text.IndexAt(text.PlaceOf(index)));
        Assert.Equal(0, text.PlaceOf(index).Y, 0.01f);
        // Points far outside the rectangle, which ends at 250, give the nearest end of the text
        // instead of failing.
        Assert.Equal(value.Length, text.IndexAt(new Vector2(500, 0)));
        Assert.Equal(0, text.IndexAt(new Vector2(-500, 0)));
    }

    [Fact]
    public void AFadedOutlineDoesNotShineThroughTheLetters()
    {
        var text = Write("I", new Vector2(100, 100));
        (text.FontSize, text.Outline, text.OutlineColour, text.Alpha) = (200, 10, SKColors.Black, 0.5f);
        using var picture = Draw();
        // The pixel lies in the stroke of the letter. White at half strength over black gives
        // 127.5, and the range allows for rounding.
        Assert.InRange(picture.GetPixel(540, 960).Red, 126, 129);
    }

    /// <summary>
    /// A size left out is zero, which is enough for tests that only measure without wrapping.
    /// </summary>
    private Text Write(string value, Vector2 size = default)
    {
        var text = Make("text", Vector2.Zero, size).Add<Text>();
        text.Value = value;
        return text;
    }

    private SKBitmap Draw() => new Robot(Stage).Picture();

    /// <summary>
    /// Takes over the picture and disposes it, so the caller may not use it afterwards.
    /// </summary>
    private static SKRect InkOf(SKBitmap picture)
    {
        using (picture)
        {
            // Begins inside out, so the first bright pixel sets all four sides. A picture without
            // ink keeps a negative width and fails the range checks.
            var ink = new SKRect(float.MaxValue, float.MaxValue, 0, 0);
            for (var y = 0; y < picture.Height; y++)
                for (var x = 0; x < picture.Width; x++)
                    if (picture.GetPixel(x, y).Red > 128) ink = SKRect.Union(ink, new SKRect(x, y, x + 1, y + 1));
            return ink;
        }
    }
}
