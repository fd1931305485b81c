using System.Collections.Concurrent;
using System.Text.Json.Nodes;

namespace Game;

/// <summary>
/// Keeps the messages of the team as the server has them. A line brings what is new; whenever it breaks, whatever the reason, all messages
/// are fetched again together with another line, so that nothing is missing and nothing comes twice.
/// </summary>
public sealed partial class TeamMessageService
{
    private const float FirstPause = 1, LongestPause = 30;

    /// <summary>A line that ends within so many seconds has not worked.</summary>
    private const float SteadyTime = 10;

    /// <summary>Seconds in which everybody sees that a request got all its lives.</summary>
    private const float FullTime = 0.6f;

    /// <summary>Older ones go, as they do on the server.</summary>
    private const int MostMessages = 80;

    /// <summary>Ends the line that is open.</summary>
    private static CancellationTokenSource? line;

    private readonly List<MessageInfo> messages = [];
    private Routine? talk;
    private bool isWaiting;

    /// <summary>Counts the chats that were open, so that late answers go nowhere.</summary>
    private int session;

    static TeamMessageService() => Statics.OnReset(static () =>
    {
        line?.Cancel();
        line = null;
    });

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<MessageInfo> Messages => messages;

    /// <summary>The messages of the team are known.</summary>
    public bool IsReady { get; private set; }

    private static string ChatUid => $"{TeamService.Instance.GetMyTeamID()}+{LoginService.UserID.Value}";

    /// <summary>Opens the chat of the player's team, unless it is open. One that waits for the server tries again at once.</summary>
    public void InitMessage()
    {
        isWaiting = false;
        if (talk is null && TeamService.Instance.GetMyTeamID() != "") talk = Run(Talk());
    }

    /// <summary>Closes the chat and forgets all of it.</summary>
    public void ClearMessage()
    {
        talk?.Stop();
        talk = null;
        session++;
        messages.Clear();
        IsReady = false;
        // The answer still tells what became of a life on its way.
        if (!isHelping) Helping.Value = "";
        GlobalEvent.DispatchEvent(ChatEvent.Renewed);
    }

    /// <summary>Fetches all messages again.</summary>
    private static void Reconnect() => line?.Cancel();

    private Steps Talk()
    {
        var pause = new GrowingPause(FirstPause, LongestPause);
        while (true)
        {
            string? address = null;
            var (isAnswered, own) = (false, session);
            ServicesManager.Instance!.ReqServerData("chat_init", new() { ["chat_uid"] = ChatUid, ["team_id"] = TeamService.Instance.GetMyTeamID() }, (code, data) =>
            {
                isAnswered = true;
                if (own != session) return;
                if (code == FunctionCode.Complete) address = Renew(data);
                else if (TeamRefusals.Read(data) == TeamRefusal.NoTeam) KickOut();
            });
            yield return Wait.Until(() => isAnswered);
            if (address is not null)
            {
                var steadyAt = Clock.RealNow + SteadyTime;
                yield return Wait.For(Listen(address));
                if (Clock.RealNow >= steadyAt) pause.Reset();
            }
            isWaiting = true;
            var next = Clock.RealNow + pause.Next();
            yield return Wait.Until(() => !isWaiting || Clock.RealNow >= next);
        }
    }

    private Steps Listen(string address)
    {
        var end = line = new CancellationTokenSource();
        try
        {
            var heard = new ConcurrentQueue<string>();
            var listening = Outside.Current.Listen(address, heard.Enqueue, end.Token);
            SendMessage(new MessageInfo { MessageType = ChatMessageType.OnLine }, static (_, _) => { });
            yield return Wait.Until(() =>
            {
                // A message may end all of this.
                while (line == end && heard.TryDequeue(out var text)) Receive(text);
                return listening.IsCompleted;
            });
            EngineLog.Info($"The team's line has ended: {listening.Exception?.InnerException?.GetType().Name ?? "closed"}");
        }
        finally
        {
            end.Cancel();
            end.Dispose();
            if (line == end) line = null;
        }
    }

