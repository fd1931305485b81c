using Gallery;
using SkiaSharp;

namespace Bench;

/// <summary>The town with all that can be built there, from near by and as a whole.</summary>
internal static class TownBench
{
    private const int Runs = 200;

    /// <summary>Compared with the busiest level, which is what a screen may cost.</summary>
    public static Result InMemory(string data)
    {
        var level = FrameBench.InMemory(data).Value!.Value;
        var near = Measure(isWhole: false);
        var whole = Measure(isWhole: true);
        return new Result("a frame of the whole town in memory, against a busy level", Math.Max(near, whole) / level, 1, "times", $"{near:0.0} and {whole:0.0} ms against {level:0.0} ms");

        double Measure(bool isWhole)
        {
            var stage = Open(data, isWhole);
            using var surface = SKSurface.Create(FrameBench.Size);
            return Timing.Median(Runs, () => FrameBench.Frame(stage, surface));
        }
    }

    public static Result ThroughOpenGl(string data)
    {
        const string Name = "a picture of the whole town in the real window";
        try
        {
            var (near, whole) = (Show(isWhole: false), Show(isWhole: true));
            return new Result(Name, Math.Max(near, whole), 16, "ms", $"{near:0.0} and {whole:0.0} ms");
        }
        catch (DesktopException)
        {
            return new Result(Name, null, 16, "ms", "needs a display");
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
        return new Result("bytes allocated by 60 frames of the town", FrameBench.Allocation(stage, surface), 0, "bytes");
    }

    private static Stage Open(string data, bool isWhole)
    {
        var stage = RestoredTown.Open(Path.Combine(data, Path.GetRandomFileName()));
        for (var i = 0; i < 180; i++) stage.Step();
        if (isWhole) Scenes.Find(ApplicationManager.HomeScene)!.Root.GetInChildren<ContentZoomController>()!.ApplyZoom(-1, isAni: false);
        return stage;
    }
}
