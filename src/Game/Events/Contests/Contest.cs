using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// A contest with other players, which the game's server runs. One joins while it is open, every won level brings cups, and when it is over the
/// player claims a prize. All of that is here; a contest adds its rows, prizes and windows.
/// </summary>
/// <param name="functions">Begins the names of its functions on the server.</param>
/// <param name="idMember">The member with which the server tells the contest that the player is in.</param>
/// <param name="record">Names its saved values.</param>
public abstract class Contest(string functions, string idMember, string record) : ITimedEvent
{
    protected const string Record = ITimedEvent.Record;

    private const int Second = 1000;

    private readonly Saved<bool> isInvited = new(Record, "AutoShow" + record);

    private readonly ContestClaim claim = new(Record, record);

    /// <summary>The contest for which the player has got lives, and its end: whoever leaves a contest and comes back gets no more.</summary>
    private readonly Saved<string> welcomed = new(Record, $"Now{record}ID");

    private readonly WaitingCups uncounted = new(record);

    private List<ActivitiesTimeObj>? openTimes;
    private long endTime;
    private double askedAt = double.NegativeInfinity;

    /// <summary>What the clock showed at the last answer. Since then it may have been set back, or have come to the end.</summary>
    private double clockWhenAsked;

    private bool isCounting, isStale;

    /// <summary>Grows whenever the player leaves a contest or joins one. Answers to what was asked before that tell of the past.</summary>
    private int turn;

    /// <summary>From this level on the player can take part.</summary>
    public abstract int Level { get; }

    public virtual string? Button => null;
    public virtual string? StartList => null;

    /// <summary>The invitation opens by itself once, in its turn among all that does.</summary>
    public virtual IEnumerable<(int Rank, Func<bool> Show)> PopUps => [];

    /// <summary>The player has seen the invitation.</summary>
    public bool IsInvited
    {
        get => isInvited.Value;
        set => isInvited.Value = value;
    }

    /// <summary>A join is on its way.</summary>
    public bool IsJoining { get; private set; }

    /// <summary>The server is being asked what is on.</summary>
    public bool IsAsking { get; private set; }

    /// <summary>Until the player's contest ends, or until nobody can join any more.</summary>
    public int SecondsLeft => (int)(Math.Max(0, EndOfNow - Now) / Second);

    /// <summary>The server's name of the contest that the player is in; empty for none.</summary>
    protected string ID { get; private set; } = "";

    // What the server calls them differs.
    protected virtual string ListFunction => "getlist";
    protected virtual string ClaimFunction => "getreward";

    /// <summary>Seconds between two questions whether there is something new.</summary>
    protected virtual double AskAgain => 60;

    /// <summary>The time is not over, but the player's place can't change any more.</summary>
    protected virtual bool IsDecided => false;

    /// <summary>The server tells that the player has claimed this contest.</summary>
    protected virtual bool IsClaimed => false;

    /// <summary>Minutes of lives without limit for whoever joins.</summary>
    public virtual int LivesForJoining => 0;

    /// <summary>The home screen shows the cups that the last level brought.</summary>
    protected virtual bool ShowsCups => true;

    private bool IsInvitationDue => !IsInvited && GetState() == ActivitieState.Open;

    private static double Now => TimeServices.Instance.GetTimeStampMilliseconds();

    private double EndOfNow => ID != "" ? TimeServices.Instance.GetTimeStampMillisecondsOf(endTime) : OpenNow is { } open ? TimeServices.Instance.GetEndTime(open) : 0;

    private ActivitiesTimeObj? OpenNow =>
        openTimes?.Find(static time => TimeServices.Instance.GetStartTime(time) <= Now && Now <= TimeServices.Instance.GetEndTime(time));

    /// <summary>The window to which the contest leads.</summary>
    public abstract string GetWindow(ActivitieState state);

