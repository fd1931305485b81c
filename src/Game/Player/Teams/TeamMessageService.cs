using System.Text.Json;

namespace Game;

/// <summary>
/// What team mates write to each other and the lives they give. What the player does goes to the server, and is seen when it comes
/// back to all of the team.
/// </summary>
public sealed partial class TeamMessageService : SingletonComponent<TeamMessageService>
{
    public const int LongestText = 120;

    /// <summary>Coins for a life that the player gives.</summary>
    public const int HelpReward = 5;

    /// <summary>Seconds between two requests for lives.</summary>
    private const int HelpCoolTime = 14400;

    /// <summary>Seconds between two tries to find out what became of lives that the player has asked for.</summary>
    private const float LookAgain = 10;

    private const string HelpTime = "TimeHelp";

    /// <summary>Lives that the player has given to others.</summary>
    private static readonly Saved<int> HelpsCount = new("UserData", "HelpsCount") { Wire = "HelpsCount", Merge = Merge.Latest };

    /// <summary>The request to which the player is giving a life. The coins come as soon as it is certain that it got there.</summary>
    private static readonly Saved<string> Helping = new("UserData", "HelpingMessage");

    private readonly Queue<(MessageInfo Message, Action<FunctionCode, TeamRefusal> CallBack)> outbox = [];
    private bool isSending, isAskingForLives, isHelping;
    private Routine? nextLook;

    /// <summary>Runs while the player can't ask for lives again; null or over at all other times.</summary>
    public static CountDown? HelpCountDown => CountDownTimerManager.Instance.GetCountDownTimer(HelpTime);

    public static void Init() => new SceneObject("[TeamMessageService]", Scenes.Persistent.Root).Add<TeamMessageService>();

    /// <summary>Writes to the team.</summary>
    /// <param name="callBack">Gets null when all can read it, or else the key of what to tell the player.</param>
    public void TextMessage(string text, Action<string?> callBack) =>
        SendMessage(new MessageInfo { MessageType = ChatMessageType.TextMessage, MessageData = text }, (code, refusal) =>
            callBack(code == FunctionCode.Complete ? null : refusal.TipOf(otherwise: "txt_try_later")));

    /// <summary>Asks the team for lives.</summary>
    /// <inheritdoc cref="TextMessage"/>
    public void HelpMessage(Action<string?> callBack)
    {
        if (isAskingForLives) return;
        isAskingForLives = true;
        SendMessage(new MessageInfo { MessageType = ChatMessageType.HelpMessage }, (code, refusal) =>
        {
            isAskingForLives = false;
            if (code == FunctionCode.Complete) CountDownTimerManager.Instance.AddCountDownTimer(HelpTime, HelpCoolTime);
            callBack(code == FunctionCode.Complete ? null : refusal.TipOf(otherwise: "txt_try_later"));
        });
    }

    /// <summary>Gives a life to a mate. False when that can't be now.</summary>
    public bool HelpUserMessage(MessageInfo request, Action<string?> callBack)
    {
        if (Helping.Value != "" || CheckIsCanHelp(request) == 0) return false;
        Helping.Value = request.MessageID!;
        isHelping = true;
        var own = session;
        SendMessage(new MessageInfo { MessageType = ChatMessageType.HelpOther, MessageID = request.MessageID, ActionUserID = LoginService.UserID.Value }, (code, refusal) =>
        {
            isHelping = false;
            if (code == FunctionCode.Complete) EndHelp(request.MessageID!, isGiven: true);
            else if (refusal != TeamRefusal.None || own != session) EndHelp(request.MessageID!, isGiven: false);
            // Nobody knows whether it got there. The next list of messages tells.
            else Reconnect();
            callBack(code == FunctionCode.Complete ? null : refusal.TipOf(otherwise: "txt_try_later"));
        });
        return true;
    }

    /// <summary>1 when the player can give a life to whoever wrote this, or else 0.</summary>
    public int CheckIsCanHelp(MessageInfo message) =>
        message.MessageType == ChatMessageType.HelpMessage && !message.IsOwn && message.MessageID != Helping.Value
        && !message.Helpers.Contains(LoginService.UserID.Value) && message.Helpers.Length < message.HelpsWanted ? 1 : 0;

    public int GetNeedHelpCount()
    {
        var count = 0;
        foreach (var message in messages) count += CheckIsCanHelp(message);
        return count;
    }

    /// <summary>Asks for the lives that wait for the player.</summary>
    public void GetMyMessageLife() => ServicesManager.Instance!.ReqServerData("users/getAllHelpList", [], (code, data) =>
    {
        if (code != FunctionCode.Complete)
        {
            if (UserService.Instance!.AwaitsLives && nextLook is null) nextLook = Run(LookForLivesLater());
            return;
        }
        var lives = new OrderedDictionary<string, TeamLifeObj>();
        foreach (var life in WireRows.ReadList(data, WireJson.Default.TeamLifeObj)) lives[life.Key] = life;
        UserService.Instance!.SaveTeamLifeList(lives);
    });

    /// <summary>Takes lives off the server. Only when that is complete the player may have them.</summary>
    /// <param name="messageID">One key, or several with "|" between them.</param>
    public void DelTeamLife(string messageID, Action<FunctionCode> callBack) =>
        ServicesManager.Instance!.ReqServerData("users/delHelpCell", new() { ["MessageID"] = messageID }, (code, _) => callBack(code));

    private Steps LookForLivesLater()
    {
        yield return Wait.RealSeconds(LookAgain);
        nextLook = null;
        GetMyMessageLife();
    }

    // The coins and the count are booked in one step, before anything of it is shown.
    private void EndHelp(string messageID, bool isGiven)
    {
        if (Helping.Value != messageID) return;
        Helping.Value = "";
        var index = messages.FindIndex(message => message.MessageID == messageID);
        var request = index < 0 ? null : messages[index];
        if (isGiven)
        {
            Wallet.AddCoin(HelpReward, notify: true);
            HelpsCount.Value++;
            if (request?.UserID is { } mate) HelpFriends.Instance.Meet(mate);
            UserService.UpdateHelps();
            if (request is not null) GlobalEvent.DispatchEvent(ChatEvent.Helped, request);
        }
        if (request is not null) GlobalEvent.DispatchEvent(ChatEvent.Changed, index);
    }

    /// <summary>One after another, since the server takes one at a time.</summary>
    private void SendMessage(MessageInfo message, Action<FunctionCode, TeamRefusal> callBack)
    {
        (message.UserID, message.UserName, message.DisplayHead, message.FarmPassEndTime) =
            (LoginService.UserID.Value, Profile.UserName.Value, Profile.UserHead.Value, Memberships.TownPassEnd.Value);
        outbox.Enqueue((message, callBack));
        SendNext();
    }

    private void SendNext()
    {
        if (isSending || !outbox.TryDequeue(out var next)) return;
        isSending = true;
        var text = JsonSerializer.Serialize(next.Message, WireJson.Default.MessageInfo);
        ServicesManager.Instance!.ReqServerData("handleWebSocketHttp", new() { ["chat_uid"] = ChatUid, ["chat_message"] = text }, (code, data) =>
        {
            isSending = false;
            // Without a line, what the player does is seen only when all messages are fetched.
            if (next.Message.MessageType != ChatMessageType.OnLine) isWaiting = false;
            next.CallBack(code, TeamRefusals.Read(data));
            SendNext();
        });
    }
}
