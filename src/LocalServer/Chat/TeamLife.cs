using System.Globalization;

namespace LocalServer;

/// <summary>
/// What the members of a team do in it who exist only here. They talk now and then about what happens to them, answer, ask for lives
/// and give some, come and go. What they did while nobody looked is made up when somebody does.
/// </summary>
internal sealed class TeamLife(TeamChat chat, TeamRegister register, Teams teams)
{
    /// <summary>Nobody reads what is older.</summary>
    private static readonly TimeSpan Memory = TimeSpan.FromHours(30);

    private static readonly TimeSpan Step = TimeSpan.FromMinutes(1);

    /// <summary>How often a day somebody has something to say, and how often somebody is out of lives.</summary>
    private const int Talks = 16;
    private const int Requests = 5;

    /// <summary>Players' own teams grow no further by themselves.</summary>
    private const int MostNewcomers = 34;

    /// <summary>Members of the team who are to come yet in what is being made up.</summary>
    private readonly HashSet<string> toCome = [];

    /// <summary>Lets everything happen until now that has not happened yet. False when that was nothing: then it can be looked for again.</summary>
    public bool LiveOn(ChatLog log, string team, DateTimeOffset now)
    {
        // After the clock was set back, the team goes on from there.
        var hasHappened = log.Seen > now;
        if (hasHappened) log.Seen = now;
        var start = log.Seen > now - Memory ? log.Seen : now - Memory;
        var events = ComeAndGo(log, team, start, now).Concat(Days(log, team, start, now))
            .Where(happening => happening.Time > start).OrderBy(static happening => happening.Time).ToList();
        hasHappened |= events.Count > 0;
        for (var time = start; time < now;)
        {
            time = time + Step < now ? time + Step : now;
            for (; events.Count > 0 && events[0].Time <= time; events.RemoveAt(0)) events[0].Happen(events[0].Time);
            foreach (var line in log.Planned.Where(line => line.Time <= time).ToList())
            {
                hasHappened |= log.Planned.Remove(line);
                Say(log, team, line.Occasion, chat.NameOf(line.To, time) ?? line.To, line.By ?? FindAwake(team, time, new Lot(line.To), isForced: true, line.To), time);
            }
            hasHappened |= GiveLives(log, team, time);
        }
        log.Seen = now;
        return hasHappened;
    }

    /// <summary>Lets somebody answer a player in a moment.</summary>
    public void Answer(ChatLog log, string occasion, string player, DateTimeOffset now, string? by = null)
    {
        var lot = new Lot($"{occasion} {player} {now.Ticks}");
        log.Planned.Add(new PlannedLine(now.AddSeconds(lot.Between(12, 50, Question.Arrival)), occasion, player, by));
    }

    /// <summary>Lets mates answer what a player writes, if they understand it.</summary>
    public void Listen(ChatLog log, string text, string player, DateTimeOffset now)
    {
        if (Phrases.Understand(text) is { } occasion) Answer(log, occasion, player, now);
    }

    private IEnumerable<(DateTimeOffset Time, Action<DateTimeOffset> Happen)> Days(ChatLog log, string team, DateTimeOffset start, DateTimeOffset now)
    {
        for (var day = start.UtcDateTime.Date; day <= now.UtcDateTime.Date; day = day.AddDays(1))
            for (var number = 0; number < Talks + Requests; number++)
            {
                var lot = new Lot($"{team} {day.Ticks} {number}");
                var time = new DateTimeOffset(day, default).AddDays(lot.Share(Question.Arrival));
                if (time <= now) yield return (time, number < Talks ? moment => Talk(log, team, lot, moment) : moment => Ask(log, team, lot, moment));
            }
    }

    private void Talk(ChatLog log, string team, Lot lot, DateTimeOffset time)
    {
        if (FindAwake(team, time, lot) is not { } name || Company.Find(name) is not { } person) return;
        var level = person.WinsAt(time);
        var hard = Enumerable.Range(0, 4).Select(ago => level - ago).FirstOrDefault(static won => won % 10 is 5 or 9);
        var hour = (time.UtcDateTime.Hour + person.Team.Region.HoursAhead + 24) % 24;
        // Once somebody has spoken about a level, that is enough.
        var isTold = !log.Said.TryAdd($"{name} {hard}", time);
        var (occasion, about) = lot.Below(10, Question.Head) switch
        {
            < 5 when level < Person.TopLevel && hard > 0 && !isTold => ("passed", hard),
            < 6 when level < Person.TopLevel - 1 && (level + 1) % 10 is 5 or 9 => ("stuck", level + 1),
            < 7 => ("farm", 0),
            7 => ("fight", 0),
            _ => (hour switch { < 6 => "night", < 11 => "morning", < 17 => "day", < 23 => "evening", _ => "night" }, 0),
        };
        Say(log, team, occasion, about.ToString(CultureInfo.InvariantCulture), name, time);
    }

    private void Say(ChatLog log, string team, string occasion, string about, string? by, DateTimeOffset time)
    {
        if (by is null || Company.Find(by) is not { } person) return;
        var line = Phrases.Find(log, person.Team.Region.Language, occasion, about, new Lot($"{by} {time.Ticks}"), time);
        if (line is not null) chat.Post(log, team, ChatType.Text, by, time, line);
    }

