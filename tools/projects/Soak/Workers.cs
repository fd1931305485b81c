using System.Collections.Concurrent;

namespace Soak;

/// <summary>Shares games out among processes, one a core, since the engine keeps static state.</summary>
internal static class Workers
{
    private static readonly BlockingCollection<(Job Game, TaskCompletionSource<Result> Result)> Waiting = [];
    private static readonly Lazy<bool> Running = new(Start);

    public static List<Result> Play(IEnumerable<Job> games) =>
        [.. Task.WhenAll(games.Select(Play).ToArray()).Result.OrderBy(static result => (result.Level, result.Seed))];

    /// <summary>Games are played in the order in which they were asked for.</summary>
    public static Task<Result> Play(Job game)
    {
        _ = Running.Value;
        var result = new TaskCompletionSource<Result>(TaskCreationOptions.RunContinuationsAsynchronously);
        Waiting.Add((game, result));
        return result.Task;
    }

    /// <summary>What a process does that was started to play: a game for each line that it reads.</summary>
    public static int Serve()
    {
        while (Console.ReadLine() is { } line) Console.WriteLine(Playthrough.Play(Job.Parse(line)));
        return 0;
    }

    private static bool Start()
    {
        for (var core = 0; core < Environment.ProcessorCount; core++) new Thread(Work) { IsBackground = true }.Start();
        return true;
    }

    private static void Work()
    {
        using var worker = new Worker();
        foreach (var (game, result) in Waiting.GetConsumingEnumerable()) result.SetResult(worker.Play(game));
    }
}
