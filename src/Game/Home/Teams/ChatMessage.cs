/*
 * Fills one line of the chat from a MessageInfo and shows only the parts that its type and sender
 * call for. InitMessage chooses between the notice and the line with a bubble; for the latter it
 * sets side, name, time and text, and ends with the state of a request for lives. UpItem can later
 * be called alone to renew that state, but needs the message that InitMessage has stored.
 */
namespace Game;

/// <summary>A message in the chat, whatever it is: what somebody says, a request for lives, or a line about who came or left.</summary>
public sealed class ChatMessage : Component
{
    private const float WidestName = 420, WidestText = 660;

    /// <summary>Of a request with the button to answer it, and without.</summary>
    private const float HelpWidth = 660, OwnHelpWidth = 430;

    /// <summary>Who came or left.</summary>
    public SceneObject Notice = null!;
    public Text TxtNotice = null!;

    /// <summary>Everything else: the face and what it says.</summary>
    public Row Line = null!;
    public SceneObject Head = null!;
    public UserHead UserHead = null!;
    public SceneObject Bubble = null!, BgOwn = null!, BgOther = null!;
    public UserName NameText = null!;
    public Text TimeText = null!, MessageText = null!;

    // Lives
    public SceneObject Help = null!, HelpBtn = null!, DisabledHelpBtn = null!;
    public ProgressBar HelpProgress = null!;

    public MessageInfo Message { get; private set; } = null!;

    public void InitMessage(MessageInfo message)
    {
        Message = message;
        var isNotice = message.MessageType is ChatMessageType.JoinedTeam or ChatMessageType.LeaveTeam;
        Notice.SetActive(isNotice);
        Line.Object.SetActive(!isNotice);
        if (isNotice) TxtNotice.SetKey(message.MessageType == ChatMessageType.JoinedTeam ? "txt_teams_Join_Team" : "txt_teams_Leave_Team", message.UserName);
        else ShowLine();
    }

    /// <summary>Somebody has given a life.</summary>
    public void UpItem(bool isRefresh)
    {
        // Only a request has a bar and buttons to renew, so calls for other types end here.
        if (Message.MessageType != ChatMessageType.HelpMessage) return;
        HelpProgress.SetMaxValue(Message.HelpsWanted, isReset: false);
        HelpProgress.SetValue(Message.Helpers.Length, isRefresh);
        // Only the answer 1 lets the player help. Otherwise the disabled button takes the place of
        // the active one, except on the player's own request, which doesn't get it.
        var canHelp = TeamMessageService.Instance!.CheckIsCanHelp(Message) == 1;
        HelpBtn.SetActive(canHelp);
        DisabledHelpBtn.SetActive(!canHelp && !Message.IsOwn);
    }

    private void ShowLine()
    {
        var (isOwn, isHelp) = (Message.IsOwn, Message.MessageType == ChatMessageType.HelpMessage);
        Line.Align = isOwn ? Align.Right : Align.Left;
        Head.SetActive(!isOwn);
        BgOwn.SetActive(isOwn);
        BgOther.SetActive(!isOwn);
        NameText.Object.SetActive(!isOwn);
        // Head and name are filled even for the player's own message, where both are hidden.
        UserHead.InitData(Message.DisplayHead ?? "", Message.UserID ?? "");
        NameText.Show(Message.UserName ?? "", Message.FarmPassEndTime);
        SetWidth(NameText.Get<Text>()!, WidestName);
        TimeText.Value = DescribeTime(Message.Timestamp);
        // The request uses a text key, while what somebody typed is set as it is.
        if (isHelp) MessageText.Key = "txt_team_needs_lives";
        else MessageText.Value = Message.MessageData ?? "";
        SetWidth(MessageText, WidestText);
        Help.SetActive(isHelp);
        // Only the width changes; the height stays as laid out.
        Help.Rect!.SetSize(Help.Rect.Size with { X = isOwn ? OwnHelpWidth : HelpWidth });
        UpItem(isRefresh: false);
    }

    // The bubble is as wide as what is in it.
    private static void SetWidth(Text text, float widest)
    {
        // A preferred width of 123.4 is rounded up to 124 and gets 1 more, giving 125. One of 700
        // is held to the widest, such as 660 for a message.
        var rect = text.Object.Rect!;
        rect.SetSize(rect.Size with { X = MathF.Min(MathF.Ceiling(text.PreferredWidth) + 1, widest) });
    }

    private static string DescribeTime(long timestamp)
    {
        var times = TimeServices.Instance;
        // Both dates are local before they are compared, so today begins at the player's own
        // midnight. A message from today reads 09:05, an older one 3/7 09:05.
        var time = times.GetLocalDateByTimeStamp(times.GetTimeStampSecondsOf(timestamp));
        var isToday = time.Date == times.GetLocalDateByTimeStamp(times.GetTimeStampSeconds()).Date;
        return isToday ? $"{time:HH:mm}" : $"{time.Month}/{time.Day} {time:HH:mm}";
    }
}
