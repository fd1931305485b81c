using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>
/// One of the <see cref="Company"/>. Everybody plays up to three times a day, some more and some less, wins a level every few minutes
/// then, and sleeps at night. After some weeks or months somebody else takes the place in the team.
/// </summary>
internal sealed class Person
{
    public const int TopLevel = 851;

    /// <summary>The part of the time on a place after which the person leaves. Then it stays free for some days.</summary>
    private const double Leaving = 0.97;

    private static readonly string[] NumbersInNames = ["3", "7", "05", "10", "22", "77", "99", "123"];
    private static readonly DateTimeOffset Beginning = new(2020, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>Until then there was only the first list of names. Whoever came before keeps the name that others know.</summary>
    private static readonly DateTimeOffset MoreNames = new(2027, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly int place, turn;
    private readonly Lot lot;
    private readonly double pace;
    private readonly long winsBefore;

    internal Person(Team team, int place, int turn)
    {
        (Team, this.place, this.turn) = (team, place, turn);
        Id = $"{team.Id}-{place}-{turn}";
        lot = new Lot(Id);
        // Few play very much, and one in twenty does hardly anything else.
        var keenness = lot.Share(Question.Pace);
        pace = 2 + 26 * Math.Pow(keenness, 3) + 24 * Math.Pow(keenness, 20);
        var (stay, arrival) = StayOn(team, place);
        Joined = Beginning.AddDays(turn * stay - arrival);
        Left = Joined.AddDays(stay * Leaving);
        winsBefore = 10 + (long)(600 * Math.Pow(lot.Share(Question.HeadStart), 2)) - WinsSinceBeginning(Joined);
    }

    public string Id { get; }

    /// <summary>The team that the person is in, was in or will be in.</summary>
    public Team Team { get; }

    public string Name
    {
        get
        {
            // Each place has some names of its own in both lists, so that no two in a team are called the same, and nobody like the one before.
            var all = Team.Region.Names[0].Length + Team.Region.Nicks[0].Length;
            var own = all / Team.Places;
            var since = turn - TurnAt(Team, place, MoreNames);
            var choice = since > 0 ? (own + since - 1) % (2 * own) : turn % own;
            var (names, nicks) = (Team.Region.Names[choice / own], Team.Region.Nicks[choice / own]);
            var number = ((place + Team.Places * (choice % own)) * 25 + Team.Number * 7) % all;
            var name = number < names.Length ? names[number] : nicks[number - names.Length];
            return lot.Below(10, Question.Name) switch
            {
                0 => name + NumbersInNames[lot.Below(NumbersInNames.Length, Question.Surname)],
                1 when number < names.Length && Team.Region.Language == "en" => $"{name} {(char)('A' + lot.Below(26, Question.Surname))}.",
                _ => name,
            };
        }
    }

    /// <summary>Who is on a place of a team, or was there last.</summary>
    public static Person At(Team team, int place, DateTimeOffset time) => new(team, place, TurnAt(team, place, time));

    /// <summary>When the person came into the team, and when it will be over.</summary>
    public DateTimeOffset Joined { get; }
    public DateTimeOffset Left { get; }

    public bool IsInTeam(DateTimeOffset time) => time >= Joined && time < Left;

    /// <summary>How many levels the person has won until then. It never falls.</summary>
    public long WinsAt(DateTimeOffset time) => winsBefore + WinsSinceBeginning(time < Joined ? Joined : time > Left ? Left : time);

    /// <summary>Wins, of which hard levels count three and very hard ones five times.</summary>
    public long PointsAt(DateTimeOffset time) => Points.Of(WinsAt(time));

    /// <summary>Lives that the person has given to team mates until then.</summary>
    public int HelpsAt(DateTimeOffset time) => (int)(WinsAt(time) * lot.Between(0.05, 0.6, Question.Helps));

    /// <summary>The person as others see one another, without the team.</summary>
    public JsonObject Describe(DateTimeOffset now)
    {
        var wins = (int)WinsAt(now);
        var level = Math.Min(wins + 1, TopLevel);
        return new JsonObject
        {
            ["UID"] = Id,
            ["Name"] = Name,
            ["DisplayHead"] = $"{lot.Below(9, Question.Head) + 1}",
            ["HeadFrame"] = $"{lot.Below(9, Question.Frame) + 1}",
            ["Region"] = Team.Region.Code,
            ["Level"] = level,
            ["Stagelevel"] = wins + 2 - level,
            ["FarmPassEndTime"] = TownPassEnd(now),
            ["TotalLevelWin"] = wins,
            ["FirstTryWins"] = (int)(wins * lot.Between(0.4, 0.75, Question.FirstTries)),
            ["LongestWinStreaks"] = Math.Min(wins, 6 + lot.Below(34, Question.Streak)),
            ["HelpsCount"] = HelpsAt(now),
            ["WheatCupTop3"] = wins / (60 + lot.Below(240, Question.Cups)),
            ["PetSearchWinTimes"] = (int)(wins * lot.Between(0.1, 0.8, Question.Raids)),
            ["OrdersCompleted"] = (int)(wins * lot.Between(0.2, 1.4, Question.Orders)),
            ["GuestCompleted"] = (int)(wins * lot.Between(0.2, 0.9, Question.Visitors)),
        };
    }

    private static int TurnAt(Team team, int place, DateTimeOffset time)
    {
        var (stay, arrival) = StayOn(team, place);
        return (int)Math.Max(0, ((time - Beginning).TotalDays + arrival) / stay);
    }

    /// <summary>How many days one stays on a place, and how far the first one's had begun before the beginning. Leaders stay long.</summary>
    private static (double Stay, double Arrival) StayOn(Team team, int place)
    {
        var lot = new Lot($"{team.Id}-{place}");
        var stay = place == 0 ? 500 : lot.Between(40, 200, Question.Stay);
        return (stay, lot.Between(0, stay, Question.Arrival));
    }

    // The pass runs with the calendar's month.
    private int TownPassEnd(DateTimeOffset now)
    {
        var month = new DateTimeOffset(now.Year, now.Month, 1, 0, 0, 0, TimeSpan.Zero);
        return lot.Below(6, Question.TownPass, month.ToUnixTimeSeconds()) == 0 ? (int)Math.Min(int.MaxValue, month.AddMonths(1).ToUnixTimeSeconds()) : 0;
    }

    private long WinsSinceBeginning(DateTimeOffset time)
    {
        var days = (time - Beginning).TotalDays + Team.Region.HoursAhead / 24.0;
        var day = (long)Math.Floor(days);
        var before = WinsBefore(day);
        return before + WinsOfDay((int)(WinsBefore(day + 1) - before), day, (days - day) * 24 * 60);
    }

    // No day takes a win away from the one before, but it may have nearly twice as many as usual, or none.
    private long WinsBefore(long day) => (long)(pace * (day + 0.95 * lot.Share(Question.DayLength, day)));

    private int WinsOfDay(int count, long day, double minute)
    {
        var morning = (int)(count * lot.Between(0, 0.4, Question.MorningShare, day));
        var noon = (int)(count * lot.Between(0, 0.4, Question.NoonShare, day));
        return Won(morning, 6.5, 8.5, Question.Morning) + Won(noon, 11.5, 14, Question.Noon) + Won(count - morning - noon, 17.5, 20.5, Question.Evening);

        int Won(int all, double fromHour, double toHour, Question start)
        {
            var minutes = minute - 60 * lot.Between(fromHour, toHour, start, day);
            return Math.Clamp((int)Math.Floor(minutes / lot.Between(2.5, 4, Question.MinutesToWin)), 0, all);
        }
    }
}
