namespace Game;

/// <summary>A button that comes up beside a tapped row, and leads to the team of whoever stands there.</summary>
public sealed class TeamViewBtn : Component
{
    private string teamID = "";

    /// <summary>Shows all about a team.</summary>
    public static Chain<string> TeamView { get; } = new();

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
        if (!TeamView.Ask(teamID)) UIManager.ShowTipsFloat("txt_soon_tip", 0.5f);
    }
}
