/*
 * Fills one row of a team ranking and marks the player's own team.
 */
namespace Game;

/// <summary>A team in a ranking.</summary>
public sealed class LeaderboardTeamListRow : Component
{
    public RankSign Rank = null!;
    public SceneObject SelfBg = null!;
    public Image TeamIcon = null!;
    public Text TeamNameText = null!, CapacityText = null!, LevelText = null!;

    /// <summary>
    /// Null until InitData has run. LeaderboardTeamsManager reads it on a tap to learn which team
    /// the row stands for.
    /// </summary>
    public TeamInfo Team { get; private set; } = null!;

    public void InitData(int rank, TeamInfo team)
    {
        Team = team;
        Rank.Show(rank);
        SelfBg.SetActive(team.TeamID == TeamService.Instance.GetMyTeamID());
        TeamIcon.Sprite = TeamInfo.GetLogo(team.Logo);
        TeamNameText.Value = team.Name;
        CapacityText.Set($"{team.Capacity}/{TeamService.Capacity}");
        LevelText.Set(team.Score);
    }
}
