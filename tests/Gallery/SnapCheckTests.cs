/*
 * Sets up a stage with a white background and a red square, lets a SnapCheck follow it, and
 * compares what the check has found with what was done to the square between two runs. Changes
 * that happen at once must be named; those that take time, or that leave the picture as it was,
 * must not. The constructor builds the stage before any object, and Dispose resets the static
 * state that the scenes live in.
 */
using SkiaSharp;

namespace Gallery.Tests;

/// <summary>A red square on a white screen, and what a film says of it.</summary>
public sealed class SnapCheckTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    private readonly Stage stage;
    private readonly SnapCheck check;
    private readonly SceneObject square;

    public SnapCheckTests()
    {
        foreach (var name in (ReadOnlySpan<string>)["atlases", "templates", "texts"]) folder.CreateSubdirectory(name);
        File.WriteAllText(Path.Combine(folder.FullName, "atlases", Sprites.IndexName), "");
        stage = new Stage(folder.FullName, folder.FullName);
        new SceneObject("camera").Add<Camera>().Background = SKColors.White;
        square = Square("square", SKColors.Red);
        check = new SnapCheck(stage, folder.FullName);
        check.Follow();
    }

    [Theory]
    [InlineData("vanishes", "shown")]
    [InlineData("appears", "hidden")]
    [InlineData("jumps", "moved")]
    [InlineData("resizes", "grown")]
    [InlineData(null, "faded")]
    [InlineData(null, "slid")]
    [InlineData(null, "covered")]
    [InlineData(null, "replaced")]
    public void NamesWhatSnaps(string? expected, string how)
    {
        // Has to be hidden during the whole first run, so that switching it on later is the
        // change.
        square.SetActive(how != "hidden");
        if (how == "covered") Square("cover", SKColors.Blue);
        Run(1.5f);
        // "shown" and "covered" both end in the default case and switch the square off. Under the
        // blue cover, of the same size and at the same place, nobody can see it go, so nothing is
        // expected.
        switch (how)
        {
            case "hidden": square.SetActive(true); break;
            case "moved": square.Position += new Vector2(3, 0); break;
            case "grown": square.LocalScale *= 2; break;
            // Fading takes 0.15 seconds, and the slide below covers in 0.2 seconds the same 3
            // units that "moved" jumps at once.
            case "faded": square.Add<FadeGroup>().FadeTo(0, 0.15f); break;
            case "slid": square.MoveTo(new Vector2(3, 0), 0.2f); break;
            case "replaced":
                // Both steps happen between two runs, so the new red square stands in for the old
                // one without a gap.
                square.SetActive(false);
                Square("another", SKColors.Red);
                break;
            default: square.SetActive(false); break;
        }
        Run(0.5f);

        Assert.Equal(expected is null ? [] : [$"Persistent/square {expected}"], check.Found.Select(static snap => $"{snap.Name} {snap.What}"));
    }

    [Theory]
    [InlineData("ItemParent", 0, false)]
    [InlineData("ItemParent", 4, true)]
    [InlineData("ItemParent", null, true)]
    [InlineData("TopParent", 0, true)]
    public void APieceOfTheBoardMayVanishWhereItsSparksFly(string layer, int? sparksAt, bool isNamed)
    {
        Scenes.Persistent.Root.Name = "Game";
        var parent = Scenes.Persistent.Root;
        // Builds the path Game/level/itemsParent and the layer below it. Only the last name
        // differs between the rows: under "TopParent" even sparks at the right place excuse
        // nothing.
        foreach (var name in (ReadOnlySpan<string>)["level", "itemsParent", layer]) parent = new SceneObject(name, parent);
        square.SetParent(parent);
        Run(1.5f);
        square.SetActive(false);
        // Null means no sparks at all. At 0 they fly where the square was; at 4 they are twice its
        // width away and don't count as its own.
        if (sparksAt is { } place)
        {
            var sparks = new Particles();
            sparks.AddBurst(0, 5, 5);
            new SceneObject("sparks") { Position = new Vector2(place, 0) }.Add(sparks);
        }
        Run(0.5f);
        Assert.Equal(isNamed, check.Found.Count == 1);
    }

    public void Dispose()
    {
        Statics.Reset();
        check.Dispose();
        folder.Delete(recursive: true);
    }

    private static SceneObject Square(string name, SKColor colour)
    {
        var thing = new SceneObject(name);
        thing.AddRect().SizeDelta = new Vector2(2);
        thing.Add<Image>().Colour = colour;
        return thing;
    }

    /// <summary>
    /// Each run has a robot of its own, but the stage is the same, so a run goes on where the last
    /// one ended.
    /// </summary>
    private void Run(float seconds) => new Robot(stage).Run(seconds);
}
