using System.Collections.Concurrent;
using System.Diagnostics;

namespace Soak;

/// <summary>Shares games out among processes, one a core, since the engine keeps static state.</summary>
internal static class Workers
{
    /// <summary>Games for one process: few enough that all end together, and that a crash takes little with it.</summary>
    private const int Share = 20;

    public static List<Result> Play(IReadOnlyList<Job> games)
    {
        var results = new ConcurrentBag<Result>();
        Parallel.ForEach(games.Chunk(Math.Clamp(games.Count / Environment.ProcessorCount, 1, Share)), new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, share =>
        {
            foreach (var result in Run(share)) results.Add(result);
        });
        return [.. results.OrderBy(static result => (result.Level, result.Seed))];
    }

    private static IEnumerable<Result> Run(Job[] games)
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!, ["--play", .. games.Select(static job => job.ToString())]) { RedirectStandardOutput = true, RedirectStandardError = true };
        // Many small heaps clean up without waiting for each other.
        start.Environment["DOTNET_gcConcurrent"] = "0";
        using var process = Process.Start(start)!;
        var errors = process.StandardError.ReadToEndAsync();
        var done = 0;
        while (process.StandardOutput.ReadLine() is { } line)
        {
            if (!line.StartsWith('{')) continue;
            done++;
            yield return Result.Parse(line);
        }
        process.WaitForExit();
        if (done < games.Length) yield return new Result(games[done].Level, games[done].Seed, games[done].Way, false, 0, 0, 0, 0, "crashed: " + errors.Result.Trim());
    }
}
