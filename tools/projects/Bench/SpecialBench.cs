using Gallery;

namespace Bench;

/// <summary>The worst moments of a level: forty special pieces that go off at once, and waves over the whole board.</summary>
internal static class SpecialBench
{
    private const int Seconds = 5;

    private static readonly string[] Pairs = ["LL", "LT", "LP", "LH", "TT", "TV"];

    public static Result GameSteps(string data)
    {
        // The code has to be warm.
        foreach (var pair in Pairs) Play(data, pair);
        return Worst("a game step while special pieces go off", 2, pair => Play(data, pair));
    }

    /// <summary>In the real window, as a player sees it.</summary>
    public static Result Pictures(string data)
    {
        const string Name = "a picture of that in the real window";
        try
        {
            // Here too: who sets off so many pieces has played for a while.
            Show(data, Pairs[0]);
            return Worst(Name, Program.Smooth, pair => Show(data, pair));
        }
        catch (DesktopException)
        {
            return new Result(Name, null, Program.Smooth, "ms", "needs a display");
        }
    }

    private static Result Worst(string name, double limit, Func<string, double> measure)
    {
        var times = Pairs.ToDictionary(static pair => pair, measure);
        return new Result(name, times.Values.Max(), limit, "ms", string.Join(", ", times.Select(static pair => $"{pair.Key} {pair.Value:0.0}")));
    }

    private static double Play(string data, string pair)
    {
        var stage = Open(data, pair);
        SpecialBoard.SetOff(new Robot(stage));
        return MostlyBelow([.. Enumerable.Range(0, Seconds * 60).Select(_ => Timing.Median(1, stage.Step))]);
    }

    private static double Show(string data, string pair)
    {
        var times = new List<double>();
        var stage = Open(data, pair);
        using var window = new DesktopWindow("bench");
        // The first pictures of a level are another matter, and so is the one after the leap to a board at rest.
        var shown = 0;
        window.PictureShown += time =>
        {
            shown++;
            if (shown == 30) SpecialBoard.SetOff(new Robot(stage));
            else if (shown > 31) times.Add(time.TotalMilliseconds);
        };
        window.Run(stage, Seconds + 1);
        return MostlyBelow(times);
    }

    /// <summary>A level that was won isn't played again, so each needs progress of its own.</summary>
    private static Stage Open(string data, string pair) => SpecialBoard.Open(Path.Combine(data, Path.GetRandomFileName()), pair);

    /// <summary>The time that one in fifty exceeds.</summary>
    internal static double MostlyBelow(List<double> times)
    {
        times.Sort();
        return times[times.Count * 49 / 50];
    }
}
