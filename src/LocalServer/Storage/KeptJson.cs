using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>Reads and writes what lies on the shelves, by code that the compiler makes: the first answer doesn't wait for it.</summary>
[JsonSerializable(typeof(JsonObject))]
[JsonSerializable(typeof(Dictionary<string, long>))]
[JsonSerializable(typeof(List<GivenLife>))]
[JsonSerializable(typeof(Entry))]
[JsonSerializable(typeof(Pace))]
[JsonSerializable(typeof(PlayersTeam))]
[JsonSerializable(typeof(Membership))]
[JsonSerializable(typeof(ChatMessage))]
[JsonSerializable(typeof(ChatLog))]
internal sealed partial class KeptJson : JsonSerializerContext;
