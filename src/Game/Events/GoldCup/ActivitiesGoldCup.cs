using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>Forty players collect cups for some days. The first ten get coins, and who has enough cups gets a chest whatever their place.</summary>
public sealed class ActivitiesGoldCup() : Contest("goldencup", "goldCupID", "GoldCup")
{
    private const int TopPlaces = 3;

    /// <summary>How often the player was among the first three.</summary>
    public static readonly Saved<int> WheatCupTop3 = new("UserData", "WheatCupTop3") { Wire = "WheatCupTop3" };

    /// <summary>The claimed cup was such a one, but isn't paid yet.</summary>
    private readonly Saved<bool> isTop = new(Record, "GoldCupTop3");

    static ActivitiesGoldCup() => Statics.OnReset(static () => Instance = new());

    public static ActivitiesGoldCup Instance { get; private set; } = new();

    public override int Level => 25;
    public override string Button => "Scenes/Home/Events/GoldCup";
    public override IEnumerable<(int Rank, Func<bool> Show)> PopUps => [(90, Invite)];

    /// <summary>For whoever has enough cups.</summary>
    public static List<GoldCupAwardRow> Chests => [.. GoldCupAwardRow.Rows.Where(static row => row.Type == 0)];

    /// <summary>Best first.</summary>
    public List<ContestUser> Users { get; private set; } = [];

    /// <summary>From 0 on; -1 while the standings aren't known.</summary>
    public int MyIndex => Users.FindIndex(static user => user.IsMine);

    public int MyCups => Users.Find(static user => user.IsMine)?.CupNum ?? 0;

    public LastCups LastCups { get; } = new(Record, "GoldCupLastCount");

    protected override string ListFunction => "getList";
    protected override string ClaimFunction => "getReward";
    public override int LivesForJoining => 60;

    /// <summary>What a place brings, if anything.</summary>
    /// <param name="index">0 for the first.</param>
    public static RewardCellData? GetReward(int index) =>
        GoldCupAwardRow.Rows.Where(static row => row.Type != 0).ElementAtOrDefault(index)?.Reward.RewardList[0];

    public override string GetWindow(ActivitieState state) => state switch
    {
        ActivitieState.Open => nameof(GoldCupJoinWindow),
        ActivitieState.Finished => nameof(GoldCupResultWindow),
        _ => nameof(GoldCupListWindow),
    };

    /// <summary>All that the player has won, as a reward string. It comes in the finest chest that was reached.</summary>
    public string GetPrize()
    {
        var chests = Chests.Where(chest => chest.Count <= MyCups).OrderByDescending(static chest => chest.Count).Select(static chest => chest.Reward.Content);
        return string.Join('|', GetReward(MyIndex) is { } reward ? chests.Append(reward.Content) : chests);
    }

    public override void Won(LevelWin win) => AddCups(win.Points);

    protected override void Leave(Action<bool> ended)
    {
        isTop.Value = MyIndex is >= 0 and < TopPlaces;
        base.Leave(ended);
    }

    protected override void Paid()
    {
        if (isTop.Value) WheatCupTop3.Value++;
        isTop.Value = false;
    }

    protected override void TakeStandings(JsonNode data)
    {
        // Who joins gets the name of the cup there.
        if (data["data"] is not JsonArray rows) return;
        Users = [.. rows.Deserialize(ContestJson.Default.ListContestUser)!.OrderByDescending(static user => user.CupNum)];
    }

    protected override void Forget()
    {
        base.Forget();
        Users = [];
        LastCups.Clear();
    }
}
