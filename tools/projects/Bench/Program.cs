namespace Bench;

internal static class Program
{
    private static int Main()
    {
        var data = Directory.CreateTempSubdirectory("bench");
        try
        {
            var all = new[]
            {
                FrameBench.AgainstBareLoop(data.FullName),
                FrameBench.InMemory(data.FullName),
                FrameBench.QuietAllocation(data.FullName),
                FrameBench.ThroughOpenGl(data.FullName),
                TweenBench.TenThousandObjects(),
                StartBench.FirstPicture(data.FullName),
            };
            foreach (var result in all) Console.WriteLine(result);
            return all.All(result => result.IsGood) ? 0 : 1;
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }
}
