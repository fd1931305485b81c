using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>A small round for the whole week. Nobody asks for its standings or for a prize: whoever joins the next one has taken it.</summary>
internal sealed class WeeklyContest : Cup
{
    private static readonly string[] ShownOfTeams = ["TeamID", "TeamName", "TeamLogo"];

    public override string Name => "weekly";
    public override string IdMember => "weeklyID";
    public override string? ListFunction => null;
    public override string? ClaimFunction => null;
    public override OpenTime[] OpenTimes { get; } = [new(FirstDay: 1, LastDay: 7)];
    protected override int People => 12;
    protected override int Prizes => 3;
    protected override double UsualDay => 12;

    public override JsonObject Describe(Entry? entry, int stage, Func<string, JsonObject> look) => new() { ["user"] = DescribeRows(entry, look) };

    protected override JsonObject DescribeRow(Standing standing, Func<string, JsonObject> look)
    {
        var row = base.DescribeRow(standing, look);
        var person = look(standing.Name);
        foreach (var member in ShownOfTeams) row[member] = person[member]?.DeepClone();
        return row;
    }

    protected override long Total(Person person, DateTimeOffset time) => person.WinsAt(time);
}
