/*
 * Sets a race whose goal and field depend on the stage: Race finds the rivals from the hours given
 * here and ranks them, and a win raises the stage of the next entry.
 */
using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>Only the first to arrive gets a chest, and moves up a stage, to fewer and better rivals. Lost levels take a cup away.</summary>
internal sealed class AirshipRace : Race
{
    private const int LastStage = 3;

    public override string Name => "airship";
    public override string IdMember => "airshipRaceID";
    public override int[] Counts => [1, -1];
    public override OpenTime[] OpenTimes { get; } = [new(FirstDay: 5, LastDay: 7)];
    protected override int Prizes => 1;

    public override int StageAfter(Entry last) => Math.Min(last.Stage + (IsWon(last) ? 1 : 0), LastStage);

    public override void Invite(Entry entry, Region home, Lot lot)
    {
        // Stage 1 has a goal of 7, so it keeps 8.4 hours; stage 3 gets 8.4 * 11 / 7 = 13.2, before
        // pace and luck.
        var hours = 8.4 * GoalOf(entry.Stage) / 7 * Need(entry) * Math.Pow(2.5, lot.Between(-1, 1, Question.Target));
        // Stages 1, 2 and 3 keep four, three and two times; the slowest go first.
        Invite(entry, home, lot, new[] { hours, 1.2 * hours, 1.6 * hours, 2.5 * hours }.Take(5 - entry.Stage));
    }

    public override JsonObject Describe(Entry? entry, int stage, Func<string, JsonObject> look)
    {
        var answer = base.Describe(entry, stage, look);
        (answer["winTimes"], answer["level"], answer["isWin"]) = (GoalOf(stage), stage, entry is not null && IsWon(entry));
        return answer;
    }

    protected override int GoalOf(int stage) => 5 + 2 * stage;

    /// <summary>
    /// Being first isn't enough: time may run out before anybody arrives.
    /// </summary>
    private bool IsWon(Entry entry) => entry.Cups >= GoalOf(entry.Stage) && Rank(entry)[0].Name == entry.Player;
}
