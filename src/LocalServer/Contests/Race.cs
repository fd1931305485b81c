using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>A contest to be the first with so many cups. It is over when all prizes are gone, or when the player has arrived.</summary>
internal abstract class Race : Contest
{
    private const double ShortestDays = 2, LongestDays = 7;

    /// <summary>So many times as long as the player should need.</summary>
    private const double Leisure = 1.6;

    public override bool EndsWithOpenTime => false;

    /// <summary>How many places get a prize.</summary>
    protected abstract int Prizes { get; }

    /// <summary>Whoever plays little has time enough to arrive all the same.</summary>
    public override DateTimeOffset EndOf(DateTimeOffset start, int stage, double pace) => start.AddDays(Math.Clamp(Leisure * GoalOf(stage) / pace, ShortestDays, LongestDays));

    public override bool IsOver(Entry entry) => entry.Seen >= WhenOver(entry);

    public override Standing[] Rank(Entry entry)
    {
        var over = WhenOver(entry);
        return Rivals.Rank(entry, entry.Seen < over ? entry.Seen : over, static (person, time) => person.WinsAt(time), GoalOf(entry.Stage));
    }

    public override JsonObject Describe(Entry? entry, int stage, Func<string, JsonObject> look) => new()
    {
        ["users"] = new JsonArray(entry is null ? [] : [.. Rank(entry).Select((standing, index) => DescribeRow(standing, index + 1, look))]),
        ["state"] = entry is null || IsOver(entry) ? 0 : 1,
    };

    /// <summary>The cups with which somebody has arrived.</summary>
    protected abstract int GoalOf(int stage);

    /// <summary>The time that the player needs, beside one who plays as most do. Who plays little also comes less often.</summary>
    protected static double Need(Entry entry) => Math.Pow(LocalServer.Pace.Usual / entry.Pace, 1.05);

    /// <summary>Looks for people who arrive after so many hours.</summary>
    protected void Invite(Entry entry, Region home, Lot lot, IEnumerable<double> hours) => entry.Rivals = Rivals.Find(home, lot, entry.Start, hours, person =>
        WhenArrived(person, entry) is { } arrival
            ? (arrival - entry.Start).TotalHours
            : (entry.End - entry.Start).TotalHours * GoalOf(entry.Stage) / (person.WinsAt(entry.End) - person.WinsAt(entry.Start) + 0.1));

    private DateTimeOffset? WhenArrived(Person person, Entry entry) =>
        Rivals.WhenReached(person.WinsAt(entry.Start) + GoalOf(entry.Stage), person.WinsAt, entry.Start, entry.End);

    private DateTimeOffset WhenOver(Entry entry)
    {
        var arrivals = entry.Rivals.Select(rival => WhenArrived(Company.Find(rival)!, entry) ?? entry.End).Order();
        var prizesGone = arrivals.ElementAt(Prizes - 1);
        return entry.Cups >= GoalOf(entry.Stage) && entry.Counted < prizesGone ? entry.Counted : prizesGone;
    }

    private static JsonObject DescribeRow(Standing standing, int rank, Func<string, JsonObject> look)
    {
        var row = Row(standing, look);
        (row["Rank"], row["WinRank"], row["GetReward"]) = (rank, 0, false);
        return row;
    }
}
