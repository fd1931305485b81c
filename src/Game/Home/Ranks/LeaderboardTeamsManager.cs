/*
 * Supplies LeaderboardRanking with teams, and opens TeamView beside a tapped row.
 */
namespace Game;

/// <summary>Which teams have got furthest. A tapped one can be looked at.</summary>
public sealed class LeaderboardTeamsManager : LeaderboardRanking<TeamInfo>
{
    public TeamViewBtn TeamView = null!;

    public void OnClickRow(LeaderboardTeamListRow row) => TeamView.ShowBeside(row.Object, row.Team.TeamID);

    protected override List<TeamInfo> Find() => IsWorld ? LeaderBoardService.Instance!.GetWorldTeams() : LeaderBoardService.Instance!.GetRegionTeams();
    /// <summary>
    /// If no team matches, FindIndex in the base gives -1, and -1 - 3 is clamped to 0, so the list
    /// opens at its top.
    /// </summary>
    protected override bool IsOwn(TeamInfo item) => item.TeamID == TeamService.Instance.GetMyTeamID();
    protected override void ShowRow(SceneObject row, int rank, TeamInfo item) => row.Get<LeaderboardTeamListRow>()!.InitData(rank, item);
}
