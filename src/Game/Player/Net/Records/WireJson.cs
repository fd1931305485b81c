using System.Text.Json.Serialization;

namespace Game;

/// <summary>Reads and writes the records of the wire, by code that the compiler makes: the start doesn't wait for it.</summary>
[JsonSerializable(typeof(UserInfo))]
[JsonSerializable(typeof(TeamInfo))]
[JsonSerializable(typeof(TeamUserBaseInfo))]
[JsonSerializable(typeof(MessageInfo))]
[JsonSerializable(typeof(TeamLifeObj))]
internal sealed partial class WireJson : JsonSerializerContext;