    public ActivitieState GetState()
    {
        if (openTimes is null || Progress.SelectLevel.Value < Level) return ActivitieState.Close;
        if (ID == "") return OpenNow is null ? ActivitieState.Close : ActivitieState.Open;
        return IsDecided || Now >= EndOfNow ? ActivitieState.Finished : ActivitieState.Continue;
    }

    /// <summary>How long it still lasts, or that it is over.</summary>
    public string GetDateTime() =>
        GetState() == ActivitieState.Finished ? Texts.Get("txt_finished") : TimeServices.Instance.GetCurrTimeDHMS(SecondsLeft);

    public bool CheckIsCanSkip() => !IsInvitationDue || !PopUps.Any();

    public virtual void Begin()
    {
        isStale = true;
        askedAt = double.NegativeInfinity;
        Refresh();
    }

    public virtual void Clear() => openTimes = null;

    public virtual void Won(LevelWin win) => AddCups(1);

    public virtual void Lost() { }

    /// <summary>
    /// Asks the server what is on, but only when that may have changed. Called again and again, it lets the game run over a midnight, a Monday or
    /// the end of a contest.
    /// </summary>
    public void Refresh()
    {
        var isDue = isStale || openTimes is null || claim.IsOpen || SecondsLeft == 0 || Now < clockWhenAsked;
        var hasJustEnded = ID != "" && clockWhenAsked < EndOfNow && EndOfNow <= Now;
        if (!isDue || IsAsking || Clock.RealNow < askedAt + AskAgain && !hasJustEnded) return;
        IsAsking = true;
        isStale = false;
        Ask("getinfo", CreateMessage(), Take, _ => (IsAsking, askedAt, clockWhenAsked) = (false, Clock.RealNow, Now));

        void Take(JsonNode data)
        {
            TakeInfo(data);
            // A wrong clock has made the game claim a contest that still runs.
            if (GetState() == ActivitieState.Continue) claim.TakeBack();
            else uncounted.Clear();
        }
    }

    /// <summary>Joins. Another call before the first was answered changes nothing.</summary>
    /// <param name="ended">Told whether the player is in.</param>
    public void Join(Action<bool> ended)
    {
        if (IsJoining) return;
        IsJoining = true;
        Ask("join", CreateMessage(), Take, code =>
        {
            IsJoining = false;
            ended(code == FunctionCode.Complete);
        });

        void Take(JsonNode data)
        {
            var joined = data["data"]!.ToString();
            if (joined != ID) Forget();
            TakeStandings(data);
            TakePart(joined, data);
        }
    }

    /// <param name="ended">Told whether there are new standings.</param>
    public void GetList(Action<bool> ended) => Ask(ListFunction, CreateMessage(), TakeStandings, code => ended(code == FunctionCode.Complete));

    /// <summary>Ends the contest for the player, who gets the prize as soon as the server has taken note. What was paid meanwhile brings nothing more.</summary>
    /// <param name="prize">A reward string; empty for none.</param>
    /// <param name="from">Where the prize stands on the screen.</param>
    public void Claim(string prize, Vector2 from, Action<bool> ended)
    {
        if (GetState() != ActivitieState.Finished)
        {
            ended(true);
            return;
        }
        claim.Make(ID, prize, from);
        Leave(isDone => ended(isDone || !claim.IsOpen));
    }

    /// <summary>Tells the server that the player is through with the contest.</summary>
    protected virtual void Leave(Action<bool> ended) => Ask(ClaimFunction, CreateMessage(), _ => EndPart(), code => ended(code == FunctionCode.Complete));

    /// <summary>Books cups for the contest that runs. They wait while the server can't be reached.</summary>
    protected void AddCups(int count)
    {
        var mayRun = openTimes is null ? Progress.SelectLevel.Value >= Level : GetState() == ActivitieState.Continue;
        if (!mayRun) return;
        uncounted.Add(count);
        CountCups();
    }

    /// <summary>What every call says.</summary>
    protected virtual JsonObject CreateMessage() => [];

    /// <summary>Reads who stands where; most answers tell it.</summary>
    protected virtual void TakeStandings(JsonNode data) { }

