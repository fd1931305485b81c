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

    private const string JoinFunction = "join", CupFunction = "addcup";

    private readonly Saved<bool> isInvited = new(Record, "AutoShow" + record);

    /// <summary>The contest for which the player has got lives, and its end: whoever leaves a contest and comes back gets no more.</summary>
    private readonly Saved<string> welcomed = new(Record, $"Now{record}ID");

    private readonly ContestNews news = new(functions, Record, record);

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
    public bool IsJoining => news.AreAwaited(JoinFunction);

    /// <summary>The server is being asked what is on.</summary>
    public bool IsAsking => news.AreAwaited(ContestNews.Info);

    /// <summary>Until the player's contest ends, or until nobody can join any more.</summary>
    public int SecondsLeft => news.SecondsLeft;

    /// <summary>The server's name of the contest that the player is in; empty for none.</summary>
    protected string ID => news.ID;

    // What the server calls them differs.
    protected virtual string ListFunction => "getlist";
    protected virtual string ClaimFunction => "getreward";

    /// <summary>The time is not over, but the player's place can't change any more.</summary>
    protected virtual bool IsDecided => false;

    /// <summary>The server tells that the player has claimed this contest.</summary>
    protected virtual bool IsClaimed => false;

    /// <summary>Minutes of lives without limit for whoever joins.</summary>
    public virtual int LivesForJoining => 0;

    /// <summary>The home screen shows the cups that the last level brought.</summary>
    protected virtual bool ShowsCups => true;

    /// <summary>The player would like to join, and couldn't when the invitation was there.</summary>
    protected virtual bool IsWaitedFor => false;

    private bool IsInvitationDue => (!IsInvited || IsWaitedFor) && GetState() == ActivitieState.Open;

    /// <summary>The window to which the contest leads.</summary>
    public abstract string GetWindow(ActivitieState state);

    public ActivitieState GetState()
    {
        if (!news.AreKnown || Progress.SelectLevel.Value < Level) return ActivitieState.Close;
        if (ID == "") return news.IsOpen ? ActivitieState.Open : ActivitieState.Close;
        return IsDecided || news.IsOver ? ActivitieState.Finished : ActivitieState.Continue;
    }

    /// <summary>How long it still lasts, or that it is over.</summary>
    public string GetDateTime() =>
        GetState() == ActivitieState.Finished ? Texts.Get("txt_contest_over") : TimeServices.Instance.GetCurrTimeDHMS(SecondsLeft);

    public bool CheckIsCanSkip() => !IsInvitationDue || !PopUps.Any();

    public virtual void Begin()
    {
        news.Doubt();
        Refresh();
    }

    public virtual void Clear()
    {
        news.OpenTimes = null;
        Forget();
        IsInvited = false;
    }

    public virtual void Won(LevelWin win) => AddCups(1);

    public virtual void Lost() { }

    /// <summary>
    /// Asks the server what is on, but only when that may have changed. Called again and again, it lets the game run over a midnight, a Monday or
    /// the end of a contest.
    /// </summary>
    public void Refresh()
    {
        if (!news.AreOld) return;
        news.Renew(CreateMessage(), Take);

        void Take(JsonNode data)
        {
            TakeInfo(data);
            // A wrong clock has made the game claim a contest that still runs.
            if (GetState() == ActivitieState.Continue) news.Claim.TakeBack();
            else news.Cups.Clear();
        }
    }

    /// <summary>Joins. Another call before the first was answered changes nothing.</summary>
    /// <param name="ended">Told whether the player is in.</param>
    public void Join(Action<bool> ended)
    {
        if (IsJoining) return;
        Ask(JoinFunction, Take, ended);

        void Take(JsonNode data)
        {
            var joined = data["data"]!.ToString();
            if (joined != ID) Forget();
            TakeStandings(data);
            TakePart(joined, data);
        }
    }

    /// <param name="ended">Told whether there are new standings.</param>
    public void GetList(Action<bool> ended) => Ask(ListFunction, TakeList, ended);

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
        news.Claim.Make(ID, prize, from);
        Leave(isDone => ended(isDone || !news.Claim.IsOpen));
    }

    /// <summary>Tells the server that the player is through with the contest.</summary>
    protected virtual void Leave(Action<bool> ended) => Ask(ClaimFunction, _ => EndPart(), ended);

    /// <summary>Books cups for the contest that runs. They wait while the server can't be reached.</summary>
    protected void AddCups(int count)
    {
        var mayRun = news.AreKnown ? GetState() == ActivitieState.Continue : Progress.SelectLevel.Value >= Level;
        if (!mayRun) return;
        news.Cups.Add(count);
        CountCups();
    }

    /// <summary>What every call says.</summary>
    protected virtual JsonObject CreateMessage() => [];

    /// <summary>Reads who stands where; most answers tell it.</summary>
    protected virtual void TakeStandings(JsonNode data) { }

    /// <summary>The player has got what they claimed.</summary>
    protected virtual void Paid() { }

    /// <summary>The player is in no contest any more, or in another one.</summary>
    protected virtual void Forget() => news.EndPart();

    /// <summary>Reads what is on.</summary>
    protected void TakeInfo(JsonNode data)
    {
        var times = data["openTime"].Deserialize(ContestJson.Default.ListActivitiesTimeObj) ?? throw new JsonException("It doesn't say when one can join.");
        var contest = data[idMember]!.ToString();
        if (ID != "" && contest != ID) Forget();
        TakeStandings(data);
        news.OpenTimes = times;
        TakePart(contest, data);
        EndIfClaimed();
    }

    /// <summary>The player is in this contest, or in none.</summary>
    protected virtual void TakePart(string contest, JsonNode data)
    {
        // The server knows of the claim, though its answer was lost.
        if (news.Claim.IsOpen && !news.Claim.IsFor(contest)) Pay(isSeen: IsJoining);
        news.BeginPart(contest, endTime: StaticFuns.StrToLong(data["endTime"]!.ToString()));
        if (GetState() != ActivitieState.Continue) return;
        Welcome();
        CountCups();
    }

    /// <summary>Opens the invitation, once.</summary>
    protected bool Invite() => IsInvitationDue && UIManager.OpenUIWindow(GetWindow(ActivitieState.Open)) is not null;

    // Also when the answer to the join was lost.
    private void Welcome()
    {
        if (LivesForJoining == 0 || welcomed.Value.Split(' ').Any(known => known == ID || known == $"{news.EndTime}")) return;
        welcomed.Value = $"{ID} {news.EndTime}";
        var lives = new RewardCellData(RewardType.Life, LivesForJoining, isTime: true);
        RewardDataManager.Instance.SaveGetRewardData(lives, isRefresh: false);
        UserService.Instance!.Gifts.Add(lives);
    }

    private void TakeList(JsonNode data)
    {
        TakeStandings(data);
        EndIfClaimed();
    }

    private void EndIfClaimed()
    {
        if (ID != "" && IsClaimed) EndPart();
    }

    private void EndPart()
    {
        Pay(isSeen: true);
        Forget();
    }

    private void Pay(bool isSeen)
    {
        news.Claim.Pay(isSeen);
        Paid();
    }

    private void CountCups()
    {
        if (news.AreAwaited(CupFunction) || !news.AreKnown || news.Cups.First is not var (name, count)) return;
        var message = CreateMessage();
        (message["AddCount"], message["CupID"]) = (count, name);
        news.Ask(CupFunction, message, Take, code =>
        {
            // The next refresh tries again.
            if (code is null) return;
            if (news.Cups.First?.Name == name) news.Cups.RemoveFirst();
            CountCups();
        });

        void Take(JsonNode data)
        {
            TakeStandings(data);
            // Who is at home already would wait for them in vain.
            if (count > 0 && ShowsCups && WinCounts.IsWinBack) WinCounts.Set(GetType().Name, count);
        }
    }

    private void Ask(string function, Action<JsonNode> take, Action<bool> ended) =>
        news.Ask(function, CreateMessage(), take, code => ended(code == FunctionCode.Complete));
}
