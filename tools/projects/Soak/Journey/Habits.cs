namespace Soak;

/// <summary>How somebody plays. Of eight seeds in a row no two have the same habits.</summary>
/// <param name="Pace">Seconds between two looks at the screen, more or less.</param>
/// <param name="SkipsLessons">Doesn't hear many of them to their end.</param>
/// <param name="LeavesWindows">Closes the game while a window is open, and comes back after minutes or days.</param>
/// <param name="LosesFolder">All that the game has saved gets lost at times. The account stays.</param>
internal sealed record Habits(double Pace, bool SkipsLessons, bool LeavesWindows, bool LosesFolder)
{
    private const double Quickest = 0.1, Slowest = 3;

    public static Habits Of(int seed) =>
        new(Quickest * Math.Pow(Slowest / Quickest, new Random(seed).NextDouble()), (seed & 1) == 0, (seed & 2) == 0, (seed & 4) == 0);

    public override string ToString() =>
        $"looks every {Pace:0.0} s{(SkipsLessons ? ", skips lessons" : "")}{(LeavesWindows ? ", leaves windows open" : "")}{(LosesFolder ? ", loses the data folder" : "")}";
}
