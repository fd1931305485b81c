using System.Text.Json.Nodes;

namespace Game;

/// <summary>Why the server refuses something in a team. It can refuse for other reasons too.</summary>
public enum TeamRefusal
{
    None = 0,
    UnknownTeam = 7,
    InATeam = 8,
    NoTeam = 9,
    TeamClosed = 11,
    TeamFull = 12,
    LevelTooLow = 14,
    NameTaken = 15,
    BlockedWord = 17,
    TooSoon = 18
}

public static class TeamRefusals
{
    /// <summary>Reads it from the answer; <see cref="TeamRefusal.None"/> when there was no answer.</summary>
    public static TeamRefusal Read(JsonNode? answer) =>
        answer is JsonObject && answer["errorCode"] is JsonValue code && code.TryGetValue<int>(out var number) ? (TeamRefusal)number : TeamRefusal.None;

    /// <summary>The key of what the player is told.</summary>
    public static string TipOf(this TeamRefusal refusal, string otherwise) => refusal switch
    {
        TeamRefusal.UnknownTeam => "txt_tips_30",
        TeamRefusal.TeamClosed => "txt_team_closed_tip",
        TeamRefusal.TeamFull => "txt_tips_45",
        TeamRefusal.LevelTooLow => "txt_tips_44",
        TeamRefusal.NameTaken => "txt_team_name_taken",
        TeamRefusal.BlockedWord => "txt_tips_25",
        TeamRefusal.TooSoon => "txt_tips_22",
        _ => otherwise
    };
}
