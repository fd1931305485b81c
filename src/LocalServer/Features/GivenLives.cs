using System.Globalization;
using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>Lives that team mates gave and that the player has not taken yet.</summary>
internal sealed class GivenLives(Store store) : IFeature
{
    public void AddTo(Dictionary<string, Function> functions)
    {
        functions["users/getAllHelpList"] = GetAll;
        functions["users/delHelpCell"] = Take;
    }

    private JsonNode GetAll(Call call) => new JsonArray(
        [.. store.GetLives(call.Player).Select(static life => new JsonObject { ["key"] = $"{life.Id}", ["userName"] = life.Giver })]);

    /// <summary>Takes all that were asked for or none, so that no life counts twice.</summary>
    private JsonNode Take(Call call)
    {
        var keys = call.Message.Text("MessageID") ?? throw new RefusalException(Refusal.WrongMember);
        foreach (var key in keys.Split('|', StringSplitOptions.RemoveEmptyEntries))
            if (!long.TryParse(key, NumberStyles.None, CultureInfo.InvariantCulture, out var id) || !store.TryTakeLife(call.Player, id))
                throw new RefusalException(Refusal.NothingToTake);
        return new JsonObject();
    }
}
