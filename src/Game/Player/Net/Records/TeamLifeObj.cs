using System.Text.Json.Serialization;

namespace Game;

/// <summary>A life that a team mate sent.</summary>
public sealed record TeamLifeObj([property: JsonPropertyName("key")] string Key, [property: JsonPropertyName("userName")] string UserName);
