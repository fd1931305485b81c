using System.Collections.Concurrent;
using SkiaSharp;

namespace ContentBuilder;

/// <summary>The ready-made pictures and letters that recipes draw with, from the installed node packages.</summary>
internal sealed class Pictures(string nodeModulesFolder)
{
    /// <summary>Each font by the name that recipes and the game use, with its file in the packages.</summary>
    public static readonly IReadOnlyDictionary<string, string> FontFiles = new Dictionary<string, string>
    {
        ["LilitaOne"] = "@expo-google-fonts/lilita-one/400Regular/LilitaOne_400Regular.ttf",
        ["Fredoka"] = "@expo-google-fonts/fredoka/600SemiBold/Fredoka_600SemiBold.ttf",
        ["NotoSansSC"] = "@expo-google-fonts/noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf",
    };

    private readonly ConcurrentDictionary<string, SKImage?[]?> pictures = new();
    private readonly ConcurrentDictionary<string, SKTypeface?> fonts = new();

    /// <summary>The file of a code point; the mark that asks for a picture in place of a letter may be left out.</summary>
    public string PicturePath(string code)
    {
        var path = Path.Combine(nodeModulesFolder, "@lobehub/fluent-emoji-3d/assets", code);
        return File.Exists(path + ".webp") ? path + ".webp" : path + "-fe0f.webp";
    }

    public string FontPath(string font) => Path.Combine(nodeModulesFolder, FontFiles[font]);

    public SKTypeface? Font(string name) =>
        fonts.GetOrAdd(name, _ => FontFiles.ContainsKey(name) ? SKTypeface.FromFile(FontPath(name)) : null);

    /// <summary>
    /// The picture of a code point ("1f680"), halved until it is less than twice as large as it will be shown: more than
    /// that cannot be sampled without loss.
    /// </summary>
    public SKImage? Find(string code, float shownSize)
    {
        var halves = pictures.GetOrAdd(code, Load);
        if (halves == null)
            return null;
        var step = 0;
        while (step < halves.Length - 1 && halves[step]!.Width >= 2 * shownSize)
            step++;
        return halves[step];
    }

    private SKImage?[]? Load(string code)
    {
        var file = PicturePath(code);
        if (!File.Exists(file))
            return null;
        var halves = new SKImage?[4];
        using var whole = SKBitmap.Decode(file);
        halves[0] = SKImage.FromBitmap(whole);
        for (var i = 1; i < halves.Length; i++)
            halves[i] = Halve(halves[i - 1]!);
        return halves;
    }

    private static SKImage Halve(SKImage image)
    {
        var half = new SKImageInfo(image.Width / 2, image.Height / 2, SKColorType.Bgra8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(half);
        // At exactly half size a linear sample is the mean of four pixels.
        surface.Canvas.DrawImage(image, half.Rect, new SKSamplingOptions(SKFilterMode.Linear), null);
        return surface.Snapshot();
    }
}
