using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>The members of a player's record that others may see, and what each can hold. The games of all others rely on that.</summary>
internal static class PublicRecord
{
    private const int LongestName = 40;

    /// <summary>More than anybody does in a life, and so few that the sum of a team is a whole number still.</summary>
    private const int MostDeeds = 1_000_000;

    private static readonly Dictionary<string, Rule> Rules = new()
    {
        ["Name"] = Words("", static name => name != "" && Writing.IsFit(name, LongestName)),
        ["DisplayHead"] = Picture,
        ["HeadFrame"] = Picture,
        ["Region"] = Words("", static region => region.Length == 2),
        ["Level"] = Whole(1, Person.TopLevel),
        ["Stagelevel"] = Whole(1, MostDeeds),
        ["FarmPassEndTime"] = Whole(0, int.MaxValue),
        ["TotalLevelWin"] = Deeds,
        ["FirstTryWins"] = Deeds,
        ["LongestWinStreaks"] = Deeds,
        ["HelpsCount"] = Deeds,
        ["WheatCupTop3"] = Deeds,
        ["PetSearchWinTimes"] = Deeds,
        ["OrdersCompleted"] = Deeds,
        ["GuestCompleted"] = Deeds,
    };

    private static Rule Picture => Words("1", static number => number is [>= '1' and <= '9']);

    private static Rule Deeds => Whole(0, MostDeeds);

    /// <summary>Null when the record lacks the member, or has something else in its place.</summary>
    public static JsonNode? Read(JsonObject record, string member) => Rules[member].Read(record, member);

    /// <summary>The player as others see them. What older servers have kept may hold anything.</summary>
    public static JsonObject Show(string player, JsonObject record)
    {
        var shown = new JsonObject { ["UID"] = player };
        foreach (var (member, rule) in Rules) shown[member] = rule.Read(record, member) ?? rule.Missing.DeepClone();
        return shown;
    }

    /// <summary>Takes out what a member can't hold. The rest of the progress counts, whatever its player is called.</summary>
    public static void Clean(JsonObject record)
    {
        foreach (var (member, rule) in Rules)
        {
            if (rule.Read(record, member) is { } value) record[member] = value;
            else record.Remove(member);
        }
    }

    private static Rule Whole(int least, int most) =>
        new(least, (record, member) => record.Number(member) is { } number && number >= least && number <= most ? number : null);

    private static Rule Words(string missing, Func<string, bool> isFit) =>
        new(missing, (record, member) => record.Text(member) is { } text && Writing.Clean(text) is var clean && isFit(clean) ? clean : null);

    /// <param name="Missing">What others see while there is nothing.</param>
    private sealed record Rule(JsonNode Missing, Func<JsonObject, string, JsonNode?> Read);
}
