using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>One function of the server. It returns the data of the answer, or throws a <see cref="RefusalException"/>.</summary>
internal delegate JsonNode Function(Call call);

/// <summary>What a player asks for.</summary>
/// <param name="ChatAddress">Where the player's game can listen to the team's chat.</param>
internal sealed record Call(string Player, JsonObject Message, DateTimeOffset Now, string ChatAddress = "");
