using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>A contest for the most cups until the end of its part of the week.</summary>
internal abstract class Cup : Contest
{
    /// <summary>How many people take part, and how many of them get something for their place.</summary>
    protected abstract int People { get; }
    protected abstract int Prizes { get; }

    /// <summary>What somebody who plays as most do gets in a day.</summary>
    protected abstract double UsualDay { get; }

    public override DateTimeOffset EndOf(DateTimeOffset start, int stage, double pace) => OpenTimes.Min(time => time.EndAfter(start));

    /// <summary>Somebody who plays as always is among the prizes half of the time. Who comes late has less time, and so have all others then.</summary>
    public override void Invite(Entry entry, Region home, Lot lot)
    {
        // Who joins is about to play.
        var usual = UsualDay * Demand(entry) * ((entry.End - entry.Start).TotalDays + 0.4) * Math.Pow(1.7, lot.Between(-1, 1, Question.Target));
        var targets = Enumerable.Range(0, People - 1).Select(place => usual * StrengthOf(place));
        entry.Rivals = Rivals.Find(home, lot, entry.Start, targets, person => Total(person, entry.End) - Total(person, entry.Start));
    }

    public override Standing[] Rank(Entry entry) => Rivals.Rank(entry, entry.Seen < entry.End ? entry.Seen : entry.End, Total);

    /// <summary>All that a person has ever won of what counts.</summary>
    protected abstract long Total(Person person, DateTimeOffset time);

    protected JsonArray DescribeRows(Entry? entry, Func<string, JsonObject> look) =>
        entry is null ? [] : new JsonArray([.. Rank(entry).Select(standing => DescribeRow(standing, look))]);

    protected virtual JsonObject DescribeRow(Standing standing, Func<string, JsonObject> look) => Row(standing, look);

    // Three times as strong as most at the top, just as strong where the prizes end, and hardly there at the end.
    private double StrengthOf(int place)
    {
        var toPrizes = Prizes - 0.5 - place;
        return toPrizes > 0 ? Math.Pow(3, toPrizes / Prizes) : 1 + toPrizes / (People - Prizes);
    }
}
