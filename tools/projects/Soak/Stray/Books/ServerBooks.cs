using System.Text.Json.Nodes;
using Server = LocalServer;

namespace Soak;

/// <summary>What the server keeps of the player, read from its shelves: a question over the wire would change it.</summary>
internal sealed class ServerBooks(Server.Store store)
{
    private readonly Server.Shelf<Server.Entry> entries = new(store, "contests", Server.KeptJson.Default.Entry);
    private readonly Server.Shelf<List<Server.GivenLife>> lives = new(store, "lives", Server.KeptJson.Default.ListGivenLife);
    private readonly Server.Shelf<JsonObject> records = new(store, "records", Server.KeptJson.Default.JsonObject);
    private readonly Server.TeamRegister register = new(store);

    /// <summary>The rules of each contest, with the game's side of it, which is another one after each start.</summary>
    public IEnumerable<(Server.Contest Rules, Func<Contest> InGame)> Contests =>
    [
        (new Server.GoldCup(), static () => ActivitiesGoldCup.Instance),
        (new Server.BoatRace(), static () => ActivitiesBoatRace.Instance),
        (new Server.AirshipRace(), static () => ActivitiesAirshipRace.Instance),
        (Battle, static () => ActivitiesTeamBattle.Instance),
        (new Server.WeeklyContest(), static () => ActivitiesWeekly.Instance),
    ];

    public int Level => (int?)records[Player]?["Level"] ?? 0;

    /// <summary>Empty for none.</summary>
    public string Team => register.Of(Player).Team ?? "";

    /// <summary>The keys of those that wait for the player.</summary>
    public string[] Lives => [.. lives[Player]?.Select(static life => life.Key) ?? []];

    public bool IsInBattle => EntryIn(Battle) is { IsClaimed: false } entry && Battle.IsIn(entry);

    private static string Player => Computer.Account.UserId;

    private Server.TeamBattle Battle => field ??= new(register, new Server.Teams(register, new Server.Profiles(store, register)), static (_, _) => null);

    public Server.Entry? EntryIn(Server.Contest contest) => entries[$"{contest.Name} {Player}"];
}