    /// <summary>The player has got what they claimed.</summary>
    protected virtual void Paid() { }

    /// <summary>The player is in no contest any more, or in another one.</summary>
    protected virtual void Forget()
    {
        ID = "";
        turn++;
        uncounted.Clear();
    }

    /// <summary>Reads what is on.</summary>
    protected void TakeInfo(JsonNode data)
    {
        var times = data["openTime"].Deserialize(ContestJson.Default.ListActivitiesTimeObj) ?? throw new JsonException("It doesn't say when one can join.");
        var contest = data[idMember]!.ToString();
        if (ID != "" && contest != ID) Forget();
        TakeStandings(data);
        openTimes = times;
        TakePart(contest, data);
    }

    /// <summary>The player is in this contest, or in none.</summary>
    protected virtual void TakePart(string contest, JsonNode data)
    {
        // The server knows of the claim, though its answer was lost.
        if (claim.IsOpen && !claim.IsFor(contest)) Pay(isSeen: IsJoining);
        (ID, endTime) = (contest, StaticFuns.StrToLong(data["endTime"]!.ToString()));
        if (GetState() != ActivitieState.Continue) return;
        Welcome();
        CountCups();
    }

    /// <summary>Opens the invitation, once.</summary>
    protected bool Invite() => IsInvitationDue && UIManager.OpenUIWindow(GetWindow(ActivitieState.Open)) is not null;

    // Also when the answer to the join was lost.
    private void Welcome()
    {
        if (LivesForJoining == 0 || welcomed.Value.Split(' ').Any(known => known == ID || known == $"{endTime}")) return;
        welcomed.Value = $"{ID} {endTime}";
        var lives = new RewardCellData(RewardType.Life, LivesForJoining, isTime: true);
        RewardDataManager.Instance.SaveGetRewardData(lives, isRefresh: false);
        UserService.Instance!.Gifts.Add(lives);
    }

    private void EndPart()
    {
        Pay(isSeen: true);
        Forget();
    }

    private void Pay(bool isSeen)
    {
        claim.Pay(isSeen);
        Paid();
    }

    private void CountCups()
    {
        if (isCounting || openTimes is null || uncounted.First is not var (name, count)) return;
        isCounting = true;
        var message = CreateMessage();
        (message["AddCount"], message["CupID"]) = (count, name);
        Ask("addcup", message, Take, code =>
        {
            isCounting = false;
            // The next refresh tries again.
            if (code is null) return;
            if (uncounted.First?.Name == name) uncounted.RemoveFirst();
            CountCups();
        });

        void Take(JsonNode data)
        {
            TakeStandings(data);
            // Who is at home already would wait for them in vain.
            if (count > 0 && ShowsCups && WinCounts.IsWinBack) WinCounts.Set(GetType().Name, count);
        }
    }

    /// <param name="ended">Told null when there was no answer, or none that still holds.</param>
    private void Ask(string function, JsonObject message, Action<JsonNode> take, Action<FunctionCode?> ended)
    {
        var askedIn = turn;
        ServicesManager.Instance!.ReqServerData($"activities/{functions}_{function}", message, (code, data) =>
        {
            if (data is null || askedIn != turn)
            {
                // Nobody knows what the server has made of it.
                isStale = true;
                ended(null);
                return;
            }
            if (code == FunctionCode.Complete && !TryTake(function, data, take)) code = FunctionCode.Failure;
            // Something is not as it is thought to be here.
            if (code == FunctionCode.Failure) (isStale, askedAt) = (true, double.NegativeInfinity);
            ended(code);
        });
    }

    private bool TryTake(string function, JsonNode data, Action<JsonNode> take)
    {
        try
        {
            take(data);
            if (ID != "" && IsClaimed) EndPart();
            return true;
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidOperationException or NullReferenceException)
        {
            EngineLog.Error($"{GetType().Name}: what {function} answers can't be read: {error.Message}");
            return false;
        }
    }
}
