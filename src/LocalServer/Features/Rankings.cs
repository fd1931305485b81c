using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>Who has got furthest, in the world and in a region.</summary>
internal sealed class Rankings(Profiles profiles, Teams teams) : IFeature
{
    // So many of each team are ranked. They are as far as people are, not the best of all, so that a player has somebody to overtake.
    private const int OfTeamNearby = 7;
    private const int OfTeamElsewhere = 3;

    private const int MostFriends = 100;

    public void AddTo(Dictionary<string, Function> functions)
    {
        functions["rankings/get_main"] = GetMain;
        functions["rankings/get_friends"] = GetFriends;
    }

    /// <summary>How far some people are whom the player names.</summary>
    private JsonNode GetFriends(Call call)
    {
        if (call.Message["friends"] is not JsonArray { Count: <= MostFriends } names) throw new RefusalException(Refusal.WrongMember);
        return new JsonObject
        {
            ["data"] = new JsonArray([.. names.OfType<JsonValue>().Select(name => name.TryGetValue<string>(out var text) ? profiles.Find(text, call.Now) : null).Where(static person => person is not null)]),
        };
    }

    private JsonNode GetMain(Call call)
    {
        var region = Region.Of(call.Message.Text("Region") ?? throw new RefusalException(Refusal.WrongMember));
        var people = Company.TeamsAround(region).SelectMany(team => team.MembersAt(call.Now).Take(team.Region == region ? OfTeamNearby : OfTeamElsewhere)).ToList();
        // Whoever speaks another language than the region is in a team from elsewhere.
        var own = profiles.Show(call.Player, call.Now).Text("TeamID")!;
        var all = teams.Around(region).Union([own]).Select(team => teams.Describe(team, call.Now)).OfType<JsonObject>()
            .OrderByDescending(static team => team.Number("Score")).ToList();
        var near = all.Where(team => team.Text("TeamID") == own || Region.Of(team.Text("Region")!) == region);
        return new JsonObject
        {
            ["worldPlayers"] = Rank(people, call.Now),
            ["regionPlayers"] = Rank(people.Where(person => person.Team.Region == region), call.Now),
            ["worldTeams"] = new JsonArray([.. all]),
            ["regionTeams"] = new JsonArray([.. near.Select(static team => team.DeepClone())]),
        };
    }

    // Those who play on this server are in both lists: they are the ones who want to find themselves.
    private JsonArray Rank(IEnumerable<Person> people, DateTimeOffset now) =>
    [
        .. people.Select(person => profiles.Find(person.Id, now)!).Concat(profiles.All(now))
            .OrderByDescending(static row => row.Number("Level")).ThenByDescending(static row => row.Number("Stagelevel")),
    ];
}
