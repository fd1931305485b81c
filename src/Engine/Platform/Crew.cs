namespace Engine;

/// <summary>Shares out work to all cores many times a second, and makes nothing anew for it. One who asks at a time.</summary>
internal static class Crew
{
    private static readonly SemaphoreSlim Start = new(0);
    private static readonly ManualResetEventSlim Done = new();
    private static readonly int Helpers = Environment.ProcessorCount - 1;

    private static Action<int> work = static _ => { };
    private static int untaken;
    private static int unfinished;

    static Crew()
    {
        for (var i = 0; i < Helpers; i++) new Thread(Help) { IsBackground = true, Name = "crew" }.Start();
    }

    /// <summary>Does the work for each number below the count, and returns once all of it is done.</summary>
    public static void Share(int count, Action<int> work)
    {
        if (count == 0) return;
        Crew.work = work;
        unfinished = count;
        Done.Reset();
        // From here on a helper who still looks around for the last work may take some of this.
        Volatile.Write(ref untaken, count);
        if (Math.Min(Helpers, count - 1) is var helpers and > 0) Start.Release(helpers);
        TakeAll();
        Done.Wait();
    }

    private static void Help()
    {
        while (true)
        {
            Start.Wait();
            TakeAll();
        }
    }

    private static void TakeAll()
    {
        while (Interlocked.Decrement(ref untaken) is var number and >= 0)
        {
            work(number);
            if (Interlocked.Decrement(ref unfinished) == 0) Done.Set();
        }
    }
}
