using System.Text.Json.Nodes;

namespace Soak;

/// <summary>
/// The way to the game's own server on a bad day: it loses calls, loses and delays answers, and is gone at times. The rarer a call, and the
/// more it changes, the likelier it is hit. The game gets one answer a step, so that it can be told what came of each.
/// </summary>
internal sealed class BadWire(string folder, int seed, Diary diary) : OwnServer(folder, seed)
{
    /// <summary>The game writes this to its log, and is right to.</summary>
    public const string Excuse = "The wire is bad.";

    /// <summary>Seconds that an answer takes at least, and at most when it is late or lost.</summary>
    private const double Quickest = 0.05, Slowest = 12;

    /// <summary>Seconds after which the server lets its teams live on.</summary>
    private const double LifeStep = 3;

    /// <summary>After so many calls a function is nothing rare any more.</summary>
    private const int Often = 30;

    private static readonly Fate[] Hits = [Fate.LostCall, Fate.LostAnswer, Fate.LateAnswer];

    private readonly Random dice = new(seed);
    private readonly List<Reply> underWay = [];
    private double goneFor, nextLife;

    /// <param name="Answer">Null when it is lost.</param>
    private sealed record Reply(string Function, JsonObject? Answer, double Due, TaskCompletionSource<JsonObject> Taker);

    /// <summary>The server has done what the game asked for, whether the game will hear of it or not.</summary>
    public event Action<string>? Served;

    /// <summary>Nothing goes wrong meanwhile.</summary>
    public bool IsCalm { get; set; }

    /// <summary>How often the server has booked something of which the game didn't hear.</summary>
    public int LostBookings { get; private set; }

    public bool IsQuiet => underWay.Count == 0;

    public override string AccountFolder { get; } = Path.Combine(folder, "Account");

    private bool IsGone => goneFor > 0 && !IsCalm;

    public void GoAway(double seconds)
    {
        goneFor = seconds;
        HangUp();
    }

    /// <summary>The game is gone, and nobody waits for answers any more.</summary>
    public void Forget()
    {
        underWay.Clear();
        nextLife = 0;
        HangUp();
    }

    /// <summary>Lets a step go by. Tells the function whose answer the game gets in it; empty for none.</summary>
    public string Step()
    {
        goneFor -= Clock.Interval;
        if (Clock.RealNow >= nextLife)
        {
            nextLife = Clock.RealNow + LifeStep;
            LiveOn();
        }
        if (underWay.Find(static reply => reply.Due <= Clock.RealNow) is not { } next) return "";
        underWay.Remove(next);
        Hand(next);
        return next.Answer is null ? "" : next.Function;
    }

    public override Task Listen(string address, Action<string> heard, CancellationToken end) =>
        IsGone ? Task.FromException(new HttpRequestException(Excuse)) : base.Listen(address, heard, end);

    protected override Task<JsonObject> Carry(string function, JsonObject message)
    {
        diary.Count(Topic.Tried, function);
        var calls = diary[Topic.Tried, function];
        var fate = IsGone ? Fate.NoServer : IsHit(Math.Max(0.04, 0.4 / Math.Sqrt(calls))) ? dice.GetItems(Hits, 1)[0] : Fate.Answered;
        var answer = fate is Fate.NoServer or Fate.LostCall ? null : Answer(function, message);
        var refusal = answer is not null && (int)answer["code"]! != 0 ? $", refused with {answer["data"]!["errorCode"]}" : "";
        if (answer is not null && refusal == "" && TellServed(function) && (fate == Fate.LostAnswer || IsHit(calls > Often ? 0.1 : 0.5)))
        {
            fate = Fate.LostAnswer;
            LostBookings++;
        }
        diary.Note(Topic.Wire, $"{fate}", function + refusal);

        // A connection may also take long to fail.
        var isLate = fate == Fate.LateAnswer || fate != Fate.Answered && dice.Next(5) == 0;
        var reply = new Reply(function, fate == Fate.LostAnswer ? null : answer, Clock.RealNow + Quickest + dice.NextDouble() * (isLate ? Slowest : Quickest), new());
        underWay.Add(reply);
        return reply.Taker.Task;
    }

    private bool IsHit(double chance) => !IsCalm && dice.NextDouble() < chance;

    /// <summary>True when anything has changed hands by it.</summary>
    private bool TellServed(string function)
    {
        var booked = diary.Delicate.Count;
        Served?.Invoke(function);
        return diary.Delicate.Count > booked;
    }

    // Whoever awaits the answer goes on here and now only on a thread without a context, and those of tests have one.
    private static void Hand(Reply reply)
    {
        var context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        if (reply.Answer is { } answer) reply.Taker.SetResult(answer);
        else reply.Taker.SetException(new HttpRequestException(Excuse));
        SynchronizationContext.SetSynchronizationContext(context);
    }

    private enum Fate { Answered, LateAnswer, LostAnswer, LostCall, NoServer }
}
