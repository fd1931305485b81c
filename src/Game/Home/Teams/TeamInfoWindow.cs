/*
 * Loads a team with its members and offers the buttons that fit the player's part in it.
 * InitTeamInfoWindow starts a request, and SearchTeamInfoEnd draws the answer if the window is
 * still open for that team. Joining and changing go through Enter, and like leaving they finish in
 * End, which closes the window and goes to the team page. Kicking and editing load the same team
 * again instead. The loading sign and the content take turns through ShowLoading.
 */
namespace Game;

/// <summary>All about a team and its members. Others join it here, its members leave, and its leader looks after it.</summary>
public sealed class TeamInfoWindow : UIWindowBase
{
    /// <summary>So often a player may try to join the same team in a row; from then on once in that many seconds.</summary>
    private const int LimitJoinTimes = 3, LimitJoinTime = 180;

    public SceneObject Loading = null!, TeamCenter = null!;
    public Text TeamNameText = null!, TeamDescText = null!, TeamCapacityText = null!, TeamScoreText = null!, TeamRequiredLevelText = null!, TeamWeeklyHelps = null!;
    public Image TeamLogo = null!;

    /// <summary>Tells whether anybody may join.</summary>
    public SceneObject IconOpen = null!, IconClosed = null!;

    public SceneObject JoinTeamBtn = null!, EditTeamBtn = null!, LeaveTeamBtn = null!;
    public JumpArrows ScrollView = null!;

    /// <summary>Lets the leader send the tapped member away.</summary>
    public Balloon KickBalloon = null!;

    /// <summary>
    /// The team that was asked for last. It is set before the answer comes, while team holds what
    /// was last received for it.
    /// </summary>
    private string shownID = "";
    private TeamInfo? team;
    /// <summary>
    /// The member KickBalloon points at, kept for OnClickKick.
    /// </summary>
    private string currUserID = "";

    /// <summary>
    /// The last team the player tried to join directly, how many tries in a row it got, and when
    /// the latest was. Refused clicks change none of them.
    /// </summary>
    private string lastTeamID = "";
    private int joinTimes;
    private double lastJoinTime;

    private bool IsLeader => team is not null && team.TeamID == TeamService.Instance.GetMyTeamID() && team.CreateUserId == LoginService.UserID.Value;

    public override void OnOpen()
    {
        EnableAllBtn();
        AddEventListener(GameEventEnum.TeamChange);
    }

    // The player may have got into another team, or been sent out of this one.
    public override void OnRefresh()
    {
        if (team is not null) ShowButtons();
    }

    public void InitTeamInfoWindow(string teamID)
    {
        // Forgetting the old team makes the next answer count as the first, so the list starts at
        // the top. Loading the same team again keeps the scroll position.
        if (teamID != shownID) team = null;
        shownID = teamID;
        ShowLoading(true);
        TeamService.Instance.ReqTeamInfoAndUsers(teamID, (found, users) =>
        {
            // The window may show another team by now.
            if (!IsClosed && shownID == teamID) SearchTeamInfoEnd(found, users);
        });
    }

    public void OnClickJoin()
    {
        // Tell returns true, so the second half both shows the obstacle and ends the method. Until
        // a team has arrived, a click does nothing.
        if (team is not { } wanted || FindObstacle(wanted) is { } obstacle && Tell(obstacle)) return;
        // A player with a team is asked first and then goes through ChangeTeam; that way isn't
        // counted by the limit below.
        if (TeamService.Instance.GetSelfTeamInfo() is not null)
        {
            UIManager.OpenUIWindow<TeamChangeWindow>()?.InitData(wanted, () => Enter(TeamService.Instance.ChangeTeam));
            return;
        }
        var isSame = wanted.TeamID == lastTeamID;
        // Three tries in a row go through. A fourth less than 180 seconds after the third is
        // refused; after that time it passes, and starts a new wait of 180 seconds. A try at
        // another team sets the count back to 1.
        if (isSame && joinTimes >= LimitJoinTimes && Clock.RealNow - lastJoinTime < LimitJoinTime && Tell("txt_tips_46")) return;
        (lastTeamID, joinTimes, lastJoinTime) = (wanted.TeamID, isSame ? joinTimes + 1 : 1, Clock.RealNow);
        Enter(TeamService.Instance.JoinTeam);
    }

    public void OnClickEdit() => UIManager.OpenUIWindow<TeamEditWindow>()?.InitData(team!, () => InitTeamInfoWindow(shownID));

