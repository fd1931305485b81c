/*
 * Simulates whole contests without a server, to see whether casual, ordinary and keen players all
 * win a prize sometimes but not always. Play runs one contest many times for one Habit: it feeds
 * the pace from two earlier weeks, lets Join set up the entry and rivals, then adds cups level by
 * level until the contest is over. It returns the shares of prizes and of close results, which the
 * test prints and holds within limits. The run's number seeds the dice, so the same count of
 * contests gives the same player's luck again.
 */
using Xunit.Abstractions;

namespace LocalServer.Tests;

/// <summary>
/// Lets people of three kinds take part in contests. To tune the rules, let them say how a thousand ended:
/// CONTESTS=1000 ./test LocalServer --filter Fairness --logger "console;verbosity=detailed"
/// </summary>
public sealed class FairnessTests(ITestOutputHelper output)
{
    /// <summary>
    /// Without a readable number in CONTESTS, 60 are played.
    /// </summary>
    private static readonly int Contests = int.TryParse(Environment.GetEnvironmentVariable("CONTESTS"), out var contests) ? contests : 60;

    private static readonly Habit[] Habits = [Habit.Casual, Habit.Ordinary, Habit.Keen];

    [Fact]
    public void EverybodyIsInThePrizesNowAndThenAndNobodyAlways()
    {
        // The team of the battle
        var folder = Directory.CreateTempSubdirectory();
        using var store = Store.Open(folder.FullName);
        var register = new TeamRegister(store);
        // The battle is fought by a team, so the player must be in one; Play later looks for this
        // same id in the ranks.
        register.Keep("player", new Membership { Team = "SE-1" });
        var battle = new TeamBattle(register, new Teams(register, new Profiles(store, register)), static (_, _) => null);
        // Each case is a contest, its stage and how many places win a prize.
        foreach (var (contest, stage, prizes) in new (Contest, int, int)[]
            { (new BoatRace(), 1, 3), (new AirshipRace(), 1, 1), (new AirshipRace(), 2, 1), (new AirshipRace(), 3, 1), (new GoldCup(), 1, 10), (battle, 1, 5), (new WeeklyContest(), 1, 3) })
        {
            var chances = Habits.Select(habit => Play(contest, stage, prizes, habit)).ToArray();
            output.WriteLine($"{contest.Name} {stage}: " + string.Join(", ", chances.Zip(Habits, static (chance, habit) => $"{habit.Name} {chance.Prize:P0} (close {chance.Close:P0})")));
            foreach (var (prize, close) in chances)
            {
                Assert.InRange(prize, 0.25, 0.75);
                Assert.InRange(close, 0.25, 1);
            }
        }
        folder.Delete(true);
    }

    /// <summary>
    /// A result is close if a neighbour in the ranks is within an eighth of the player's cups,
    /// rounded down, but at least two: 5 for 40 cups, 2 for 10.
    /// </summary>
    private static (double Prize, double Close) Play(Contest contest, int stage, int prizes, Habit habit)
    {
        var (won, close) = (0, 0);
        for (var number = 0; number < Contests; number++)
        {
            var dice = new Random(number);
            var day = new DateTimeOffset(2027, 1, 4, 0, 0, 0, default).AddDays(dice.Next(364));
            while (!contest.OpenTimes.Any(time => time.IsOn(day))) day = day.AddDays(1);
            // What the server knows of the player
            var pace = new Pace();
            // Habit.Play never ends by itself, so TakeWhile stops it at the contest's first day.
            // Only won levels count towards the pace.
            foreach (var (time, isWon) in habit.Play(day.AddDays(-14), dice).TakeWhile(level => level.Time < day))
                if (isWon) pace.Count(1, time);
            Entry? entry = null;
            foreach (var (time, isWon) in habit.Play(day, dice))
            {
                // The entry begins three minutes before the first level ends, so that this level
                // falls within the contest.
                entry ??= Join(contest, stage, number, time.AddMinutes(-3), pace.PerDay(time));
                entry.LookAtClock(time);
                // The only way out of the endless levels. It comes before the cups are added, so a
                // level after the end brings nothing.
                if (contest.IsOver(entry)) break;
                // A lost level costs a cup where the contest allows -1, and otherwise brings
                // nothing.
                var count = isWon ? contest.Counts[0] : contest.Counts.Contains(-1) ? -1 : 0;
                // Every fifth level counts three or five
                if (isWon && contest.Counts.Contains(5)) count = dice.Next(10) switch { 0 => 5, 1 => 3, _ => 1 };
                if (count == 0) continue;
                entry.Cups = Math.Max(0, entry.Cups + count);
                entry.Counted = time;
            }
            var ranks = contest.Rank(entry!);
            var place = Array.FindIndex(ranks, rank => rank.Name is "player" or "SE-1");
            // In a race the place alone is not enough: the player must also have as many cups as
            // the leader.
            var isPrize = place < prizes && (contest is not Race || entry!.Cups >= ranks.Max(static rank => rank.Cups));
            if (isPrize) won++;
            // Somebody right before or behind is within an eighth, or two cups.
            if (Array.Exists([place - 1, place + 1], next => next >= 0 && next < ranks.Length && Math.Abs(ranks[next].Cups - ranks[place].Cups) <= Math.Max(2, ranks[place].Cups / 8))) close++;
        }
        // The cast keeps the fraction: 45 prizes in 60 contests give 0.75, where whole numbers
        // would give 0.
        return (won / (double)Contests, close / (double)Contests);
    }

    /// <summary>
    /// The number picks the region in turn and is part of the Lot's text, so the runs differ in
    /// their rivals.
    /// </summary>
    private static Entry Join(Contest contest, int stage, int number, DateTimeOffset start, double pace)
    {
        var entry = new Entry
        {
            Player = "player", Number = number, Stage = stage, Pace = pace, Start = start, End = contest.EndOf(start, stage, pace), Seen = start, Counted = start,
        };
        contest.Invite(entry, Region.All[number % Region.All.Length], new Lot($"player {contest.Name} {number}"));
        return entry;
    }
}
