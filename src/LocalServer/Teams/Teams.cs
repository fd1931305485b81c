/*
 * Puts together what the wire tells of a team from two sources: the register, for teams that
 * players founded, and Company, for the others. Where both know an id, the founded team's own
 * words win. Members are worked out anew for the given time, invented ones from Company and
 * players from their memberships, and the sums over them follow from that.
 */
using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>All teams and their members as the wire tells them, whoever founded them.</summary>
internal sealed class Teams(TeamRegister register, Profiles profiles)
{
    /// <summary>
    /// Join refuses once the count has reached this, so the 50th member still gets in and the 51st
    /// doesn't.
    /// </summary>
    public const int MostMembers = 50;

    /// <summary>All members, first those who exist only here.</summary>
    public List<string> MembersOf(string team, DateTimeOffset now) => [.. NewcomersIn(team, now), .. register.PlayersIn(team).Select(static member => member.Player)];

    /// <summary>The members who exist only here.</summary>
    public List<string> NewcomersIn(string team, DateTimeOffset now) => register.FindFounded(team) is { } founded
        ? [.. founded.Newcomers.Where(name => Company.Find(name)!.IsInTeam(now))]
        : [.. Company.FindTeam(team)?.MembersAt(now).Select(static person => person.Id) ?? []];

    /// <summary>
    /// The id must belong to a known team, as those from Around do; for an unknown one this throws.
    /// </summary>
    public string NameOf(string id) => register.FindFounded(id)?.Name ?? Company.FindTeam(id)!.Name;

    public string LogoOf(string id) => register.FindFounded(id)?.Logo ?? Company.FindTeam(id)!.Logo;

    /// <summary>Null when there is no such team.</summary>
    public JsonObject? Describe(string id, DateTimeOffset now)
    {
        var founded = register.FindFounded(id);
        var known = Company.FindTeam(id);
        // Company can also find ids that are set aside for founded teams. Without an entry in the
        // register, such a team was never founded or has ended, and counts as unknown.
        if (founded is null && known is null or { IsFounded: true }) return null;
        // Counted once for the whole answer: Capacity is the number of members now, not the room
        // there is, and Join compares it with MostMembers.
        var members = MembersOf(id, now);
        return new JsonObject
        {
            ["Logo"] = founded?.Logo ?? known!.Logo,
            ["Name"] = founded?.Name ?? known!.Name,
            ["TeamID"] = id,
            ["Desc"] = founded?.Description ?? known!.Description,
            ["Region"] = founded?.Region ?? known!.Region.Code,
            ["Capacity"] = members.Count,
            ["Score"] = members.Sum(member => (int)WinsOf(member, now)),
            ["RequiredLevel"] = founded?.RequiredLevel ?? known!.RequiredLevel,
            ["Type"] = founded?.IsOpen ?? known!.IsOpen ? "Open" : "Close",
            ["CreateUserId"] = founded?.Leader ?? members[0],
            ["Timestamp"] = 0,
            ["HelpCount"] = members.Sum(member => HelpsOf(member, now)),
            ["HelpTime"] = 0,
        };
    }

    public JsonArray DescribeMembers(string id, DateTimeOffset now) => new([.. MembersOf(id, now).Select(member =>
    {
        // A member without a profile is still listed, with null for what the profile would have
        // told. The values are cloned because a JsonNode can have only one parent, and adding one
        // that belongs to another object throws.
        var person = profiles.Find(member, now) ?? [];
        return new JsonObject
        {
            ["ID"] = member, ["Name"] = person["Name"]?.DeepClone(), ["Help"] = HelpsOf(member, now),
            ["Level"] = person["Level"]?.DeepClone(), ["Stagelevel"] = person["Stagelevel"]?.DeepClone(),
            ["DisplayHead"] = person["DisplayHead"]?.DeepClone(), ["HeadFrame"] = person["HeadFrame"]?.DeepClone(),
            ["FarmPassEndTime"] = person["FarmPassEndTime"]?.DeepClone(),
        };
    })]);

    /// <summary>The teams that a player from some region meets, and those of all players.</summary>
    public IEnumerable<string> Around(Region home) => Company.TeamsAround(home).Select(static team => team.Id).Concat(register.Founded.Select(static team => team.Id));

    /// <summary>
    /// Invented people's wins follow from the time, players' from their profile; without either it
    /// is 0.
    /// </summary>
    private long WinsOf(string member, DateTimeOffset now) => Company.Find(member)?.WinsAt(now) ?? profiles.Find(member, now)?.Number("TotalLevelWin") ?? 0;

    /// <summary>Lives given to mates this week.</summary>
    private int HelpsOf(string member, DateTimeOffset now) =>
        Company.Find(member) is { } person ? person.HelpsAt(now) - person.HelpsAt(Week.Begin(now)) : register.Of(member).HelpsAt(now);
}
