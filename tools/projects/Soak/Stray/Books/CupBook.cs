using Server = LocalServer;

namespace Soak;

/// <summary>Each level counts once in a contest: never more often, and not less as long as the contest runs.</summary>
internal sealed class CupBook(Server.Contest rules, Func<Contest> inGame, ServerBooks server, Diary diary) : Book
{
    /// <summary>What the levels count that were played in it. Not all must: the game may not have known that it takes part.</summary>
    private readonly List<(int Cups, bool MustCount)> played = [];

    private Server.Entry? entry;

    /// <summary>The game has shown this contest as running, and has not lost its progress since.</summary>
    private bool isKnown;

    public override string? Outstanding
    {
        get
        {
            if (!IsRunning()) return null;
            var (least, most) = (Add(played.Where(static level => level.MustCount || level.Cups < 0)), Add(played.Where(static level => level.MustCount || level.Cups > 0)));
            return entry!.Cups >= least && entry.Cups <= most ? null : $"{rules.Name}: the server has {entry.Cups} cups for levels that are worth {least}";
        }
    }

    public override void Open()
    {
        LevelResult.Won.Add(win => Play(rules.Counts.Contains(win.Points) ? win.Points : 1));
        if (rules.Counts.Contains(-1)) LevelResult.Lost.Add(_ => Play(-1));
    }

    public override void Served(string function)
    {
        // The game gives up a battle with its team. Who comes back to both goes on in it, without the levels from between.
        if (function is "team/join" or "team/change" && entry?.Team is not null) Restored();
        if (!function.Contains(rules.Name)) return;
        var last = entry;
        entry = server.EntryIn(rules);
        if (entry is null) return;
        if (entry.Number != last?.Number)
        {
            diary.Book($"{rules.Name} joined");
            played.Clear();
            isKnown = false;
        }
        else if (entry.Cups != last.Cups) diary.Book("cups counted", $"in {rules.Name}: {entry.Cups}");
        var most = Add(played.Where(static level => level.Cups > 0));
        if (entry.Cups > most) diary.Troubles.Add($"{rules.Name}: the server has {entry.Cups} cups for levels that are worth {most}");
    }

    public override void Heard(string function, Gain gain)
    {
        if (!function.Contains(rules.Name)) return;
        isKnown |= inGame().GetState() == ActivitieState.Continue;
        // It may run again once the clock is corrected, but what was refused meanwhile is gone.
        if (!IsRunning()) Excuse();
    }

    // What waited may still come, with the record that the server had.
    public override void Restored()
    {
        isKnown = false;
        Excuse();
    }

    private void Excuse()
    {
        for (var i = 0; i < played.Count; i++) played[i] = played[i] with { MustCount = false };
    }

    private void Play(int cups)
    {
        if (entry is { IsClaimed: false }) played.Add((cups, isKnown && inGame().GetState() != ActivitieState.Finished));
    }

    private bool IsRunning()
    {
        if (server.EntryIn(rules) is not { IsClaimed: false } now) return false;
        now.LookAtClock(Outside.Current.Now);
        return rules.IsIn(now) && !rules.IsOver(now);
    }

    private int Add(IEnumerable<(int Cups, bool MustCount)> levels) => levels.Aggregate(0, static (sum, level) => Math.Max(0, sum + level.Cups));
}
