namespace Game;

/// <summary>
/// Lets townspeople speak: a line is typed out, then the player answers or taps to go on. The end of the talk is saved together with
/// what it brings, so a talk that was broken off begins again and no reward comes twice.
/// </summary>
public sealed class RoleTalkWindow : UIWindowBase
{
    /// <summary>The talk that leads to what stars can buy.</summary>
    private const int SpendStars = 20014;

    public SceneObject RoleLeft = null!, RoleRight = null!, NameLeft = null!, NameRight = null!;
    public RolePortrait RoleImgLeft = null!, RoleImgRight = null!;
    public Text TxtNameLeft = null!, TxtNameRight = null!, TxtDesc = null!;
    public RoleTalkOptionCell OptionCell = null!;

    /// <summary>Takes a tap anywhere when there is nothing to answer.</summary>
    public SceneObject BgBtn = null!;

    /// <summary>Shows that a tap leads on.</summary>
    public SceneObject Next = null!;

    private int startID, firstRoleID, nearRoleID;
    private RoleEventsRow line = null!;

    public override bool IsCanCloseByBackKey() => false;

    /// <param name="topic">What on the map the talk is about; without it who talks is seen.</param>
    /// <param name="callBack">Runs when the talk is over, or broken off.</param>
    /// <param name="roleID">Who says the lines that anybody could say; without one the first of the townspeople does.</param>
    public void InitData(int eventID, SceneObject? topic = null, Action? callBack = null, int roleID = 0)
    {
        (startID, firstRoleID, nearRoleID) = (eventID, 0, roleID == 0 ? RoleListRow.Rows[0].ID : roleID);
        WhenClosed(() =>
        {
            callBack?.Invoke();
            GlobalEvent.DispatchEvent(DoEventsKey.EndTalk);
        });
        if (RoleEventsRow.Get($"{eventID}") is { Kind: RoleEventType.Game } game)
        {
            BeginLevel(game);
            return;
        }
        ShowTalkContent(eventID);
        RoleMeetings.Begin(line);
        MapRoleManager.Instance?.ShowRoleTalk(firstRoleID, topic ?? RoleEventManager.FindTopic(eventID));
    }

    public void OnTapContinue()
    {
        if (line.Next != 0) ShowTalkContent(line.Next);
        else End([]);
    }

    public void OnClickOption(RoleTalkOptionCell cell)
    {
        if (RoleEventsRow.Find($"{cell.Next}") is { Kind: RoleEventType.Game } game) BeginLevel(game);
        else if (cell.Next != 0)
        {
            AfterImage.Leave();
            ShowTalkContent(cell.Next);
        }
        else End(line.Rewards?.RewardList ?? []);
    }

    private void ShowTalkContent(int eventID)
    {
        line = RoleEventsRow.Get($"{eventID}");
        var roleID = line.RoleID == 0 ? nearRoleID : line.RoleID;
        if (firstRoleID == 0) firstRoleID = roleID;
        var isLeft = roleID == firstRoleID;
        if (RoleLeft.ActiveSelf != isLeft) AfterImage.Leave();
        RoleLeft.SetActive(isLeft);
        NameLeft.SetActive(isLeft);
        RoleRight.SetActive(!isLeft);
        NameRight.SetActive(!isLeft);
        (isLeft ? TxtNameLeft : TxtNameRight).Key = RoleListRow.Get($"{roleID}").Name;
        var speaker = isLeft ? RoleImgLeft : RoleImgRight;
        speaker.InitData(roleID, line.Face);
        speaker.Talk();

        BgBtn.SetActive(false);
        Next.SetActive(false);
        OptionCell.Fill<RoleTalkOptionCell, int>([], static (_, _) => { });
        GameEntry.SetTextShowAni(TxtDesc, Texts.Get(line.Content), ShowOptions);
    }

    private void ShowOptions()
    {
        var options = line.Options ?? [];
        BgBtn.SetActive(options.Length == 0);
        Next.SetActive(options.Length == 0);
        var reward = options.Length == 1 ? line.Rewards?.RewardList.FirstOrDefault() : null;
        OptionCell.Fill(Enumerable.Range(0, options.Length).ToList(), (cell, at) => cell.InitData(line.OptionContent(at), options[at], isRefusal: options.Length > 1 && options[at] == 0, reward, at * 0.1f));
    }

    // The talk stays on the list: whoever loses the level is asked again.
    private void BeginLevel(RoleEventsRow game)
    {
        if (IsClosed) return;
        OnClickClose();
        Progress.BeginMapEvent(game.ID, game.Level);
        GameEntry.ChangeScene(ApplicationManager.GameScene);
    }

    private void End(List<RewardCellData> rewards)
    {
        if (IsClosed) return;
        RoleEventManager.DelRoleEvent(startID);
        if (rewards.Count > 0)
        {
            RewardManager.Instance!.GetRewardByList(rewards);
            UserService.UpdateFarmData();
        }
        RoleEventManager.OfferEvent();
        OnClickClose();
        if (startID == SpendStars) UIManager.OpenUIWindow<AreaTasksWindow>();
    }
}
