/*
 * Fills one row of a team list and keeps its team, so that a tap can open TeamInfoWindow with the
 * ID; InitData has to run before OnClickView.
 */
namespace Game;

/// <summary>A team that the player may join.</summary>
public sealed class JoinTeamListRow : Component
{
    public Image LogoImg = null!;
    public Text TeamNameText = null!, TeamCapacityText = null!, TeamLevelText = null!;

    private TeamInfo team = null!;

    public void InitData(TeamInfo team)
    {
        this.team = team;
        LogoImg.Sprite = TeamInfo.GetLogo(team.Logo);
        TeamNameText.Value = team.Name;
        TeamCapacityText.Set($"{team.Capacity}/{TeamService.Capacity}");
        // A team that asks for level 0 shows no level at all.
        TeamLevelText.Object.SetActive(team.RequiredLevel > 0);
        TeamLevelText.SetKey("txt_team_level", team.RequiredLevel);
    }

    public void OnClickView() => UIManager.OpenUIWindow<TeamInfoWindow>()?.InitTeamInfoWindow(team.TeamID);
}