    private void Ask(ChatLog log, string team, Lot lot, DateTimeOffset time)
    {
        var open = log.Messages.Where(static message => message.MessageType == ChatType.Help).ToList();
        if (open.Count > 2 || FindAwake(team, time, lot) is not { } name || open.Exists(message => message.UserID == name)) return;
        chat.Post(log, team, ChatType.Help, name, time);
    }

    private bool GiveLives(ChatLog log, string team, DateTimeOffset time)
    {
        var isAnyGiven = false;
        foreach (var request in log.Messages.Where(static message => message.MessageType == ChatType.Help).ToList())
        {
            var (helpers, lot) = (request.Helpers(), new Lot($"{request.UserID} {request.Timestamp}"));
            var isPlayer = Company.Find(request.UserID) is null;
            var seconds = 0.0;
            for (var number = 0; number <= helpers.Length; number++) seconds += SecondsToHelp(isPlayer, number, lot);
            if ((time.ToUnixTimeMilliseconds() - request.Timestamp) / 1000.0 < seconds) continue;
            var mates = teams.NewcomersIn(team, time).Where(mate => mate != request.UserID && !helpers.Contains(mate)).ToList();
            if (mates.Count > 0) isAnyGiven |= chat.Help(log, request.MessageID, mates[lot.Below(mates.Count, Question.Helps, helpers.Length)], time);
        }
        return isAnyGiven;
    }

    // A player gets all lives within minutes. Others leave one to the player for some hours.
    private static double SecondsToHelp(bool isPlayer, int number, Lot lot) =>
        isPlayer ? lot.Between(15, number == 0 ? 50 : 120, Question.Arrival, number)
        : number < ChatMessage.Lives - 1 ? lot.Between(200, 3000, Question.Arrival, number)
        : lot.Between(4, 8, Question.Arrival, number) * 3600;

    private IEnumerable<(DateTimeOffset Time, Action<DateTimeOffset> Happen)> ComeAndGo(ChatLog log, string team, DateTimeOffset start, DateTimeOffset now)
    {
        var moves = register.FindFounded(team) is { } founded ? Grow(founded, team, now) : [.. Turn(Company.FindTeam(team)!, start, now)];
        toCome.Clear();
        toCome.UnionWith(moves.Where(move => move.Type == ChatType.JoinedTeam && move.Time > start).Select(static move => move.Name));
        return moves.Select(move => (move.Time, (Action<DateTimeOffset>)(time =>
        {
            toCome.Remove(move.Name);
            chat.Post(log, team, move.Type, move.Name, time);
            if (move.Type == ChatType.JoinedTeam) Answer(log, "welcome", move.Name, time);
        })));
    }

    private static IEnumerable<(DateTimeOffset Time, ChatType Type, string Name)> Turn(Team team, DateTimeOffset start, DateTimeOffset now)
    {
        for (var place = 0; place < team.Places; place++)
        {
            var (before, after) = (Person.At(team, place, start), Person.At(team, place, now));
            if (before.Left > start && before.Left <= now) yield return (before.Left, ChatType.LeaveTeam, before.Id);
            if (after.Joined > start && after.Joined <= now) yield return (after.Joined, ChatType.JoinedTeam, after.Id);
        }
    }

    private List<(DateTimeOffset Time, ChatType Type, string Name)> Grow(PlayersTeam team, string id, DateTimeOffset now)
    {
        var moves = team.Newcomers.Select(static name => Company.Find(name)!).Where(person => person.Left <= now)
            .Select(static person => (person.Left, ChatType.LeaveTeam, person.Id)).ToList();
        team.Newcomers.RemoveAll(name => moves.Exists(move => move.Id == name));
        // The clock may have been set back, or nobody was there for long.
        if (team.NextVisit > now.AddDays(2)) team.NextVisit = now;
        if (team.IsOpen && team.NextVisit < now.AddDays(-20)) team.NextVisit = now.AddDays(-20);
        while (team.IsOpen && team.NextVisit <= now)
        {
            var (time, home) = (team.NextVisit, Company.FindTeam(id)!);
            var person = Person.At(home, team.Visits++ % home.Places, time);
            if (team.Newcomers.Count < MostNewcomers && person.IsInTeam(now) && person.WinsAt(time) >= team.RequiredLevel && !team.Newcomers.Contains(person.Id))
            {
                team.Newcomers.Add(person.Id);
                moves.Add((time, ChatType.JoinedTeam, person.Id));
            }
            // The first come within minutes, ten by the next day.
            team.NextVisit = time.AddMinutes(6 * Math.Pow(1 + team.Newcomers.Count, 1.4));
        }
        register.Keep(id, team);
        return moves;
    }

    /// <summary>Somebody who has just played; null when all are away.</summary>
    /// <param name="isForced">Then somebody comes back.</param>
    private string? FindAwake(string team, DateTimeOffset time, Lot lot, bool isForced = false, string? except = null)
    {
        var here = teams.NewcomersIn(team, time).Where(name => name != except && !toCome.Contains(name)).ToList();
        var awake = here.Where(name => Company.Find(name) is { } person && person.WinsAt(time) > person.WinsAt(time.AddMinutes(-45))).ToList();
        if (awake.Count == 0 && isForced) awake = here;
        return awake.Count > 0 ? awake[lot.Below(awake.Count, Question.Name)] : null;
    }
}
