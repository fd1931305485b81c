using System.Collections.Concurrent;

namespace Soak;

/// <summary>Shares games and other tasks out among processes, one a core, since the engine keeps static state.</summary>
internal static class Workers
{
    private static readonly BlockingCollection<Action<Worker>> Waiting = [];
    private static readonly Lazy<bool> Running = new(Start);

    public static List<Result> Play(IEnumerable<Job> games) =>
        [.. Task.WhenAll(games.Select(Play).ToArray()).Result.OrderBy(static result => (result.Level, result.Seed))];

    public static Task<Result> Play(Job game) =>
        Ask($"{game}", Result.Parse, trouble => new Result(game.Level, game.Seed, game.Way, false, 0, 0, 0, 0, trouble));

    /// <summary>Tasks are done in the order in which they were asked for.</summary>
    /// <param name="read">Reads the answer.</param>
    /// <param name="fail">Stands in for it when the process crashed or never ended.</param>
    public static Task<T> Ask<T>(string task, Func<string, T> read, Func<string, T> fail)
    {
        _ = Running.Value;
        var result = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        Waiting.Add(worker =>
        {
            var (answer, trouble) = worker.Ask(task);
            result.SetResult(answer is null ? fail(trouble) : read(answer));
        });
        return result.Task;
    }

    /// <summary>What a process does that was started to play: a game for each line that it reads.</summary>
    public static int Serve() => Serve(static line => $"{Playthrough.Play(Job.Parse(line))}");

    public static int Serve(Func<string, string> answer)
    {
        while (Console.ReadLine() is { } line) Console.WriteLine(answer(line));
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
        foreach (var task in Waiting.GetConsumingEnumerable()) task(worker);
    }
}
