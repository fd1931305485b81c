namespace Game;

/// <summary>Asks before the player leaves a team for another one.</summary>
public sealed class TeamChangeWindow : UIWindowBase
{
    public Image IconMyTeam = null!, IconNewTeam = null!;
    public Text TxtMyTeamName = null!, TxtNewTeamName = null!;

    private Action? callBack;

    public void InitData(TeamInfo newTeam, Action callBack)
    {
        this.callBack = callBack;
        var own = TeamService.Instance.GetSelfTeamInfo()!;
        (TxtMyTeamName.Value, TxtNewTeamName.Value) = (own.Name, newTeam.Name);
        (IconMyTeam.Sprite, IconNewTeam.Sprite) = (TeamInfo.GetLogo(own.Logo), TeamInfo.GetLogo(newTeam.Logo));
    }

    public void OnClickConfirm()
    {
        if (IsClosed) return;
        OnClickClose();
        callBack?.Invoke();
    }
}
