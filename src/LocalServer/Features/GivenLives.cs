using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>Lives that team mates gave and that the player has not taken yet.</summary>
internal sealed class GivenLives(Store store) : IFeature
{
    private readonly Shelf<List<GivenLife>> lives = new(store, "lives", KeptJson.Default.ListGivenLife);

    /// <summary>A player asks which lives there are.</summary>
    public event Action<string, DateTimeOffset>? Asked;

    public void AddTo(Dictionary<string, Function> functions)
    {
        functions["users/getAllHelpList"] = GetAll;
        functions["users/delHelpCell"] = Take;
    }

    /// <param name="giver">The name that the player reads.</param>
    public void Give(string player, string giver) => lives[player] = [.. Of(player), new GivenLife($"{Guid.NewGuid():N}", giver)];

    private List<GivenLife> Of(string player) => lives[player] ?? [];

    private JsonNode GetAll(Call call)
    {
        Asked?.Invoke(call.Player, call.Now);
        return new JsonArray([.. Of(call.Player).Select(static life => new JsonObject { ["key"] = life.Key, ["userName"] = life.Giver })]);
    }

    /// <summary>Takes all that were asked for or none, so that no life counts twice.</summary>
    private JsonNode Take(Call call)
    {
        var keys = call.Message.Text("MessageID") ?? throw new RefusalException(Refusal.WrongMember);
        var left = Of(call.Player);
        foreach (var key in keys.Split('|', StringSplitOptions.RemoveEmptyEntries))
            if (left.RemoveAll(life => life.Key == key) == 0) throw new RefusalException(Refusal.NothingToTake);
        lives[call.Player] = left.Count > 0 ? left : null;
        return new JsonObject();
    }
}
