using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// A dozen players and their won levels of a week. It lives among the rankings: whoever looks there takes part, and whoever takes the prize is in
/// the next one.
/// </summary>
public sealed class ActivitiesWeekly() : Contest("weekly", "weeklyID", "Weekly"), IContestRanking
{
    // What the server said last is shown at once when the game starts.
    private readonly Saved<string> openTimes = new(Record, "LocalWeeklyTimes"), contest = new(Record, "LocalWeeklyID"), endTime = new(Record, "LocalWeeklyEndTime");
    private readonly Saved<string> list = new("Cache", "LocalWeeklyList");

    static ActivitiesWeekly() => Statics.OnReset(static () => Instance = new());

    public static ActivitiesWeekly Instance { get; private set; } = new();

    /// <summary>Best first.</summary>
    public List<WeeklyUserInfo> Users { get; private set; } = [];

    public LastCups LastCups { get; } = new(Record, "WeeklyLastCount");

    /// <summary>The contest is over, and the standings are those of its end.</summary>
    public bool HasResult { get; private set; }

    /// <summary>The player can take the prize, if there is one, and go on to the next contest.</summary>
    public bool IsClaimDue => HasResult && GetState() == ActivitieState.Finished;

    /// <summary>The player's place, 1 for the best; 0 while it isn't known.</summary>
    public int Place => Users.FindIndex(static user => user.IsMine) + 1;

    public override int Level => 60;
    public string Page => "Scenes/Home/Ranks/Weekly";
    public bool IsOpen => GetState() != ActivitieState.Close;

    /// <summary>What a place brings; null for nothing.</summary>
    public static ContestPrizeRow? FindPrize(int place) => ContestPrizeRow.Find($"Weekly_{place}");

    public override string GetWindow(ActivitieState state) => nameof(WeeklyInfoWindow);

    /// <summary>What the player has won, as a reward string; empty for nothing.</summary>
    public string GetPrize() => FindPrize(Place)?.Reward.Content ?? "";

    public override void Begin()
    {
        if (Progress.SelectLevel.Value < Level) return;
        // A record that has come back from the server is without the list.
        if (contest.Value != "" && list.Value != "" && ID == "") Remember();
        base.Begin();
    }

    // The contest is the server's, whatever record the player goes on with.
    public override void Clear() { }

    /// <summary>Does at home what the others' buttons do for them: cups and a claim that are without an answer don't wait for a look at the rankings.</summary>
    public void KeepUp()
    {
        if (Progress.SelectLevel.Value >= Level) Refresh();
    }

    // Whoever joins the next one has taken the prize.
    protected override void Leave(Action<bool> ended)
    {
        if (IsJoining) ended(false);
        else Join(ended);
    }

    protected override void TakeStandings(JsonNode data)
    {
        if (data["openTime"] is { } times) openTimes.Value = times.ToJsonString();
        // Whoever looks at the list is not disturbed by the same one.
        if (data["user"] is not JsonArray users || users.ToJsonString() is var text && text == list.Value && Users.Count > 0) return;
        Users = users.Deserialize(ContestJson.Default.ListWeeklyUserInfo)!;
        if (users.Count > 0) list.Value = text;
    }

    protected override void TakePart(string contest, JsonNode data)
    {
        base.TakePart(contest, data);
        (this.contest.Value, endTime.Value) = (contest, $"{data["endTime"]}");
        HasResult = GetState() == ActivitieState.Finished;
    }

    protected override void Forget()
    {
        base.Forget();
        LastCups.Clear();
    }

    private void Remember()
    {
        try
        {
            TakeInfo(new JsonObject
            {
                ["openTime"] = JsonNode.Parse(openTimes.Value), ["weeklyID"] = contest.Value, ["endTime"] = endTime.Value, ["user"] = JsonNode.Parse(list.Value),
            });
        }
        catch (JsonException error)
        {
            EngineLog.Error($"The contest of the week can't be remembered: {error.Message}");
        }
        // Others may have won more since.
        HasResult = false;
    }
}
