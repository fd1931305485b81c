/*
 * Shows the team's header and chat, and sends what the player writes, asks for or gives. The
 * messages themselves belong to TeamMessageService: this class reads them by index, and the chat
 * events bound in Created tell it which index to add, refresh or remove. Shown draws everything
 * anew, while Frame only switches the request button according to the countdown. Answers to
 * requests come through callbacks, where null means success and any other text is shown as a tip.
 */
namespace Game;

/// <summary>The player's team: its crest, what its members say, and the field to answer them.</summary>
public sealed class MyTeamManger : Component
{
    private const float PopTime = 0.2f, FollowTime = 0.3f;

    public Image TeamLogo = null!;
    public Text TeamNameText = null!, TeamCapacityText = null!;

    public JumpArrows ScrollControl = null!;

    /// <summary>The messages are awaited, or there are none yet.</summary>
    public SceneObject LoadingObject = null!, Quiet = null!;

    public InputField MessageInputField = null!;

    // The button that asks for lives, and what shows until when it can't
    public SceneObject BtnRequest = null!, BtnRequestDisabled = null!;
    public Text TxtRequestTime = null!;

    private static TeamMessageService Service => TeamMessageService.Instance!;

    private LongList List => ScrollControl.List;

    public void OnClickTeam() => UIManager.OpenUIWindow<TeamInfoWindow>()?.InitTeamInfoWindow(TeamService.Instance.GetMyTeamID());

    public void OnClickSend()
    {
        var text = MessageInputField.ReadClean();
        if (text == "") MessageInputField.Refuse("txt_tips_23");
        else if (text.Length > TeamMessageService.LongestText) MessageInputField.Refuse("txt_tips_24");
        else if (BadWordManagerZH.Instance.ContainsFilterWord(text)) MessageInputField.Refuse("txt_tips_25");
        else Send(text);
    }

    public void OnSubmit(string typed) => OnClickSend();

    public void OnClickRequest()
    {
        // Disabled until the answer comes, so that one wait can't hold two requests. The callback
        // enables it again after a refusal as well as after success.
        BtnRequest.Get<ButtonAnimation>()!.BtnState = BtnState.Disabled;
        Service.HelpMessage(refusal =>
        {
            if (refusal is not null) UIManager.ShowTipsFloat(refusal);
            if (this.Exists()) BtnRequest.Get<ButtonAnimation>()!.BtnState = BtnState.Normal;
        });
    }

    public void OnClickRequestDisabled() => UIManager.ShowTipsFloat("txt_tips_22");

    public void OnClickHelp(ChatMessage row)
    {
        var isSent = Service.HelpUserMessage(row.Message, static refusal =>
        {
            if (refusal is not null) UIManager.ShowTipsFloat(refusal);
        });
        // The row is brought up to date at once if the service took the request, without waiting
        // for the server's answer. A refusal that comes later only shows a tip here.
        if (isSent) row.UpItem(isRefresh: false);
    }

    public void OnClickHelpDisabled() => UIManager.ShowTipsFloat("txt_tips_2");

    protected override void Created()
    {
        GlobalEvent.AddEvent(GameEventEnum.TeamChange, _ => ShowHeader());
        GlobalEvent.AddEvent(ChatEvent.Renewed, _ => ShowMessages());
        GlobalEvent.AddEvent(ChatEvent.Added, args => AddMessage((int)args[0]!));
        // RowOf can give null, and then nothing is redrawn; InitMessage fills a row from the
        // service when the list shows it.
        GlobalEvent.AddEvent(ChatEvent.Changed, args => List.RowOf((int)args[0]!)?.Get<ChatMessage>()!.UpItem(isRefresh: true));
        GlobalEvent.AddEvent(ChatEvent.Removed, args => List.Remove((int)args[0]!));
        GlobalEvent.AddEvent(ChatEvent.Helped, args => ShowReward((MessageInfo)args[0]!));
    }

    protected override void Shown()
    {
        // Comes before the drawing below, so that ShowState reads IsReady after the service has
        // been asked to start.
        Service.InitMessage();
        ShowHeader();
        ShowMessages();
        // Whoever comes back wants to know what is new, wherever they had read before.
        List.ScrollTo(List.Count - 1);
    }

    protected override void Frame()
    {
        // Without a countdown, or once its time is up, the player may ask again. Looking each
        // frame lets the button come back without an event.
        var isWaiting = TeamMessageService.HelpCountDown is { } countDown && !countDown.IsTimeUp();
        BtnRequest.SetActive(!isWaiting);
        BtnRequestDisabled.SetActive(isWaiting);
        if (isWaiting) TxtRequestTime.SetTime(TeamMessageService.HelpCountDown!.GetLeaveTime());
    }

    private void ShowHeader()
    {
        if (TeamService.Instance.GetSelfTeamInfo() is not { } team) return;
        TeamLogo.Sprite = TeamInfo.GetLogo(team.Logo);
        TeamNameText.Value = team.Name;
        TeamCapacityText.Set($"{team.Capacity}/{TeamService.Capacity}");
    }

    private void ShowMessages()
    {
        // The filler looks up Service.Messages each time it is called, so indexes in the list and
        // in the service have to stay the same. That is why Added and Removed change the list by
        // single index.
        List.Show(Service.Messages.Count, static (row, index) => row.Get<ChatMessage>()!.InitMessage(Service.Messages[index]));
        ShowState();
    }

    private void AddMessage(int index)
    {
        // The message must already stand at this index in Service.Messages, which is read again
        // below. Rows have to be inserted before scrolling, or the new index wouldn't exist in the
        // list yet.
        List.Insert(index);
        ShowState();
        // Only the player's own message pulls the view along; somebody else's leaves the reading
        // position alone.
        if (Service.Messages[index].IsOwn) List.ScrollTo(index, FollowTime);
        if (List.RowOf(index)?.Get<ChatMessage>() is { } row) row.Bubble.PopFrom(0.4f, PopTime);
    }

    private void ShowState()
    {
        LoadingObject.SetActive(!Service.IsReady);
        Quiet.SetActive(Service.IsReady && Service.Messages.Count == 0);
    }

    private void Send(string text)
    {
        // The field is emptied before the answer is known, so the player can write on. GiveBack
        // puts the text back if it is refused.
        MessageInputField.Value = "";
        MessageInputField.Focus();
        Service.TextMessage(text, refusal => GiveBack(text, refusal));
    }

    // Nothing that was written is lost, unless the player has gone on writing.
    private void GiveBack(string text, string? refusal)
    {
        if (refusal is null) return;
        UIManager.ShowTipsFloat(refusal);
        // A field that holds something new keeps it, and the refused text is dropped.
        if (this.Exists() && MessageInputField.Value == "") MessageInputField.Value = text;
    }

    private void ShowReward(MessageInfo request)
    {
        if (!Object.IsActive) return;
        // If the request has no row in view, the coins start from the position of this page
        // instead of the help button.
        var row = List.RowOf(Service.Messages.ToList().IndexOf(request))?.Get<ChatMessage>();
        RewardManager.Instance!.Take<RewardAddCoinClew>("HomeUI/Reward/AddCoin/AddCoinClew", (row?.HelpBtn ?? Object).Position).InitData(TeamMessageService.HelpReward);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_coin_collect);
    }
}
