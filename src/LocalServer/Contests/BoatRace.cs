/*
 * Gives Race a fixed goal of 15 cups, three prizes and four rivals' arrival times.
 */
namespace LocalServer;

/// <summary>Five boats; the first three to arrive get a chest.</summary>
internal sealed class BoatRace : Race
{
    private const int Goal = 15;

    public override string Name => "boat";
    public override string IdMember => "boatRaceID";
    public override OpenTime[] OpenTimes { get; } = [new(FirstDay: 1, LastDay: 4)];
    protected override int Prizes => 3;

    public override void Invite(Entry entry, Region home, Lot lot)
    {
        var hours = 16 * Need(entry) * Math.Pow(2.2, lot.Between(-1, 1, Question.Target));
        // The race ends with the third rival's arrival, so the plain hours are what the player has
        // to beat for a prize.
        Invite(entry, home, lot, [0.6 * hours, 0.85 * hours, hours, 1.3 * hours]);
    }

    protected override int GoalOf(int stage) => Goal;
}
