using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// Teams play for the most cups over a weekend. Everybody in a good team is paid by its place, and the best in the team get more.
/// </summary>
public sealed class ActivitiesTeamBattle() : Contest("teambattle", "teamBattleID", "BattleTeam")
{
    /// <summary>Smaller teams can't take part.</summary>
    public const int FewestMembers = 10;

    private readonly Saved<bool> seeksTeam = new(Record, "BattleTeamSought");

    static ActivitiesTeamBattle() => Statics.OnReset(static () => Instance = new());

    public static ActivitiesTeamBattle Instance { get; private set; } = new();

    /// <summary>Best first.</summary>
    public List<TeamBattleInfo> Teams { get; private set; } = [];

    /// <summary>The members of the player's team, best first.</summary>
    public List<ContestUser> Mates { get; private set; } = [];

    public LastCups LastCups { get; } = new(Record, "TeamBattleLastCount");
    public LastCups LastMateCups { get; } = new(Record, "TeamBattleLastMates");

    /// <summary>The player has gone to find a team for the battle. A new invitation waits for it.</summary>
    public bool SeeksTeam
    {
        get => seeksTeam.Value;
        set => seeksTeam.Value = value;
    }

    public override int Level => 23;
    public override string Button => "Scenes/Home/Events/TeamBattle";
    public override IEnumerable<(int Rank, Func<bool> Show)> PopUps => [(80, Invite)];

    /// <summary>1 for the best; 0 while it isn't known.</summary>
    public int TeamPlace => Teams.FindIndex(static team => team.IsMine) + 1;
    public int OwnPlace => Mates.FindIndex(static mate => mate.IsMine) + 1;

    /// <summary>What a team's place brings each of its members.</summary>
    public static ContestPrizeRow? FindTeamPrize(int place) => ContestPrizeRow.Find($"TeamBattle_{place}");

    /// <summary>What a place in the team brings.</summary>
    public static ContestPrizeRow? FindMatePrize(int place) => ContestPrizeRow.Find($"TeamBattleMate_{place}");

    public override string GetWindow(ActivitieState state) => state switch
    {
        ActivitieState.Open => nameof(TeamBattleInfoWindow),
        ActivitieState.Finished => nameof(TeamBattleResultWindow),
        _ => nameof(TeamBattleListWindow),
    };

    /// <summary>What the player has won, as a reward string; empty for nothing.</summary>
    public string GetPrize() => string.Join('|', new[] { FindTeamPrize(TeamPlace), FindMatePrize(OwnPlace) }.OfType<ContestPrizeRow>().Select(static row => row.Reward.Content));

    public override void Won(LevelWin win) => AddCups(win.Points);

    /// <summary>The player has left the team, and its battle with it.</summary>
    public void LeaveTeam()
    {
        Forget();
        Begin();
    }

    public override void Clear()
    {
        base.Clear();
        SeeksTeam = false;
    }

    public override int LivesForJoining => 30;

    protected override bool IsWaitedFor => SeeksTeam && TeamService.Instance.GetSelfTeamInfo() is { Capacity: >= FewestMembers };

    protected override JsonObject CreateMessage() => new() { ["TeamID"] = TeamService.Instance.GetSelfTeamInfo()?.TeamID, ["BattleID"] = ID };

    protected override void TakeStandings(JsonNode data)
    {
        // Where somebody joins, this is the name of the battle.
        if (data["data"] is not JsonArray teams) return;
        Teams = [.. teams.Deserialize(ContestJson.Default.ListTeamBattleInfo)!.OrderByDescending(static team => team.TotalCupNum)];
        Mates = [.. (Teams.Find(static team => team.IsMine)?.Users ?? []).OrderByDescending(static mate => mate.CupNum)];
    }

    protected override void Forget()
    {
        base.Forget();
        (Teams, Mates) = ([], []);
        LastCups.Clear();
        LastMateCups.Clear();
    }
}
