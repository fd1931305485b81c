using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>A part of every week, from midnight of the first day to a minute before midnight of the last. Monday is day 1; all is UTC.</summary>
internal sealed record OpenTime(int FirstDay, int LastDay)
{
    /// <summary>When this part ends that is on now, or else the next one.</summary>
    public DateTimeOffset EndAfter(DateTimeOffset now)
    {
        var end = Week.Begin(now).AddDays(LastDay).AddMinutes(-1);
        return now < end ? end : end.AddDays(7);
    }

    public bool IsOn(DateTimeOffset now) => now >= Week.Begin(now).AddDays(FirstDay - 1) && now < Week.Begin(now).AddDays(LastDay).AddMinutes(-1);

    public JsonObject Describe(int index) => new()
    {
        ["index"] = index, ["startDay"] = FirstDay, ["startHour"] = 0, ["startMin"] = 0, ["endDay"] = LastDay, ["endHour"] = 23, ["endMin"] = 59,
    };
}
