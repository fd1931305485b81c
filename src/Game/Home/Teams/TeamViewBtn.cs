namespace Game;

/// <summary>A button that comes up beside a tapped row, and leads to the team of whoever stands there.</summary>
public sealed class TeamViewBtn : Component
{
    private string teamID = "";

    public Balloon Balloon = null!;

    /// <summary>Comes up beside a row, or goes away when the same row is tapped again. Whoever has no team gets no button.</summary>
    public void ShowBeside(SceneObject row, string team)
    {
        teamID = team;
        if (team == "") Balloon.Hide();
        else Balloon.PointAt(row);
    }

    public void OnClickView()
    {
        Balloon.Hide();
        UIManager.OpenUIWindow<TeamInfoWindow>()?.InitTeamInfoWindow(teamID);
    }
}
