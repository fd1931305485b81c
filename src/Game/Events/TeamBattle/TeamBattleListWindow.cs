namespace Game;

/// <summary>A team battle that runs: the player's team and the one it meets, all teams, and who did how much in the player's own.</summary>
public sealed class TeamBattleListWindow : ContestListWindow
{
    public TeamBattleDuel Duel = null!;
    public TabBar Tabs = null!;

    /// <summary>One behind each tab.</summary>
    public StandingsTable TeamList = null!, MateList = null!;

    public TeamViewBtn TeamView = null!;

    /// <summary>Tells who gets what stands in a row.</summary>
    public Balloon RewardDesc = null!;

    private bool isKnown;

    protected override Contest Contest => Battle;

    private static ActivitiesTeamBattle Battle => ActivitiesTeamBattle.Instance;

    public override void OnOpen()
    {
        isKnown = false;
        Tabs.Choose(0);
        TeamList.Object.SetActive(false);
        MateList.Object.SetActive(false);
        Duel.Object.SetActive(false);
        base.OnOpen();
    }

    public void OnTab()
    {
        if (isKnown) ShowList();
    }

    public void OnClickTeamCell(TeamBattleTeamListRow row)
    {
        if (!TeamList.GoTo(row)) TeamView.ShowBeside(row.Object, row.Standing.ID);
    }

    public void OnClickUserCell(TeamBattleUserListRow row) => MateList.GoTo(row);

    public void OnClickRewardCell(TeamBattleTeamListRow row) => RewardDesc.PointAt(row.Reward.Object);

    public void OnClickInfoBtn()
    {
        OnClickClose();
        UIManager.OpenUIWindow<TeamBattleInfoWindow>();
    }

    // Smaller windows lie on the picture.
    public override Steps PauseAnim() { yield break; }

    protected override Steps Tell()
    {
        yield return Wait.For(FetchStandings());
        isKnown = true;
        Duel.Show(Battle.Teams);
        ShowList();
        // It may end while the player looks at it, and from here they can leave their team.
        yield return Wait.Until(static () => Battle.GetState() != ActivitieState.Continue);
        OnClickClose();
        if (Battle.GetState() == ActivitieState.Finished) UIManager.OpenUIWindow<TeamBattleResultWindow>();
    }

    // A list that nobody looks at keeps what has changed for later.
    private void ShowList()
    {
        var isTeams = Tabs.Index == 0;
        TeamList.Object.SetActive(isTeams);
        MateList.Object.SetActive(!isTeams);
        if (isTeams) TeamList.InitData(Battle.Teams, Battle.LastCups);
        else MateList.InitData(Battle.Mates, Battle.LastMateCups);
    }
}
