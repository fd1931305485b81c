using SkiaSharp;

namespace Bench;

/// <summary>The level screen at its busiest: 81 pieces, 200 flying sprites, and everything around the board.</summary>
internal static class FrameBench
{
    private const int Flying = 200;
    private const int Runs = 200;

    internal static readonly SKImageInfo Size = new(1080, 1920, SKColorType.Bgra8888, SKAlphaType.Premul);

    /// <summary>The same draw calls, once through the scene and once recorded and simply repeated by the drawing library.</summary>
    public static Result AgainstBareLoop(string data)
    {
        var stage = OpenBusy(data);
        using var surface = SKSurface.Create(Size);
        // What stands still is drawn in another way after a while.
        for (var i = 0; i < Runs; i++) Draw(stage, surface);
        using var recorder = new SKPictureRecorder();
        stage.Draw(recorder.BeginRecording(SKRect.Create(Size.Width, Size.Height)), Size.Width, Size.Height);
        using var calls = recorder.EndRecording();

        // Taken in turns, so that both sides meet the same disturbances.
        var (engine, bare) = (new double[Runs], new double[Runs]);
        for (var i = 0; i < Runs; i++)
        {
            engine[i] = Timing.Median(1, () => Draw(stage, surface));
            bare[i] = Timing.Median(1, () => surface.Canvas.DrawPicture(calls));
        }
        var (ours, least) = (Timing.Median(engine), Timing.Median(bare));
        return new Result("a busy frame, against its bare draw calls", ours / least, 1.3, "times", $"{ours:0.00} ms against {least:0.00} ms");
    }

    public static Result QuietAllocation(string data)
    {
        var stage = GameStart.Open(data, scene: "Game");
        using var surface = SKSurface.Create(Size);
        return new Result("bytes allocated by 60 quiet frames", Allocation(stage, surface), 0, "bytes");
    }

    /// <summary>Bytes that 60 frames allocate once all has come to rest.</summary>
    internal static long Allocation(Stage stage, SKSurface surface)
    {
        for (var i = 0; i < 600; i++) Frame(stage, surface);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 60; i++) Frame(stage, surface);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }

    internal static void Frame(Stage stage, SKSurface surface)
    {
        stage.Step();
        Draw(stage, surface);
    }

    public static Result ThroughOpenGl(string data)
    {
        const string Name = "a busy frame in the real window";
        var times = new List<double>();
        try
        {
            using var window = new DesktopWindow("bench");
            window.PictureShown += time => times.Add(time.TotalMilliseconds);
            window.Run(OpenBusy(data), 6);
        }
        catch (DesktopException)
        {
            return new Result(Name, null, Program.Smooth, "ms", "needs a display");
        }
        return new Result(Name, Timing.Median([.. times]), Program.Smooth, "ms", $"{times.Count} pictures in 6 s");
    }

    private static Stage OpenBusy(string data)
    {
        var stage = GameStart.Open(data, scene: "Game");
        for (var i = 0; i < 180; i++) stage.Step();
        LevelScene.Instance!.MakeBusy(Flying);
        for (var i = 0; i < 30; i++) stage.Step();
        return stage;
    }

    private static void Draw(Stage stage, SKSurface surface)
    {
        stage.Draw(surface.Canvas, Size.Width, Size.Height);
        surface.Flush();
    }
}
