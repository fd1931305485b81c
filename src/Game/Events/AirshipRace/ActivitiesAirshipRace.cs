using System.Globalization;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// Airships climb with every won level and sink with every lost one. Only the first to arrive gets a chest, and goes on to the next stage, where
/// fewer ships race for a finer one.
/// </summary>
public sealed class ActivitiesAirshipRace() : Race("airship", "airshipRaceID", "AirshipRace")
{
    public const int LastStage = 3;

    private int winTimes = 2;
    private bool isWin;

    static ActivitiesAirshipRace() => Statics.OnReset(static () => Instance = new());

    public static ActivitiesAirshipRace Instance { get; private set; } = new();

    public override int Level => 51;
    public override int Goal => winTimes;
    public override string Button => "Scenes/Home/Events/AirshipRace";
    public override string StartList => "UI/GameStartWindow/AirshipRace";
    public override IEnumerable<(int Rank, Func<bool> Show)> PopUps => [(88, Invite)];

    /// <summary>1 to <see cref="LastStage"/>.</summary>
    public int Stage { get; private set; } = 1;

    public string Title => GetTitleByLevel("txt_AirshipRace_Title");

    /// <summary>A name of the race, followed by the player's stage.</summary>
    public string GetTitleByLevel(string key) => $"{Texts.Get(key)} {new string('I', Stage)}";

    public static int GetShips(int stage) => 6 - stage;

    /// <summary>The player's ship has left the ground, so that a lost level lets it sink.</summary>
    public static bool IsAloft() => Instance.GetState() == ActivitieState.Continue && Instance.Mine is { CupNum: > 0 };

    public override string GetWindow(ActivitieState state) => state == ActivitieState.Open ? nameof(AirshipRaceStartWindow) : nameof(AirshipRaceListWindow);

    // Who is ahead when the time is over hasn't arrived.
    public override string GetPrize() => isWin && Mine is { } mine && mine.CupNum >= Goal ? base.GetPrize() : "";

    public override RewardObjs GetPrize(int place) => ContestPrizeRow.Get($"Airship_{Stage}").Reward;

    public override void Lost() => AddCups(-1);

    protected override int GetWinRank(RaceUser user) => user.Rank == 1 ? 1 : 0;

    protected override void TakeStandings(JsonNode data)
    {
        // Not every answer tells all of it.
        if (data["winTimes"] is { } goal) winTimes = Math.Max(2, ReadNumber(goal));
        if (data["level"] is { } stage) Stage = Math.Clamp(ReadNumber(stage), 1, LastStage);
        if (data["isWin"] is { } won) isWin = bool.Parse(won.ToString());
        base.TakeStandings(data);
    }

    protected override void Forget()
    {
        if (GetPrize() != "") Stage = Math.Min(Stage + 1, LastStage);
        isWin = false;
        base.Forget();
    }

    private static int ReadNumber(JsonNode node) => int.Parse(node.ToString(), CultureInfo.InvariantCulture);
}
