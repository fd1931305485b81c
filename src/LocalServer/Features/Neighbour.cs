using System.Globalization;
using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>
/// A player who exists only here, to keep the others company. Who it is follows from its name on the wire, region-place-turn, and how
/// far it got from the time: it plays some hours every day at its own pace, stays for a while at the top, and then makes room on its
/// place for a newcomer.
/// </summary>
internal static class Neighbour
{
    private const int TopLevel = 851;

    /// <summary>How many levels' time each stays, counted from its first.</summary>
    private const float Stay = TopLevel * 1.15f;

    private const int PlacesInRegion = 49;

    /// <summary>Of each region that many are known all over the world.</summary>
    private const int WorldPlaces = 5;

    private static readonly string[] Regions =
        ["AU", "BR", "CA", "CN", "DE", "ES", "FR", "GB", "IN", "IT", "JP", "KR", "MX", "NL", "PL", "SE", "TH", "TR", "US", "VN"];

    private static readonly DateTimeOffset Beginning = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);
    private static readonly string[] Names = new StreamReader(DataFile.Open("Names.txt")).ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);

    public static IEnumerable<JsonObject> OfWorld(DateTimeOffset now) =>
        from region in Regions from place in Enumerable.Range(0, WorldPlaces) select At(region, place, now);

    public static IEnumerable<JsonObject> OfRegion(string region, DateTimeOffset now) =>
        from place in Enumerable.Range(0, PlacesInRegion) select At(region, place, now);

    /// <summary>The record of one that was seen in a list; null for other names. Those who left are remembered at the top.</summary>
    public static JsonObject? Find(string name, DateTimeOffset now) =>
        name.Split('-') is [var region, var place, var turn]
        && int.TryParse(place, NumberStyles.None, CultureInfo.InvariantCulture, out var placeNumber) && placeNumber < PlacesInRegion
        && int.TryParse(turn, NumberStyles.None, CultureInfo.InvariantCulture, out var turnNumber)
            ? Describe(region, placeNumber, turnNumber, now)
            : null;

    private static JsonObject At(string region, int place, DateTimeOffset now)
    {
        var (pace, shift) = PaceOf(region, place);
        return Describe(region, place, (int)(((now - Beginning).TotalDays * pace + shift) / Stay), now);
    }

    private static JsonObject Describe(string region, int place, int turn, DateTimeOffset now)
    {
        var (pace, shift) = PaceOf(region, place);
        var dice = DiceOf($"{region}-{place}-{turn}");
        var firstDay = (turn * (double)Stay - shift) / pace;
        var days = DaysPlayed((now - Beginning).TotalDays, wakesAt: dice.NextDouble() * 0.5) - firstDay;
        var level = (int)Math.Clamp(1 + days * pace, 1, TopLevel);
        return new JsonObject
        {
            ["UID"] = $"{region}-{place}-{turn}",
            ["Name"] = Names[dice.Next(Names.Length)],
            ["DisplayHead"] = $"{dice.Next(1, 10)}",
            ["HeadFrame"] = $"{dice.Next(1, 10)}",
            ["Region"] = region,
            ["Level"] = level,
            ["Stagelevel"] = level == TopLevel ? 1 + (int)Math.Max(0, days * pace - TopLevel) : 1,
            ["FarmPassEndTime"] = dice.Next(6) == 0 ? now.AddDays(20).ToUnixTimeSeconds() : 0,
            ["TotalLevelWin"] = level - 1,
            ["FirstTryWins"] = level * dice.Next(40, 75) / 100,
            ["LongestWinStreaks"] = Math.Min(level - 1, dice.Next(6, 40)),
            ["HelpsCount"] = level * dice.Next(0, 60) / 100,
            ["WheatCupTop3"] = level / dice.Next(60, 300),
            ["PetSearchWinTimes"] = level * dice.Next(10, 80) / 100,
            ["OrdersCompleted"] = level * dice.Next(20, 140) / 100,
            ["GuestCompleted"] = level * dice.Next(20, 90) / 100,
            ["TeamName"] = "",
            ["TeamLogo"] = "",
            ["TeamID"] = "",
        };
    }

    /// <summary>Levels a day, and how many levels' time the first on this place was ahead at the beginning.</summary>
    private static (double Pace, double Shift) PaceOf(string region, int place)
    {
        var dice = DiceOf($"{region}-{place}");
        return (1.5 + dice.NextDouble() * 7, dice.NextDouble() * Stay);
    }

    // A day's playing takes ten hours of it.
    private static double DaysPlayed(double days, double wakesAt) => Math.Floor(days) + Math.Clamp((days - Math.Floor(days) - wakesAt) * 2.4, 0, 1);

    // The hash of a text differs from run to run; this one doesn't.
    private static Random DiceOf(string name) => new(name.Aggregate(17, static (sum, sign) => unchecked(sum * 31 + sign)));
}
