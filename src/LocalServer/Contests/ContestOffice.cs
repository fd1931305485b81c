using System.Globalization;
using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>
/// Runs the contests: tells when one may join and who stands where, counts cups, and hands each contest over once. A contest that is
/// over waits for its player as long as that takes.
/// </summary>
internal sealed class ContestOffice : IFeature
{
    /// <summary>The game may think that a contest is over a moment before the server does.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5);

    /// <summary>The game sends one cup at a time, but a call that it has given up on may arrive after some later ones.</summary>
    private const int CupsRemembered = 20;
    private const int LongestCupName = 32;

    private readonly Contest[] contests;
    private readonly Shelf<Entry> entries;
    private readonly Profiles profiles;

    public ContestOffice(Store store, Profiles profiles, TeamRegister register, Teams teams)
    {
        this.profiles = profiles;
        entries = new(store, "contests", KeptJson.Default.Entry);
        var battle = new TeamBattle(register, teams, (contest, player) => entries[KeyOf(contest, player)]);
        contests = [new BoatRace(), new AirshipRace(), new GoldCup(), battle, new WeeklyContest()];
    }

    public void AddTo(Dictionary<string, Function> functions)
    {
        foreach (var contest in contests)
        {
            Add("getinfo", GetInfo);
            Add("join", Join);
            Add("addcup", AddCup);
            if (contest.ListFunction is { } list) Add(list, GetList);
            if (contest.ClaimFunction is { } claim) Add(claim, Claim);

            void Add(string function, Func<Contest, Call, JsonNode> answer) => functions[$"activities/{contest.Name}_{function}"] = call => answer(contest, call);
        }
    }

    private JsonNode GetInfo(Contest contest, Call call)
    {
        var last = Find(contest, call);
        var current = last is { IsClaimed: false } ? last : null;
        var answer = contest.Describe(current, current?.Stage ?? StageAfter(contest, last), Look(call));
        answer["openTime"] = new JsonArray([.. contest.OpenTimes.Select(static (time, index) => time.Describe(index + 1))]);
        answer["endTime"] = EndOf(current, call);
        answer[contest.IdMember] = current is null ? "" : IdOf(contest, current);
        return answer;
    }

    /// <summary>Somebody who is in a contest already, or has not claimed the last one, gets that one.</summary>
    private JsonNode Join(Contest contest, Call call)
    {
        var entry = Find(contest, call);
        if (entry is null || entry.IsClaimed || (contest.ClaimFunction is null && contest.IsOver(entry))) entry = Begin(contest, call, entry);
        var answer = contest.Describe(entry, entry.Stage, Look(call));
        answer["data"] = IdOf(contest, entry);
        answer["endTime"] = EndOf(entry, call);
        return answer;
    }

    private Entry Begin(Contest contest, Call call, Entry? last)
    {
        // A contest that is claimed by joining the next one can't have closing times.
        if (contest.ClaimFunction is not null && !contest.OpenTimes.Any(time => time.IsOn(call.Now))) throw new RefusalException(Refusal.NotRunning);
        var (number, stage, pace) = ((last?.Number ?? 0) + 1, StageAfter(contest, last), profiles.PaceOf(call.Player, call.Now));
        var end = contest.EndOf(call.Now, stage, pace);
        // Who is back in a part of the week that they have played to its end goes on with the next one.
        if (last is not null && last.Seen >= last.End && last.Ahead == TimeSpan.Zero && contest.EndsWithOpenTime && end <= last.End) end = contest.EndOf(last.End, stage, pace);
        var entry = new Entry { Player = call.Player, Number = number, Stage = stage, Pace = pace, Start = call.Now, End = end, Seen = call.Now, Counted = call.Now };
        contest.Invite(entry, profiles.HomeOf(call.Player), new Lot($"{call.Player} {contest.Name} {number}"));
        Keep(contest, entry);
        return entry;
    }

    /// <summary>Cups that come with a name count once, however often they are sent.</summary>
    private JsonNode AddCup(Contest contest, Call call)
    {
        var name = call.Message.Text("CupID");
        if (call.Message.Number("AddCount") is not { } count || !contest.Counts.Contains(count) || name?.Length > LongestCupName) throw new RefusalException(Refusal.WrongMember);
        if (Find(contest, call) is not { IsClaimed: false } entry) throw new RefusalException(Refusal.NotRunning);
        if (!entry.LastCups.Contains(name))
        {
            if (contest.IsOver(entry)) throw new RefusalException(Refusal.NotRunning);
            (entry.Cups, entry.Counted) = (Math.Max(0, entry.Cups + count), entry.Seen);
            if (name is not null) entry.LastCups = [.. entry.LastCups.Append(name).TakeLast(CupsRemembered)];
            Keep(contest, entry);
        }
        return contest.Describe(entry, entry.Stage, Look(call));
    }

    /// <summary>The standings can also be read after the claim, until the next contest begins.</summary>
    private JsonNode GetList(Contest contest, Call call) =>
        contest.DescribeList(Find(contest, call) ?? throw new RefusalException(Refusal.NotRunning), Look(call));

    /// <summary>Says yes again to somebody who didn't hear it the first time.</summary>
    private JsonNode Claim(Contest contest, Call call)
    {
        var entry = Find(contest, call) ?? throw new RefusalException(Refusal.NothingToTake);
        if (entry.Seen < entry.End && entry.Seen + Patience >= entry.End) entry.Seen = entry.End;
        if (!contest.IsOver(entry)) throw new RefusalException(Refusal.NothingToTake);
        entry.IsClaimed = true;
        Keep(contest, entry);
        return new JsonObject();
    }

    private Entry? Find(Contest contest, Call call)
    {
        if (entries[KeyOf(contest, call.Player)] is not { } entry) return null;
        entry.LookAtClock(call.Now);
        if (!contest.IsIn(entry)) entry.IsClaimed = true;
        Keep(contest, entry);
        return entry;
    }

    private void Keep(Contest contest, Entry entry) => entries[KeyOf(contest, entry.Player)] = entry;

    private Func<string, JsonObject> Look(Call call) => name => profiles.Show(name, call.Now);

    private static int StageAfter(Contest contest, Entry? last) => last is null ? 1 : contest.StageAfter(last);

    private static string KeyOf(Contest contest, string player) => $"{contest.Name} {player}";

    private static string IdOf(Contest contest, Entry entry) => $"{contest.Name}-{entry.Number}";

    private static string EndOf(Entry? entry, Call call) =>
        entry is null ? "0" : entry.GetEnd(call.Now).ToUnixTimeMilliseconds().ToString(CultureInfo.InvariantCulture);
}
