using System.Globalization;

namespace LocalServer;

/// <summary>
/// The people who exist only here, to keep players company. Who they are follows from their names on the wire, and what they have done
/// from the time, so that one is the same in a race, a team, a ranking and a profile, and goes on while nobody looks.
/// </summary>
internal static class Company
{
    private const int TeamsInRegion = 14;

    /// <summary>All whom a player meets: the teams of the own region, and the best-known one of each other.</summary>
    public static IEnumerable<Team> TeamsAround(Region home) =>
        TeamsIn(home).Concat(Region.All.Where(region => region != home).Select(static region => new Team(region, 0)));

    public static IEnumerable<Team> TeamsIn(Region region) => Enumerable.Range(0, TeamsInRegion).Select(number => new Team(region, number));

    public static Team? FindTeam(string id) => id.Split('-') is [var region, var number] && FindTeam(region, number) is { } team && team.Id == id ? team : null;

    public static Person? Find(string id) =>
        id.Split('-') is [var region, var number, var place, var turn] ? FindTeam(region, number)?.Find(place, turn) : null;

    private static Team? FindTeam(string code, string number) =>
        Region.All.FirstOrDefault(region => region.Code == code) is { } region
        && int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out var found) && found is < TeamsInRegion or >= Team.FirstFounded and < 100_000
            ? new Team(region, found)
            : null;
}
