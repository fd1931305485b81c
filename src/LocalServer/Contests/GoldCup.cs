/*
 * Ranks the player among 40 by points won since joining, until the current part of the week ends;
 * Cup picks the rivals and orders the rows.
 */
using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>Two cups a week. Hard levels count more.</summary>
internal sealed class GoldCup : Cup
{
    public override string Name => "goldencup";
    public override string IdMember => "goldCupID";
    public override string ListFunction => "getList";
    public override string ClaimFunction => "getReward";
    public override int[] Counts => [1, 3, 5];
    public override OpenTime[] OpenTimes { get; } = [new(FirstDay: 1, LastDay: 3), new(FirstDay: 4, LastDay: 7)];
    protected override int People => 40;
    protected override int Prizes => 10;
    protected override double UsualDay => 23;

    /// <summary>
    /// Only this answer carries the standings: Describe stays the empty one of Contest, so joining
    /// or adding cups shows no rows.
    /// </summary>
    public override JsonObject DescribeList(Entry entry, Func<string, JsonObject> look) => new() { ["data"] = DescribeRows(entry, look) };

    protected override long Total(Person person, DateTimeOffset time) => person.PointsAt(time);
}
