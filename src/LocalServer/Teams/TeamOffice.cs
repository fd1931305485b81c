/*
 * Answers the calls about teams: handlers check the wish against the register, the described teams
 * and the player's level, and throw a RefusalException when it can't be granted. Otherwise they
 * write the change and, when somebody comes or goes, tell the team's chat. Founding, joining and
 * changing teams end in Enter; leaving and changing pass through Leave, which also settles who
 * leads next. Teams and memberships come off the register as copies, so a change counts only once
 * Keep has put it back.
 */
using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>Lets players look for teams, found, join and leave them, and leaders look after theirs.</summary>
internal sealed class TeamOffice(TeamRegister register, Teams teams, TeamChat chat, Profiles profiles) : IFeature
{
    private const int LongestName = 20;
    private const int LongestDescription = 120;
    /// <summary>
    /// Required levels go in these steps, up to the caller's level or what the team asks for
    /// already. At level 130 a leader may set 0, 50 or 100, but 150 only when the team already asks
    /// for 150 or more.
    /// </summary>
    private const int LevelStep = 50;
    private const int FirstLevel = 21;
    private const int Suggestions = 15;

    /// <summary>So long a founder is alone in the team at least.</summary>
    private static readonly TimeSpan FirstVisit = TimeSpan.FromMinutes(1);

    /// <summary>
    /// The function users/getUserInfo must be in the dictionary before this runs, or its lookup
    /// throws.
    /// </summary>
    public void AddTo(Dictionary<string, Function> functions)
    {
        functions["team/create"] = Create;
        functions["team/join"] = call => Join(call, call.Message.Text("TeamID"), mayLeave: false);
        functions["team/change"] = call => Join(call, call.Message.Text("NewTeamID"), mayLeave: true);
        functions["team/leave"] = LeaveTeam;
        functions["team/update"] = Update;
        functions["team/kickout"] = KickOut;
        functions["team/getInfo"] = GetInfo;
        functions["team/getOwn"] = GetOwn;
        functions["team/getRandom"] = GetRandom;
        functions["team/search"] = Search;

        // A player's own record tells the team as well.
        var getUser = functions["users/getUserInfo"];
        // Calls the function that was registered before, held in getUser; looking it up by name at
        // call time would find this wrapper again and never end.
        functions["users/getUserInfo"] = call =>
        {
            var record = getUser(call).AsObject();
            if ((string?)record["UID"] == call.Player && register.Of(call.Player).Team is { } team) record["TeamInfo"] = teams.Describe(team, call.Now);
            return record;
        };
    }

    private JsonNode Create(Call call)
    {
        if (register.Of(call.Player).Team is not null) throw new RefusalException(Refusal.InATeam);
        var home = profiles.HomeOf(call.Player);
        var name = Written(call, "Name", LongestName);
        if (name == "") throw new RefusalException(Refusal.WrongMember);
        if (teams.Around(home).Any(team => string.Equals(teams.NameOf(team), name, StringComparison.OrdinalIgnoreCase))) throw new RefusalException(Refusal.NameTaken);
        // One more than the highest number among the founded teams of the home region. With 7 and
        // 9 taken the next is 10; with none, the default makes it Team.FirstFounded.
        var numbers = register.Founded.Select(static team => Company.FindTeam(team.Id)!).Where(team => team.Region == home).Select(static team => team.Number);
        var id = $"{home.Code}-{numbers.DefaultIfEmpty(Team.FirstFounded - 1).Max() + 1}";
        register.Keep(id, new PlayersTeam
        {
            Name = name,
            Logo = Logo(call),
            Region = call.Message.Text("Region") is { Length: 2 } region ? region : home.Code,
            Description = Written(call, "Desc", LongestDescription),
            RequiredLevel = RequiredLevel(call, kept: 0),
            IsOpen = call.Message.Text("Type") == "Open",
            Leader = call.Player,
            NextVisit = call.Now + FirstVisit,
        });
        return Enter(call, id);
    }

