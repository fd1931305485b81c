/*
 * Shows one player's record, either handed over complete through InitDataByUserInfo or looked up
 * by id through InitData. Both settle isMySelf and shownUid first and end in Show, which fills the
 * views and lifts the loading state. The player's own record is built anew from UserInfo.Own each
 * time, also when RefreshUserInfo arrives, so an edit made in ChooseAvaterWindow appears here at
 * once.
 */
namespace Game;

/// <summary>Who a player is, and what they have done.</summary>
public sealed class UserProfileWindow : UIWindowBase
{
    public SceneObject LoadingView = null!, UserinfoView = null!, GeneralView = null!;

    // Only for the one who plays here
    public SceneObject BtnEdit = null!, IdView = null!;

    public Image ImgHead = null!, IconTeam = null!;
    public UserName UserName = null!;
    public Text TxtUid = null!, TxtLevel = null!, TxtTeamName = null!;
    public Statistic TotalWin = null!, First = null!, Streaks = null!, Helps = null!, CupTop = null!, Search = null!, Orders = null!, Visitors = null!;

    /// <summary>
    /// Must be set before Show runs, which uses it to decide on the edit button and the id.
    /// </summary>
    private bool isMySelf;

    /// <summary>Whose record is awaited or shown; a later answer belongs to somebody else.</summary>
    private string shownUid = "";

    /// <param name="uid">Empty for the one who plays here.</param>
    public void InitData(string uid)
    {
        isMySelf = uid == "" || uid == LoginService.UserID.Value;
        // Set before the request goes out, because the answer is compared with it.
        shownUid = uid;
        if (isMySelf)
        {
            Show(UserInfo.Own());
            return;
        }
        ShowLoading(true);
        UserService.Instance!.ReqGuestUserInfo(uid, user =>
        {
            // If A is asked for and then B, shownUid is B when the answer for A arrives, and that
            // answer is dropped. The same goes for an answer that finds the window closed.
            if (IsClosed || shownUid != uid) return;
            if (user is not null)
            {
                Show(user);
                return;
            }
            // No record came back, so there is nothing to show in place of the loading view and
            // the window closes.
            UIManager.ShowTipsFloat("txt_try_later");
            OnClickClose();
        });
    }

    public void InitDataByUserInfo(UserInfo user)
    {
        // Also makes an answer still under way for another player count as outdated.
        shownUid = user.UID;
        isMySelf = user.UID == LoginService.UserID.Value;
        // The record handed over may be older than the local profile, so the player's own is read
        // afresh.
        Show(isMySelf ? UserInfo.Own() : user);
    }

    public override void OnOpen() => AddEventListener(GameEventEnum.RefreshUserInfo);

    public override void OnRefresh()
    {
        // The event concerns the local profile, so another player's record stays as it is.
        if (isMySelf) Show(UserInfo.Own());
    }

    public void OnClickHeadBtn()
    {
        if (isMySelf) UIManager.OpenUIWindow<ChooseAvaterWindow>();
    }

    public void OnClickPlayerID() => Profile.CopyUserID();

    private void Show(UserInfo user)
    {
        ShowLoading(false);
        BtnEdit.SetActive(isMySelf);
        IdView.SetActive(isMySelf);
        TxtUid.SetKey("txt_lv_UID", user.UID);
        ImgHead.Sprite = Profile.GetUserHead(user.DisplayHead, isSelf: false);
        UserName.Show(user.Name, user.FarmPassEndTime);
        TxtLevel.Value = Progress.GetLevelTitle(user.Level, user.StageLevel);
        ShowTeam(user);

        TotalWin.Count = user.TotalLevelWin;
        First.Count = user.FirstTryWins;
        Streaks.Count = user.LongestWinStreaks;
        Helps.Count = user.HelpsCount;
        CupTop.Count = user.WheatCupTop3;
        Search.Count = user.PetSearchWinTimes;
        Orders.Count = user.OrdersCompleted;
        Visitors.Count = user.GuestCompleted;
    }

    private void ShowTeam(UserInfo user)
    {
        var hasTeam = user.TeamName != "";
        IconTeam.Object.SetActive(hasTeam);
        TxtTeamName.Value = hasTeam ? user.TeamName : Texts.Get("txt_no_team");
        // The crest is looked up only for a team; without one the icon is hidden and keeps its
        // former picture.
        if (hasTeam) IconTeam.Sprite = TeamInfo.GetLogo(user.TeamLogo);
    }

    private void ShowLoading(bool isLoading)
    {
        LoadingView.SetActive(isLoading);
        UserinfoView.SetActive(!isLoading);
        GeneralView.SetActive(!isLoading);
    }
}
