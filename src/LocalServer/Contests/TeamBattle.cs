using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>
/// Ten teams play for the most cups. The battle of a team begins when the first player in it wants that; others join the same one.
/// </summary>
/// <param name="find">The part of another player.</param>
internal sealed class TeamBattle(TeamRegister register, Teams teams, Func<TeamBattle, string, Entry?> find) : Contest
{
    private const int FewestMembers = 10;

    /// <summary>What somebody who plays as most do adds in a day.</summary>
    private const double UsualDay = 23;

    /// <summary>
    /// How far the others will be ahead of the player's mates, in what the player usually adds: whoever does that is among the five
    /// teams with a prize half of the time.
    /// </summary>
    private static readonly double[] Ahead = [6, 3.6, 2.2, 1.5, 1, 0.6, 0, -1.5, -4];

    public override string Name => "teambattle";
    public override string IdMember => "teamBattleID";
    public override int[] Counts => [1, 3, 5];
    public override OpenTime[] OpenTimes { get; } = [new(FirstDay: 5, LastDay: 7)];

    public override DateTimeOffset EndOf(DateTimeOffset start, int stage, double pace) => OpenTimes[0].EndAfter(start);

    public override bool IsIn(Entry entry) => register.Of(entry.Player).Team == entry.Team;

    public override void Invite(Entry entry, Region home, Lot lot)
    {
        entry.Team = register.Of(entry.Player).Team ?? throw new RefusalException(Refusal.NoTeam);
        if (teams.MembersOf(entry.Team, entry.Start).Count < FewestMembers) throw new RefusalException(Refusal.TeamTooSmall);
        if (PartsOf(entry).FirstOrDefault() is { } first) (entry.Start, entry.Mates, entry.Rivals) = (first.Start, first.Mates, first.Rivals);
        else
        {
            entry.Mates = [.. teams.NewcomersIn(entry.Team, entry.Start)];
            entry.Rivals = FindTeams(entry, lot);
        }
    }

    public override Standing[] Rank(Entry entry)
    {
        var time = entry.Seen < entry.End ? entry.Seen : entry.End;
        return
        [
            .. entry.Rivals.Select(team => new Standing(team, CupsOf(Company.FindTeam(team)!, entry.Start, time), entry.Start))
                .Append(new Standing(entry.Team!, RankMates(entry).Sum(static mate => mate.Cups), entry.Start)).OrderByDescending(static team => team.Cups),
        ];
    }

    public override JsonObject DescribeList(Entry entry, Func<string, JsonObject> look) => new()
    {
        ["data"] = new JsonArray([.. Rank(entry).Select(team => new JsonObject
        {
            ["TeamName"] = teams.NameOf(team.Name),
            ["TeamLogo"] = teams.LogoOf(team.Name),
            ["TeamID"] = team.Name,
            ["TotalCupNum"] = team.Cups,
            ["Users"] = new JsonArray(team.Name == entry.Team ? [.. RankMates(entry).Select(mate => Row(mate, look))] : []),
        })]),
    };

    private Standing[] RankMates(Entry entry)
    {
        var time = entry.Seen < entry.End ? entry.Seen : entry.End;
        var players = PartsOf(entry).Append(entry).Select(static part => new Standing(part.Player, part.Cups, part.Counted));
        var mates = entry.Mates.Select(mate => new Standing(mate, CupsOf(Company.Find(mate)!, entry.Start, time), entry.Start));
        return [.. mates.Concat(players).OrderByDescending(static mate => mate.Cups)];
    }

    /// <summary>What the other players of the team do in the same battle.</summary>
    private IEnumerable<Entry> PartsOf(Entry entry) => register.PlayersIn(entry.Team!).Where(member => member.Player != entry.Player)
        .Select(member => find(this, member.Player)).OfType<Entry>().Where(part => part.Team == entry.Team && part.End == entry.End);

    private string[] FindTeams(Entry entry, Lot lot)
    {
        var mates = entry.Mates.Sum(mate => CupsOf(Company.Find(mate)!, entry.Start, entry.End));
        var usual = UsualDay * Demand(entry) * ((entry.End - entry.Start).TotalDays + 0.4) * Math.Pow(1.7, lot.Between(-1, 1, Question.Target));
        // Regions have teams of the same name.
        var own = teams.NameOf(entry.Team!);
        var known = Region.All.SelectMany(Company.TeamsIn).Where((team, index) => !team.Name.Equals(own, StringComparison.OrdinalIgnoreCase) && lot.Share(Question.Field, index) < 0.7)
            .Select(team => (Team: team, Cups: CupsOf(team, entry.Start, entry.End))).ToList();
        return [.. Ahead.Select(ahead =>
        {
            var found = known.MinBy(team => Math.Abs(team.Cups - mates - ahead * usual)).Team;
            known.RemoveAll(team => team.Team.Name == found.Name);
            return found.Id;
        })];
    }

    private static long CupsOf(Team team, DateTimeOffset start, DateTimeOffset time) => team.MembersAt(start).Sum(member => CupsOf(member, start, time));

    private static long CupsOf(Person person, DateTimeOffset start, DateTimeOffset time) => person.PointsAt(time) - person.PointsAt(start);
}
