using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>Who has got furthest, in the world and in a region.</summary>
internal sealed class Rankings(Profiles profiles) : IFeature
{
    // About a hundred stand in each list. They are as far as people are, not the best of all, so that a player has somebody to overtake.
    private const int OfTeamInRegion = 7;
    private const int OfTeamInWorld = 3;

    public void AddTo(Dictionary<string, Function> functions) => functions["rankings/get_main"] = GetMain;

    private JsonNode GetMain(Call call)
    {
        var region = Region.Of(call.Message.Text("Region") ?? throw new RefusalException(Refusal.WrongMember));
        var (near, around) = (Company.TeamsIn(region).ToList(), Company.TeamsAround(region).ToList());
        return new JsonObject
        {
            ["worldPlayers"] = Rank(around, OfTeamInWorld, call.Now),
            ["regionPlayers"] = Rank(near, OfTeamInRegion, call.Now),
            ["worldTeams"] = Rank(around, call.Now),
            ["regionTeams"] = Rank(near, call.Now),
        };
    }

    // Those who play on this server are in both lists: they are the ones who want to find themselves.
    private JsonArray Rank(List<Team> teams, int ofEach, DateTimeOffset now) =>
    [
        .. teams.SelectMany(team => team.MembersAt(now).Take(ofEach)).Select(person => person.Describe(now)).Concat(profiles.All())
            .OrderByDescending(static row => row.Number("Level")).ThenByDescending(static row => row.Number("Stagelevel")),
    ];

    private static JsonArray Rank(List<Team> teams, DateTimeOffset now) =>
        [.. teams.Select(team => team.Describe(now)).OrderByDescending(static row => row.Number("Score"))];
}