    /// <summary>Takes all messages, and returns where the new ones are heard.</summary>
    private string? Renew(JsonNode? data)
    {
        messages.Clear();
        foreach (var message in WireRows.ReadList(data?["mgsList"], WireJson.Default.MessageInfo))
            if (IsShown(message) && !messages.Exists(known => known.MessageID == message.MessageID)) messages.Add(message);
        IsReady = true;
        SolveHelp();
        if (messages.FindLast(static message => message is { MessageType: ChatMessageType.HelpMessage, IsOwn: true }) is { } own) KeepCoolTime(own);
        GetMyMessageLife();
        GlobalEvent.DispatchEvent(ChatEvent.Renewed);
        return data?["url"]?.ToString();
    }

    /// <summary>Finds out what became of a life that was on its way when the connection broke or the game was closed.</summary>
    private void SolveHelp()
    {
        if (Helping.Value == "" || isHelping) return;
        var request = messages.Find(static message => message.MessageID == Helping.Value);
        // One that is gone has got all its lives, and most likely this one was the last.
        EndHelp(Helping.Value, isGiven: request is null || request.Helpers.Contains(LoginService.UserID.Value));
    }

    private void Receive(string text)
    {
        if (WireRows.Read(WireRows.Parse(text, "A message"), WireJson.Default.MessageInfo) is not { } message) return;
        if (message.MessageType == ChatMessageType.KickOutTeam && message.MessageData == LoginService.UserID.Value) KickOut();
        else if (message.MessageType == ChatMessageType.HelpOther) UpdateHelpMsgData(message);
        else if (message.MessageType == ChatMessageType.KickOutTeam) TeamService.Instance.CountMembers(-1);
        else if (IsShown(message) && !messages.Exists(known => known.MessageID == message.MessageID)) Add(message);
    }

    private void Add(MessageInfo message)
    {
        if (message is { MessageType: ChatMessageType.HelpMessage, IsOwn: true }) KeepCoolTime(message);
        // Whoever asks again has only one request.
        if (message.MessageType == ChatMessageType.HelpMessage && messages.Find(known => known.MessageType == message.MessageType && known.UserID == message.UserID) is { } former) Remove(former);
        if (messages.Count >= MostMessages) Remove(messages[0]);
        messages.Add(message);
        if (message.MessageType == ChatMessageType.JoinedTeam) TeamService.Instance.CountMembers(1);
        if (message.MessageType == ChatMessageType.LeaveTeam) TeamService.Instance.CountMembers(-1);
        GlobalEvent.DispatchEvent(ChatEvent.Added, messages.Count - 1);
    }

    private void Remove(MessageInfo message)
    {
        var index = messages.IndexOf(message);
        if (index < 0) return;
        messages.RemoveAt(index);
        GlobalEvent.DispatchEvent(ChatEvent.Removed, index);
    }

    /// <summary>Somebody has given a life.</summary>
    private void UpdateHelpMsgData(MessageInfo help)
    {
        if (help.IsOwn)
        {
            GetMyMessageLife();
            if (help.ActionUserID is { } mate) HelpFriends.Instance.Meet(mate);
        }
        if (messages.Find(message => message.MessageID == help.MessageID) is not { } request) return;
        request.MessageData = help.MessageData;
        if (help.ActionUserID == LoginService.UserID.Value) EndHelp(request.MessageID!, isGiven: true);
        GlobalEvent.DispatchEvent(ChatEvent.Changed, messages.IndexOf(request));
        if (request.Helpers.Length >= request.HelpsWanted) Run(RemoveFull(request));
    }

    private Steps RemoveFull(MessageInfo request)
    {
        yield return FullTime;
        Remove(request);
    }

    /// <summary>The server may know of a request that this game has forgotten.</summary>
    private static void KeepCoolTime(MessageInfo request)
    {
        if (HelpCountDown?.IsTimeUp() == false) return;
        var countDowns = CountDownTimerManager.Instance;
        countDowns.AddCountDownTimer(HelpTime, HelpCoolTime);
        countDowns.SaveStartTime(HelpTime, Math.Min(TimeServices.Instance.GetTimeStampSeconds(), TimeServices.Instance.GetTimeStampSecondsOf(request.Timestamp)));
    }

    private static void KickOut()
    {
        TeamService.Instance.SetSelfTeamInfo(null);
        TeamService.Instance.IsKickedOut = true;
        GlobalEvent.DispatchEvent(ChatEvent.KickedOut);
    }

    private static bool IsShown(MessageInfo message) =>
        message is { MessageID: not null, MessageType: ChatMessageType.TextMessage or ChatMessageType.HelpMessage or ChatMessageType.JoinedTeam or ChatMessageType.LeaveTeam };
}
