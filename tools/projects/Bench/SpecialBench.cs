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
        const string name = "a picture of that in the real window";
        try
        {
            return Worst(name, 16, pair => Show(data, pair));
        }
        catch (DesktopException)
        {
            return new Result(name, null, 16, "ms", "needs a display");
        }
    }

    private static Result Worst(string name, double limit, Func<string, double> measure)
    {
        var times = Pairs.ToDictionary(static pair => pair, measure);
        return new Result(name, times.Values.Max(), limit, "ms", string.Join(", ", times.Select(static pair => $"{pair.Key} {pair.Value:0.0}")));
    }

    private static double Play(string data, string pair)
    {
        var stage = SetOff(data, pair);
        return MostlyBelow([.. Enumerable.Range(0, Seconds * 60).Select(_ => Timing.Median(1, stage.Step))]);
    }

    private static double Show(string data, string pair)
    {
        var times = new List<double>();
        using var window = new DesktopWindow("bench");
        window.PictureShown += time => times.Add(time.TotalMilliseconds);
        window.Run(SetOff(data, pair), Seconds);
        return MostlyBelow(times);
    }

    private static Stage SetOff(string data, string pair)
    {
        // A level that was won isn't played again, so each needs progress of its own.
        var stage = SpecialBoard.Open(Path.Combine(data, Path.GetRandomFileName()), pair);
        SpecialBoard.SetOff(new Robot(stage));
        return stage;
    }

    /// <summary>The time that one in fifty exceeds.</summary>
    private static double MostlyBelow(List<double> times)
    {
        times.Sort();
        return times[times.Count * 49 / 50];
    }
}
