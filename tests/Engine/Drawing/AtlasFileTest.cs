/*
 * Writes two pages, reads the file, replaces it by an empty one and only then loads the pages.
 * They must still match byte for byte, so what Read returns may not depend on what later lies at
 * the path.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class AtlasFileTest
{
    /// <summary>One is packed in many strips, one has less than a row of vectors.</summary>
    [Fact]
    public void EveryPixelComesBackAsItWasAlsoWhenTheFileIsReplacedMeanwhile()
    {
        var random = new Random(1);
        var pages = new SKSizeI[] { new(1001, 777), new(3, 5) }.Select(size =>
        {
            var page = new SKBitmap(AtlasFile.PageInfo(size.Width, size.Height));
            // The first third stays as allocated and the rest is noise, so pages hold both plain
            // stretches and bytes that hardly pack.
            random.NextBytes(page.GetPixelSpan()[(page.ByteCount / 3)..]);
            return page;
        }).ToArray();
        var path = Path.GetTempFileName();
        AtlasFile.Write(path, pages, []);
        var file = AtlasFile.Read(path);
        AtlasFile.Write(path, [], []);

        for (var i = 0; i < pages.Length; i++)
        {
            using var page = file.LoadPage(i);
            Assert.True(page.PeekPixels().GetPixelSpan().SequenceEqual(pages[i].GetPixelSpan()));
        }
        File.Delete(path);
    }
}
