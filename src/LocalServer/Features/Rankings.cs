using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>Who has got furthest, in the world and in a region.</summary>
internal sealed class Rankings(Profiles profiles) : IFeature
{
    public void AddTo(Dictionary<string, Function> functions) => functions["rankings/get_main"] = GetMain;

    private JsonNode GetMain(Call call)
    {
        var region = call.Message.Text("Region") ?? throw new RefusalException(Refusal.WrongMember);
        return new JsonObject
        {
            ["worldPlayers"] = Rank(Neighbour.OfWorld(call.Now)),
            ["regionPlayers"] = Rank(Neighbour.OfRegion(region, call.Now)),
            ["worldTeams"] = new JsonArray(),
            ["regionTeams"] = new JsonArray(),
        };
    }

    // Those who play on this server are in both lists: they are the ones who want to find themselves.
    private JsonArray Rank(IEnumerable<JsonObject> others) =>
        [.. others.Concat(profiles.All()).OrderByDescending(static row => row.Number("Level")).ThenByDescending(static row => row.Number("Stagelevel"))];
}
