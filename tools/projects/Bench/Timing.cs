using System.Diagnostics;

namespace Bench;

internal static class Timing
{
    /// <summary>Milliseconds of the middle run: a few runs that other programs disturbed don't count.</summary>
    public static double Median(int runs, Action action)
    {
        var times = new double[runs];
        for (var i = 0; i < runs; i++)
        {
            var start = Stopwatch.GetTimestamp();
            action();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        return Median(times);
    }

    public static double Median(double[] times)
    {
        Array.Sort(times);
        return times[times.Length / 2];
    }
}
