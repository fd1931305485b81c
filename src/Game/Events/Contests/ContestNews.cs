using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// All that passes between the game and its server about a contest: what the server said last, how old that is, and what it must still be told.
/// </summary>
/// <param name="functions">Begins the names of the contest's functions on the server.</param>
/// <param name="record">Where the game keeps what the server must still be told.</param>
/// <param name="contest">Names the contest there.</param>
internal sealed class ContestNews(string functions, string record, string contest)
{
    public const string Info = "getinfo";

    private const int Second = 1000;

    /// <summary>
    /// Seconds after which others, who play on, may have decided a race in which the player takes part. They are those of the running game: a clock
    /// that was set ahead is no reason to ask, as the server would believe it and let the others run ahead for good.
    /// </summary>
    private const double LongestSilence = 600;

    /// <summary>Seconds between two questions what is on.</summary>
    private const float Pause = 60;

    /// <summary>Seconds until a question is asked again whose answer was lost, or came too late to hold.</summary>
    private const float FirstPause = 2;

    private readonly HashSet<string> awaited = [];
    private readonly GrowingPause retries = new(FirstPause, Pause);

    /// <summary>The server may see it in another way than the game does.</summary>
    private bool isDoubtful;
    private double askedAt = double.NegativeInfinity;

    /// <summary>What the clock showed then. Since then it may have been set back, or have come to the end.</summary>
    private double clockWhenAsked;

    /// <summary>Seconds from then until the next question.</summary>
    private float pause;

    /// <summary>Grows whenever the player leaves a contest or joins one. Answers to what was asked before that tell of the past.</summary>
    private int turn;

    /// <summary>When one can join; null until the server has told it.</summary>
    public List<ActivitiesTimeObj>? OpenTimes { get; set; }

    /// <summary>The server's name of the contest that the player is in; empty for none.</summary>
    public string ID { get; private set; } = "";

    /// <summary>The end of that contest as the server tells it, in milliseconds since 1970.</summary>
    public long EndTime { get; private set; }

    /// <summary>Cups that the server may not have counted yet.</summary>
    public WaitingCups Cups { get; } = new(contest);

    /// <summary>A prize that the server may not have handed over yet.</summary>
    public ContestClaim Claim { get; } = new(record, contest);

    public bool AreKnown => OpenTimes is not null;

    /// <summary>One can join now.</summary>
    public bool IsOpen => OpenNow is not null;

    /// <summary>The player's contest has come to the end of its time.</summary>
    public bool IsOver => Now >= End;

    /// <summary>Until the player's contest ends, or until nobody can join any more.</summary>
    public int SecondsLeft => (int)(Math.Max(0, End - Now) / Second);

    /// <summary>It is time to ask what is on.</summary>
    public bool AreOld
    {
        get
        {
            var mayHaveChanged = isDoubtful || !AreKnown || Claim.IsOpen || SecondsLeft == 0 || Now < clockWhenAsked || ID != "" && Clock.RealNow > askedAt + LongestSilence;
            var hasJustEnded = ID != "" && clockWhenAsked < End && IsOver;
            return mayHaveChanged && !AreAwaited(Info) && (hasJustEnded || Clock.RealNow >= askedAt + pause);
        }
    }

    private static double Now => TimeServices.Instance.GetTimeStampMilliseconds();

    private double End => ID != "" ? TimeServices.Instance.GetTimeStampMillisecondsOf(EndTime) : OpenNow is { } open ? TimeServices.Instance.GetEndTime(open) : 0;

    private ActivitiesTimeObj? OpenNow =>
        OpenTimes?.Find(static time => TimeServices.Instance.GetStartTime(time) <= Now && Now <= TimeServices.Instance.GetEndTime(time));

    /// <summary>The answer to such a call is on its way.</summary>
    public bool AreAwaited(string function) => awaited.Contains(function);

    /// <summary>The server may have changed its mind, so the next question doesn't wait.</summary>
    public void Doubt() => (isDoubtful, askedAt) = (true, double.NegativeInfinity);

    public void Renew(JsonObject message, Action<JsonNode> take)
    {
        isDoubtful = false;
        Ask(Info, message, take, code =>
        {
            (askedAt, clockWhenAsked) = (Clock.RealNow, Now);
            if (code is not null) retries.Reset();
            pause = code is null ? retries.Next() : Pause;
        });
    }

    /// <param name="ended">Told null when there was no answer, or none that still holds.</param>
    public void Ask(string function, JsonObject message, Action<JsonNode> take, Action<FunctionCode?> ended)
    {
        var askedIn = turn;
        awaited.Add(function);
        ServicesManager.Instance!.ReqServerData($"activities/{functions}_{function}", message, (code, data) =>
        {
            var isAnswer = data is not null && askedIn == turn;
            if (isAnswer && code == FunctionCode.Complete && !TryTake(function, data!, take)) code = FunctionCode.Failure;
            awaited.Remove(function);
            // Nobody knows what the server has made of it.
            if (!isAnswer) isDoubtful = true;
            // Something is not as it is thought to be here.
            else if (code == FunctionCode.Failure) Doubt();
            ended(isAnswer ? code : null);
        });
    }

    /// <summary>The player is in this contest, or in none.</summary>
    public void BeginPart(string id, long endTime) => (ID, EndTime) = (id, endTime);

    /// <summary>What was won or asked in it counts no more.</summary>
    public void EndPart()
    {
        ID = "";
        turn++;
        Cups.Clear();
    }

    private bool TryTake(string function, JsonNode answer, Action<JsonNode> take)
    {
        try
        {
            take(answer);
            return true;
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidOperationException or NullReferenceException)
        {
            EngineLog.Error($"{contest}: what {function} answers can't be read: {error.Message}");
            return false;
        }
    }
}
