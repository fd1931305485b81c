using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>A contest to be the first with so many cups. It is over when all prizes are gone, or when the player has arrived.</summary>
internal abstract class Race : Contest
{
    private static readonly TimeSpan Longest = TimeSpan.FromDays(2);

    /// <summary>How many places get a prize.</summary>
    protected abstract int Prizes { get; }

    public override DateTimeOffset EndOf(DateTimeOffset start) => start + Longest;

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

    /// <summary>Looks for people who arrive after so many hours.</summary>
    protected void Invite(Entry entry, Region home, Lot lot, IEnumerable<double> hours) => entry.Rivals = Rivals.Find(home, lot, entry.Start, hours, person =>
        WhenArrived(person, entry.Start, entry.Stage) is { } arrival
            ? (arrival - entry.Start).TotalHours
            : Longest.TotalHours * GoalOf(entry.Stage) / (person.WinsAt(entry.End) - person.WinsAt(entry.Start) + 0.1));

    private DateTimeOffset? WhenArrived(Person person, DateTimeOffset start, int stage) =>
        Rivals.WhenReached(person.WinsAt(start) + GoalOf(stage), person.WinsAt, start, start + Longest);

    private DateTimeOffset WhenOver(Entry entry)
    {
        var arrivals = entry.Rivals.Select(rival => WhenArrived(Company.Find(rival)!, entry.Start, entry.Stage) ?? entry.End).Order();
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
