/*
 * Keeps one ChatLog for a team and answers two calls: chat_init returns the messages and an
 * address for listening, and handleWebSocketHttp takes a text, a request for lives or a gift of
 * one. Change is the path for writing: it opens the log, which lets TeamLife catch up with the
 * time, applies the change and puts the log back on the shelf. Post and Help alter only the log
 * they are given, so their caller has to see that it is stored. What they send waits in Listeners
 * until its Send is called.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace LocalServer;

/// <summary>What the members of a team write to each other, and the lives that they give.</summary>
internal sealed class TeamChat : IFeature
{
    private const int LongestText = 120;
    private const int MostKept = 80;

    private static readonly TimeSpan BetweenRequests = TimeSpan.FromHours(4);

    /// <summary>The game's clock may be ahead by this.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(1);

    private readonly Shelf<ChatLog> logs;
    private readonly TeamRegister register;
    private readonly Profiles profiles;
    private readonly GivenLives lives;
    private readonly Listeners listeners;
    private readonly TeamLife life;

    public TeamChat(Store store, TeamRegister register, Teams teams, Profiles profiles, GivenLives lives, Listeners listeners)
    {
        logs = new(store, "chats", KeptJson.Default.ChatLog);
        (this.register, this.profiles, this.lives, this.listeners) = (register, profiles, lives, listeners);
        life = new TeamLife(this, register, teams);
        // Mates help while the player does something else.
        lives.Asked += (player, now) => LiveOn(player, now);
    }

    public void AddTo(Dictionary<string, Function> functions)
    {
        functions["chat_init"] = Open;
        functions["handleWebSocketHttp"] = Receive;
    }

    /// <summary>Lets the time go by in a player's team: its other members write, help, come and go.</summary>
    public void LiveOn(string player, DateTimeOffset now)
    {
        if (register.Of(player).Team is { } team) Open(team, now);
    }

    /// <summary>Tells a team what happened to one of its members.</summary>
    public void Tell(string team, ChatType type, string member, DateTimeOffset now, string data = "") => Change(team, now, log =>
    {
        Post(log, team, type, member, now, data);
        // The leader of a founded team gets no welcome. Where FindFounded gives null, the
        // comparison holds for whoever joins, and they are welcomed.
        if (type == ChatType.JoinedTeam && register.FindFounded(team)?.Leader != member) life.Answer(log, "welcome", member, now);
    });

    public void Forget(string team) => logs[team] = null;

    public string? NameOf(string member, DateTimeOffset now) => profiles.Find(member, now)?.Text("Name");

    /// <summary>Adds a message and sends it to all players in the team, also to the one who wrote it.</summary>
    public void Post(ChatLog log, string team, ChatType type, string author, DateTimeOffset time, string data = "")
    {
        // Name, head and frame are copied into the message, so older messages keep those that the
        // author had when writing.
        var message = By(author, time) with
        {
            MessageID = $"{Guid.NewGuid():N}", TeamID = team, MessageType = type, MessageData = data, MaxHelpCount = type == ChatType.Help ? ChatMessage.Lives : 0,
        };
        log.Messages.Add(message);
        // Messages come in one at a time, so dropping one is enough: the 81st pushes out the
        // oldest, even if that is a request still open for help.
        if (log.Messages.Count > MostKept) log.Messages.RemoveAt(0);
        Send(message);
    }

    /// <summary>Gives a life to somebody who asked for some. False when that is not possible.</summary>
    public bool Help(ChatLog log, string request, string helper, DateTimeOffset now)
    {
        // A request that is full or was pushed out of the log is no longer found, and the help
        // fails.
        var at = log.Messages.FindIndex(message => message.MessageID == request && message.MessageType == ChatType.Help);
        // Nobody can help themselves, or help twice with the same request.
        if (at < 0 || log.Messages[at] is var asked && (asked.UserID == helper || asked.Helpers().Contains(helper))) return false;
        // The helpers are kept in the text itself: "a#b" becomes "a#b#c" when c helps. With four
        // helpers the request stays in its place; the fifth completes it, and it leaves the log.
        asked = asked with { MessageData = string.Join('#', asked.Helpers().Append(helper)) };
        if (asked.Helpers().Length < ChatMessage.Lives) log.Messages[at] = asked;
        else log.Messages.RemoveAt(at);
        // An asker whom Company doesn't know gets the life through GivenLives. One whom it knows
        // gets none, but a grateful answer is asked of TeamLife, unless Company knows the helper
        // too.
        if (Company.Find(asked.UserID) is null) lives.Give(asked.UserID, By(helper, now).UserName);
        else if (Company.Find(helper) is null) life.Answer(log, "grateful", helper, now, by: asked.UserID);
        // This goes out under the ID of the request and with its new list of helpers, but isn't
        // added to the log as a message of its own.
        Send(asked with { MessageType = ChatType.HelpOther, ActionUserID = helper });
        return true;
    }

    private JsonNode Open(Call call)
    {
        var team = OwnTeam(call);
        var log = Open(team, call.Now);
        // Whoever was sent away and came back must not go again.
        var messages = log.Messages.Where(message => message.MessageType != ChatType.KickOutTeam || message.MessageData != call.Player);
        // Invite replaces the player's former line, so the key from an earlier answer opens
        // nothing any more.
        return new JsonObject
        {
            ["url"] = $"{call.ChatAddress}?k={listeners.Invite(call.Player)}",
            ["mgsList"] = new JsonArray([.. messages.Select(static message => JsonSerializer.SerializeToNode(message, KeptJson.Default.ChatMessage))]),
        };
    }

    private JsonNode Receive(Call call)
    {
        var team = OwnTeam(call);
        // Only the type, the text and the ID of a request are read from what the game sends.
        // Author, team and time come from the call, whatever the message says about them.
        var message = Members.TryRead(call.Message.Text("chat_message") ?? "") ?? throw new RefusalException(Refusal.WrongMember);
        var data = message.Text("MessageData") ?? "";
        switch ((ChatType?)message.Number("MessageType"))
        {
            case ChatType.OnLine: break;
            case ChatType.Text:
                // What Check returns is written in place of the player's own text. It may be
                // empty, and then nothing is posted.
                data = Writing.Check(data, LongestText);
                if (data == "") throw new RefusalException(Refusal.WrongMember);
                Change(team, call.Now, log =>
                {
                    Post(log, team, ChatType.Text, call.Player, call.Now, data);
                    life.Listen(log, data, call.Player, call.Now);
                });
                break;
            case ChatType.Help: AskForLives(call, team); break;
            case ChatType.HelpOther:
                Change(team, call.Now, log =>
                {
                    // The exception leaves Change before the log is put back, and skips the lines
                    // below, so a failed help doesn't count for the helper.
                    if (!Help(log, message.Text("MessageID") ?? "", call.Player, call.Now)) throw new RefusalException(Refusal.NothingToTake);
                });
                var helper = register.Of(call.Player);
                helper.CountHelp(call.Now);
                register.Keep(call.Player, helper);
                break;
            default: throw new RefusalException(Refusal.WrongMember);
        }
        return new JsonObject();
    }

    private void AskForLives(Call call, string team)
    {
        // After a request at 12:00 the next is refused until 15:59: four hours, less the minute of
        // patience.
        var membership = register.Of(call.Player);
        // A time that is still to come was seen on a wrong clock.
        if (membership.Asked <= call.Now && membership.Asked + BetweenRequests - Patience > call.Now) throw new RefusalException(Refusal.TooSoon);
        membership.Asked = call.Now;
        register.Keep(call.Player, membership);
        Change(team, call.Now, log =>
        {
            // The old request goes together with its list of helpers, so a player has one at most,
            // and mates who helped before can help again.
            log.Messages.RemoveAll(message => message.MessageType == ChatType.Help && message.UserID == call.Player);
            Post(log, team, ChatType.Help, call.Player, call.Now);
        });
    }

    private void Change(string team, DateTimeOffset now, Action<ChatLog> change)
    {
        var log = Open(team, now);
        change(log);
        logs[team] = log;
    }

    /// <summary>What is written in the team until now. While nothing happens there, nothing is kept anew.</summary>
    private ChatLog Open(string team, DateTimeOffset now)
    {
        // A team without a log starts with an empty one. It reaches the shelf when LiveOn returns
        // true, or when Change stores it.
        var log = logs[team] ?? new ChatLog();
        if (life.LiveOn(log, team, now)) logs[team] = log;
        return log;
    }

    private string OwnTeam(Call call) => register.Of(call.Player).Team ?? throw new RefusalException(Refusal.NoTeam);

    private ChatMessage By(string author, DateTimeOffset time)
    {
        // An author without a profile still gets a message, with empty names and 0 for the pass.
        var person = profiles.Find(author, time) ?? [];
        return new ChatMessage
        {
            UserID = author, Timestamp = time.ToUnixTimeMilliseconds(), UserName = person.Text("Name") ?? "", DisplayHead = person.Text("DisplayHead") ?? "",
            HeadFrame = person.Text("HeadFrame") ?? "", FarmPassEndTime = person.Number("FarmPassEndTime") ?? 0,
        };
    }

    private void Send(ChatMessage message)
    {
        var text = JsonSerializer.Serialize(message, KeptJson.Default.ChatMessage);
        // Players who have no line open need no check here, since Listeners passes over them when
        // it sends.
        foreach (var (player, _) in register.PlayersIn(message.TeamID)) listeners.Write(player, text);
    }
}