    public void OnClickLeave() => UIManager.OpenUIWindow<LeaveTeamWindow>()?.InitCallback(() =>
    {
        ShowLoading(true);
        // Only leaving has a tip for success; Enter passes null and stays quiet.
        TeamService.Instance.LeaveTeam(refusal => End(refusal, "txt_tips_48"));
    }, isLast: team is { Capacity: 1 });

    public void OnClickRow(TeamUserInfoListRow row)
    {
        KickBalloon.Hide();
        // Only the leader gets the balloon, and not on their own row. Anybody else's tap acts like
        // one on the member's head.
        if (!IsLeader || row.IsOwn)
        {
            row.UserHead.OnClickHead();
            return;
        }
        currUserID = row.User.ID;
        KickBalloon.PointAt(row.Object);
    }

    public void OnClickKick()
    {
        KickBalloon.Hide();
        ShowLoading(true);
        TeamService.Instance.KickoutTeam(currUserID, refusal =>
        {
            if (refusal is not null) Tell(refusal);
            // Loads the team again even after a refusal, since the answer to that is what takes
            // the loading sign away.
            if (!IsClosed) InitTeamInfoWindow(shownID);
        });
    }

    private void SearchTeamInfoEnd(TeamInfo? found, List<TeamUserBaseInfo> users)
    {
        if (found is null)
        {
            Tell("txt_tips_30");
            OnClickClose();
            return;
        }
        // Has to be read before team is replaced in the next line.
        var isFirst = team is null;
        team = found;
        ShowLoading(false);
        TeamLogo.Sprite = TeamInfo.GetLogo(found.Logo);
        TeamNameText.Value = found.Name;
        TeamDescText.Value = found.Desc;
        TeamCapacityText.Set($"{found.Capacity}/{TeamService.Capacity}");
        TeamScoreText.Set(found.Score);
        TeamRequiredLevelText.Set(found.RequiredLevel);
        TeamWeeklyHelps.Set(found.HelpCount);
        IconOpen.SetActive(found.IsOpen);
        IconClosed.SetActive(!found.IsOpen);
        ShowButtons();

        // Sorted by level, then by stage within the level, highest first. The position in this
        // order is the rank shown, starting from 1.
        List<TeamUserBaseInfo> sorted = [.. users.OrderByDescending(static user => user.Level).ThenByDescending(static user => user.StageLevel)];
        ScrollView.List.Show(sorted.Count, (row, index) => row.Get<TeamUserInfoListRow>()!.InitData(index + 1, sorted[index], sorted[index].ID == found.CreateUserId));
        if (!isFirst) return;
        ScrollView.List.ScrollTo(0);
        ScrollView.List.SlideIn();
    }

    private void ShowButtons()
    {
        var isOwn = team!.TeamID == TeamService.Instance.GetMyTeamID();
        JoinTeamBtn.SetActive(!isOwn);
        LeaveTeamBtn.SetActive(isOwn);
        EditTeamBtn.SetActive(IsLeader);
    }

    /// <summary>
    /// Gives the first thing that keeps the player out, or null. The checks go from the player's
    /// own access to teams, over the team's terms, to its free places. One result is finished text
    /// and the others are keys; Tell passes on either.
    /// </summary>
    private static string? FindObstacle(TeamInfo wanted)
    {
        var level = Progress.SelectLevel.Value;
        return level < TeamService.OpenLevel ? Texts.Get("txt_tips_43", TeamService.OpenLevel)
            : !wanted.IsOpen ? "txt_team_closed_tip"
            : level < wanted.RequiredLevel ? "txt_tips_44"
            : wanted.Capacity >= TeamService.Capacity ? "txt_tips_45" : null;
    }

    private void Enter(Action<string, Action<string?>> enter)
    {
        ShowLoading(true);
        enter(shownID, refusal => End(refusal, null));
    }

    /// <summary>The player is in another team now, or in none, unless that was refused.</summary>
    private void End(string? refusal, string? tip)
    {
        // The request goes on when the window is closed, so its objects are touched only while it
        // is open. The tip and the change of page happen either way.
        if (!IsClosed) ShowLoading(false);
        if ((refusal ?? tip) is { } told) Tell(told);
        if (refusal is not null) return;
        if (!IsClosed) OnClickClose();
        HomeSceneBottom.Instance?.ChangeHomePage(HomeSceneBottom.TeamPage, init: false);
    }

    private void ShowLoading(bool isLoading)
    {
        Loading.SetActive(isLoading);
        TeamCenter.SetActive(!isLoading);
        // The balloon points at a row that is hidden while loading.
        if (isLoading) KickBalloon.Hide();
    }

    private static bool Tell(string tip)
    {
        UIManager.ShowTipsFloat(tip);
        return true;
    }
}
