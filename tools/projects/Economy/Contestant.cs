/*
 * Simulates one player in the contests, with the server's rules and a store in a temporary folder.
 * Visit claims the prizes of finished entries and joins open contests; Count adds the result of a
 * level to the entries that are running. Each part holds one entry at a time, and a claimed one
 * stays until the next Join, which takes number and stage from it. Dispose removes the folder.
 */
using Server = LocalServer;

namespace Economy;

/// <summary>Takes part in the contests by the server's own rules, against the people whom it knows.</summary>
internal sealed class Contestant : IDisposable
{
    private const string Name = "player", Team = "SE-1";

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("economy");
    private readonly Server.Store store;
    private readonly WorldClock clock;
    private readonly Part[] parts;
    private readonly Server.Pace pace = new();

    public Contestant(WorldClock clock)
    {
        this.clock = clock;
        store = Server.Store.Open(folder.FullName);
        var register = new Server.TeamRegister(store);
        register.Keep(Name, new Server.Membership { Team = Team });
        var battle = new Server.TeamBattle(register, new Server.Teams(register, new Server.Profiles(store, register)), static (_, _) => null);
        parts =
        [
            new(Source.GoldCup, ActivitiesGoldCup.Instance, new Server.GoldCup()),
            new(Source.BoatRace, ActivitiesBoatRace.Instance, new Server.BoatRace()),
            new(Source.AirshipRace, ActivitiesAirshipRace.Instance, new Server.AirshipRace()),
            new(Source.TeamBattle, ActivitiesTeamBattle.Instance, battle),
            new(Source.Weekly, ActivitiesWeekly.Instance, new Server.WeeklyContest()),
        ];
    }

    private sealed record Part(Source Source, Contest Game, Server.Contest Rules)
    {
        public Server.Entry? Entry { get; set; }
    }

    public void Count(LevelWin? win)
    {
        if (win is not null) pace.Count(1, clock.Now);
        foreach (var (rules, entry) in parts.Where(static part => part.Entry is { IsClaimed: false }).Select(static part => (part.Rules, part.Entry!)))
        {
            entry.LookAtClock(clock.Now);
            // No win means a lost level, which takes the smallest count of the contest. If that is
            // above zero the loss is skipped below; if it is -1, it costs one cup, but cups don't
            // fall under 0. A win brings its points if the contest knows that count, and otherwise
            // 1.
            var count = win is null ? rules.Counts.Min() : rules.Counts.Contains(win.Points) ? win.Points : 1;
            if (rules.IsOver(entry) || win is null && count > 0) continue;
            entry.Cups = Math.Max(0, entry.Cups + count);
            entry.Counted = clock.Now;
        }
    }

    /// <summary>Takes the prizes of what is over, and joins what is open.</summary>
    public void Visit(Books books)
    {
        foreach (var part in parts)
        {
            part.Entry?.LookAtClock(clock.Now);
            // Prizes come before joining, so one visit can claim an old entry and start the next.
            if (part.Entry is { IsClaimed: false } entry && part.Rules.IsOver(entry))
            {
                entry.IsClaimed = true;
                Pay(books, part.Source, ContestPrize.Of(part.Rules, entry));
            }
            // Skips a contest that is still running for the player, needs a higher level, or isn't
            // open now.
            if (part.Entry is { IsClaimed: false } || Progress.SelectLevel.Value < part.Game.Level || !part.Rules.OpenTimes.Any(time => time.IsOn(clock.Now))) continue;
            Join(part);
            // The last part of the reward makes the number minutes: 15 gives "Life#15#1".
            if (part.Game.LivesForJoining > 0) Pay(books, part.Source, $"Life#{part.Game.LivesForJoining}#1");
        }
    }

    public void Dispose()
    {
        // The store is closed before the folder that it was opened on is deleted.
        store.Dispose();
        folder.Delete(recursive: true);
    }

    private void Join(Part part)
    {
        // The first entry gets number 1 and stage 1; later ones count on, and the rules choose the
        // stage from the last entry.
        var (now, number) = (clock.Now, (part.Entry?.Number ?? 0) + 1);
        var stage = part.Entry is { } last ? part.Rules.StageAfter(last) : 1;
        var perDay = pace.PerDay(now);
        part.Entry = new Server.Entry { Player = Name, Number = number, Stage = stage, Pace = perDay, Start = now, End = part.Rules.EndOf(now, stage, perDay), Seen = now, Counted = now };
        part.Rules.Invite(part.Entry, Server.Region.All[0], new Server.Lot($"{Name} {part.Rules.Name} {number}"));
    }

    /// <summary>
    /// The reward is really paid out inside Note, because the books see only what changes in the
    /// purse.
    /// </summary>
    private static void Pay(Books books, Source source, string reward) =>
        books.Note(source, () => RewardDataManager.Instance.SaveRewardDataByList(new RewardObjs(reward).RewardList, isRefresh: false));
}