    /// <summary>
    /// Joining and changing differ only in mayLeave: without it, a player who is in another team is
    /// refused.
    /// </summary>
    private JsonNode Join(Call call, string? id, bool mayLeave)
    {
        var own = register.Of(call.Player).Team;
        // The answer to an earlier try may have been lost.
        if (own is not null && own == id) return GetOwn(call);
        if (own is not null && !mayLeave) throw new RefusalException(Refusal.InATeam);
        var team = id is null ? null : teams.Describe(id, call.Now);
        if (team is null) throw new RefusalException(Refusal.UnknownTeam);
        if (team.Text("Type") != "Open") throw new RefusalException(Refusal.TeamClosed);
        if (team.Number("Capacity") >= Teams.MostMembers) throw new RefusalException(Refusal.TeamFull);
        if (LevelOf(call) < team.Number("RequiredLevel")) throw new RefusalException(Refusal.LevelTooLow);
        // Comes after the checks above, because leaving can hand the old team to somebody else or
        // even end it.
        if (own is not null) Leave(call.Player, call.Now);
        return Enter(call, id!);
    }

    private JsonObject Enter(Call call, string id)
    {
        if (LevelOf(call) < FirstLevel) throw new RefusalException(Refusal.LevelTooLow);
        // Has to be read here and not earlier: on a change of teams, Leave has just put back its
        // own copy.
        var membership = register.Of(call.Player);
        (membership.Team, membership.Joined) = (id, call.Now);
        register.Keep(call.Player, membership);
        chat.Tell(id, ChatType.JoinedTeam, call.Player, call.Now);
        return GetOwn(call);
    }

    private JsonNode LeaveTeam(Call call)
    {
        Leave(call.Player, call.Now);
        return new JsonObject();
    }

    /// <summary>
    /// The membership is cleared and kept first, so PlayersIn no longer yields the leaver when a
    /// new leader is sought. Teams that no player founded have nothing more to settle.
    /// </summary>
    private void Leave(string player, DateTimeOffset now)
    {
        var membership = register.Of(player);
        var id = membership.Team ?? throw new RefusalException(Refusal.NoTeam);
        membership.Team = null;
        register.Keep(player, membership);
        chat.Tell(id, ChatType.LeaveTeam, player, now);
        if (register.FindFounded(id) is not { } team) return;
        // Players come before those who exist only here.
        var others = register.PlayersIn(id).OrderBy(static member => member.Membership.Joined).Select(static member => member.Player);
        // The player who joined earliest inherits the team, then the first newcomer who is in it
        // now. The empty name means that nobody is left.
        if (team.Leader == player) team.Leader = others.Concat(teams.NewcomersIn(id, now)).FirstOrDefault("");
        // Keeping null takes the team off its shelf.
        register.Keep(id, team.Leader == "" ? null : team);
        // Create can give the number of an ended team out again, so its chat must not outlive it.
        if (team.Leader == "") chat.Forget(id);
    }

    private JsonNode Update(Call call)
    {
        // What is refused further down leaves the kept team as it was, since only this copy has
        // been changed by then.
        var (id, team) = OwnTeam(call);
        (team.Description, team.RequiredLevel, team.IsOpen) = (Written(call, "Desc", LongestDescription), RequiredLevel(call, team.RequiredLevel), call.Message.Text("Type") == "Open");
        // Unlike the description, which becomes empty when it isn't sent, the logo stays as it is.
        if (call.Message.ContainsKey("Logo")) team.Logo = Logo(call);
        // A visit time that has passed, perhaps while the team was closed, moves up to now; one
        // still to come stays.
        if (team.IsOpen && team.NextVisit < call.Now) team.NextVisit = call.Now;
        register.Keep(id, team);
        return new JsonObject();
    }

    private JsonNode KickOut(Call call)
    {
        // Must precede OwnTeam: the team read there is a copy, and keeping it would overwrite
        // whatever changed on the shelf in between.
        chat.LiveOn(call.Player, call.Now);
        var (id, team) = OwnTeam(call);
        var name = call.Message.Text("KickoutUID");
        if (name is null || name == call.Player || !teams.MembersOf(id, call.Now).Contains(name)) throw new RefusalException(Refusal.UnknownPlayer);
        // Whoever goes still hears of it.
        chat.Tell(id, ChatType.KickOutTeam, call.Player, call.Now, name);
        // Newcomers are listed in the team itself, so a successful removal is kept there. Anybody
        // else is a player, whose own membership says where they belong.
        if (team.Newcomers.Remove(name)) register.Keep(id, team);
        else
        {
            var membership = register.Of(name);
            membership.Team = null;
            register.Keep(name, membership);
        }
        return new JsonObject();
    }

