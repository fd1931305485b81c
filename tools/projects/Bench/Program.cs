namespace Bench;

internal static class Program
{
    /// <summary>Milliseconds that a picture may take in the real window, so that none of the screen's 60 a second is missed.</summary>
    public const double Smooth = 14;

    private static readonly (string Name, Func<string, Result> Measure)[] All =
    [
        ("bare", FrameBench.AgainstBareLoop),
        ("quiet", FrameBench.QuietAllocation),
        ("window", FrameBench.ThroughOpenGl),
        ("town", TownBench.InMemory),
        ("town-window", TownBench.ThroughOpenGl),
        ("town-quiet", TownBench.QuietAllocation),
        ("pets", PetsBench.InMemory),
        ("pages", PagesBench.ThroughWindow),
        ("pages-quiet", PagesBench.Allocation),
        ("board", BoardBench.Quiet),
        ("fall", BoardBench.Cascade),
        ("kinds", KindsBench.GameSteps),
        ("kinds-pictures", KindsBench.Pictures),
        ("save", SaveBench.LargeStep),
        ("specials", SpecialBench.GameSteps),
        ("special-pictures", SpecialBench.Pictures),
        ("tweens", _ => TweenBench.TenThousandObjects()),
        ("start", StartBench.FirstPicture),
    ];

    /// <summary>Takes all measurements, or those named on the command line. Fails when one is over its limit.</summary>
    private static int Main(string[] wanted)
    {
        var data = Directory.CreateTempSubdirectory("bench");
        try
        {
            var good = true;
            foreach (var (name, measure) in All)
            {
                if (wanted.Length > 0 && !wanted.Contains(name)) continue;
                var result = measure(data.FullName);
                Console.WriteLine(result);
                good &= result.IsGood;
            }
            return good ? 0 : 1;
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }
}
