/*
 * Measures the finished town: the median time of a frame drawn in memory, the median time of a
 * picture in the real window, and the bytes that 60 frames allocate. Each measurement opens a
 * stage of its own through Open. The two timings are taken near by and zoomed out, but only the
 * near one is held to the limit; the other is just a remark.
 */
using Gallery;
using SkiaSharp;

namespace Bench;

/// <summary>The town with all that can be built there, from near by and as a whole.</summary>
internal static class TownBench
{
    private const int Runs = 200;

    /// <summary>It may cost what a busy frame of a level may.</summary>
    public static Result InMemory(string data)
    {
        var (near, whole) = (Measure(isWhole: false), Measure(isWhole: true));
        return new Result("a frame of the finished town in memory, step included", near, 25, "ms", $"zoomed out {whole:0.0} ms");

        double Measure(bool isWhole)
        {
            var stage = Open(data, isWhole);
            using var surface = SKSurface.Create(FrameBench.Size);
            return Timing.Median(Runs, () => FrameBench.Frame(stage, surface));
        }
    }

    public static Result ThroughOpenGl(string data)
    {
        const string Name = "a picture of that in the real window";
        try
        {
            var (near, whole) = (Show(isWhole: false), Show(isWhole: true));
            return new Result(Name, near, Program.Smooth, "ms", $"zoomed out {whole:0.0} ms");
        }
        catch (DesktopException)
        {
            // No value counts as good, so a machine without a display doesn't fail here.
            return new Result(Name, null, Program.Smooth, "ms", "needs a display");
        }

        double Show(bool isWhole)
        {
            var times = new List<double>();
            using var window = new DesktopWindow("bench");
            window.PictureShown += time => times.Add(time.TotalMilliseconds);
            window.Run(Open(data, isWhole), 6);
            return Timing.Median([.. times]);
        }
    }

    public static Result QuietAllocation(string data)
    {
        var stage = Open(data, isWhole: false);
        using var surface = SKSurface.Create(FrameBench.Size);
        // With a limit of 0 a single byte is too much.
        return new Result("bytes allocated by 60 frames of the town", FrameBench.Allocation(stage, surface), 0, "bytes");
    }

    private static Stage Open(string data, bool isWhole)
    {
        // A random folder name gives each stage progress of its own.
        var stage = RestoredTown.Open(Path.Combine(data, Path.GetRandomFileName()));
        // These steps let the start of the scene pass before anything is measured.
        for (var i = 0; i < 180; i++) stage.Step();
        if (isWhole) Scenes.Find(ApplicationManager.HomeScene)!.Root.GetInChildren<ContentZoomController>()!.ApplyZoom(-1, isAni: false);
        return stage;
    }
}
