/*
 * Shows the player's team beside the one they want to join, and passes the callback to the
 * question of the base class.
 */
namespace Game;

/// <summary>Asks before the player leaves a team for another one.</summary>
public sealed class TeamChangeWindow : QuestionWindow
{
    public Image IconMyTeam = null!, IconNewTeam = null!;
    public Text TxtMyTeamName = null!, TxtNewTeamName = null!;

    public void InitData(TeamInfo newTeam, Action callBack)
    {
        Ask(callBack);
        // The player must be in a team when this is called, as its name and crest are read without
        // a check.
        var own = TeamService.Instance.GetSelfTeamInfo()!;
        (TxtMyTeamName.Value, TxtNewTeamName.Value) = (own.Name, newTeam.Name);
        (IconMyTeam.Sprite, IconNewTeam.Sprite) = (TeamInfo.GetLogo(own.Logo), TeamInfo.GetLogo(newTeam.Logo));
    }
}
