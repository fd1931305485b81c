using SkiaSharp;

namespace Game;

/// <summary>The country behind the board, put together from the parts that the level's chapter names.</summary>
public sealed class Landscape : Component
{
    /// <summary>They hold the large pictures, of which only those of one chapter stay unpacked.</summary>
    private static readonly string[] Atlases = ["Grounds", "LevelBackground"];

    /// <summary>Where the sights of a chapter stand.</summary>
    private static readonly Vector2[] Places = [new(-2.3f, 0), new(2.3f, 0), Vector2.Zero];

    private static ChaptersRow? last;

    /// <summary>What never moves is drawn once, in two pictures between which clouds pass.</summary>
    public SceneObject Far = null!;
    public SceneObject Near = null!;

    /// <summary>What grows before the board; usual grass, unless the land has plants of its own.</summary>
    public SceneObject Meadow = null!;
    public SceneObject Grass = null!;

    static Landscape() => Statics.OnReset(static () => last = null);

    public void Show(ChaptersRow chapter)
    {
        if (chapter != last) Array.ForEach(Atlases, Sprites.Unload);
        last = chapter;

        var light = Add(chapter.SkyPath, Vector2.Zero, SKColors.White)?.Light ?? SKColors.White;
        Add(chapter.LandPath, Vector2.Zero, light);
        foreach (var (sight, place) in chapter.SightPaths.Zip(Places)) Add(sight, place, Half(light));
        Add(chapter.WindPath, Vector2.Zero, SKColors.White);
        Far.SetActive(Far.Children.Count > 0);
        Near.SetActive(Near.Children.Count > 0);
    }

    // What there is to see stands out a little.
    private static SKColor Half(SKColor light) => new((byte)(127 + light.Red / 2), (byte)(127 + light.Green / 2), (byte)(127 + light.Blue / 2));

    private CountryPart? Add(string path, Vector2 place, SKColor light)
    {
        if (path == "") return null;
        var part = Templates.Create(path, Object)!.Get<CountryPart>()!;
        part.Object.LocalPosition = place;
        part.ShineOn(light);
        part.Far?.SetParent(Far);
        part.Near?.SetParent(Near);
        part.Edge?.SetParent(Meadow, keepWorld: false);
        if (part.Edge is not null) Grass.SetActive(false);
        return part;
    }
}
