using System.Text.Json.Serialization;

namespace Game;

/// <summary>The server's rules for advertisements. Its lists give each group of players a value of their own: "ALL,1;B,1.5".</summary>
/// <param name="MoveConfig">By how much levels have more moves.</param>
/// <param name="WinRewardConfig">By how much won levels pay more.</param>
public sealed record AdPosAllConfig(
    [property: JsonPropertyName("moveConfig")] string? MoveConfig, [property: JsonPropertyName("winRewardConfig")] string? WinRewardConfig,
    [property: JsonPropertyName("posList")] AdPosCellConfig[]? PosList);