    private JsonNode GetInfo(Call call)
    {
        var id = call.Message.Text("TeamID") ?? throw new RefusalException(Refusal.WrongMember);
        var team = teams.Describe(id, call.Now) ?? throw new RefusalException(Refusal.UnknownTeam);
        return new JsonObject { ["data"] = team, ["users"] = teams.DescribeMembers(id, call.Now) };
    }

    private JsonObject GetOwn(Call call) => new() { ["teamInfo"] = register.Of(call.Player).Team is { } id ? teams.Describe(id, call.Now) : null };

    /// <summary>Teams that would take the player, and speak the same language. Every day there are others.</summary>
    private JsonNode GetRandom(Call call)
    {
        // The lot depends on the player and the date, not the time, so asking again on the same
        // day draws from the same lot.
        var (level, lot) = (LevelOf(call), new Lot($"{call.Player} {call.Now.Date.Ticks}"));
        var home = profiles.HomeOf(call.Player);
        // Teams of the home region come first, the best 30 go into the draw, and 15 of those are
        // answered. If 40 fit and 12 are from home, these 12 and 18 others are drawn from.
        return Answer(teams.Around(home).Where(team => Company.FindTeam(team)!.Region.Language == home.Language).Select(team => teams.Describe(team, call.Now)!)
            .Where(team => team.Text("Type") == "Open" && team.Number("Capacity") < Teams.MostMembers && team.Number("RequiredLevel") <= level)
            .OrderBy(team => team.Text("Region") == home.Code ? 0 : 1).Take(Suggestions * 2).Index()
            .OrderBy(team => lot.Share(Question.Field, team.Index)).Take(Suggestions).Select(static team => team.Item));
    }

    private JsonNode Search(Call call)
    {
        var wanted = call.Message.Text("Search")?.Trim() is { Length: > 0 } text ? text : throw new RefusalException(Refusal.WrongMember);
        // Finds any part of a name, whatever its case. Closed and full teams are found too; Join
        // is what refuses them.
        var found = teams.Around(profiles.HomeOf(call.Player)).Where(team => teams.NameOf(team).Contains(wanted, StringComparison.OrdinalIgnoreCase));
        return Answer(found.Select(team => teams.Describe(team, call.Now)!));
    }

    private static JsonObject Answer(IEnumerable<JsonObject> found) => new() { ["data"] = new JsonArray([.. found]) };

    /// <summary>
    /// Being in no team, in one that no player founded, or not leading it all end in the same
    /// refusal. Callers must Keep the copy they change.
    /// </summary>
    private (string Id, PlayersTeam Team) OwnTeam(Call call) =>
        register.Of(call.Player).Team is { } id && register.FindFounded(id) is { } team && team.Leader == call.Player
            ? (id, team)
            : throw new RefusalException(Refusal.NotTheLeader);

    /// <summary>
    /// A player without a known profile or level counts as level 1, which is below FirstLevel, so
    /// Enter refuses them.
    /// </summary>
    private int LevelOf(Call call) => profiles.Find(call.Player, call.Now)?.Number("Level") ?? 1;

    /// <param name="kept">What the team asks for so far. Whoever inherits it may not have got that far.</param>
    private int RequiredLevel(Call call, int kept) =>
        call.Message.Number("RequiredLevel") is { } level and >= 0 && level % LevelStep == 0 && level <= Math.Max(LevelOf(call), kept)
            ? level
            : throw new RefusalException(Refusal.WrongMember);

    /// <summary>
    /// Besides LogoImg, only Team.LogoName followed by exactly one digit from 1 to 5 passes.
    /// </summary>
    private static string Logo(Call call) =>
        call.Message.Text("Logo") is { } logo && (logo == "LogoImg" || logo is [.. Team.LogoName, >= '1' and <= '5']) ? logo : throw new RefusalException(Refusal.WrongMember);

    private static string Written(Call call, string member, int longest) => Writing.Check(call.Message.Text(member) ?? "", longest);
}
