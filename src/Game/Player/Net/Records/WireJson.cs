using System.Text.Json.Serialization;

namespace Game;

/// <summary>Reads and writes the records of the wire, by code that the compiler makes: the start doesn't wait for it.</summary>
[JsonSerializable(typeof(UserInfo))]
[JsonSerializable(typeof(List<UserInfo>))]
[JsonSerializable(typeof(List<TeamInfo>))]
[JsonSerializable(typeof(List<TeamUserBaseInfo>))]
[JsonSerializable(typeof(List<MessageInfo>))]
[JsonSerializable(typeof(List<TeamLifeObj>))]
internal sealed partial class WireJson : JsonSerializerContext;
