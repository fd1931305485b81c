namespace Game;

/// <summary>Asks before the player leaves the team.</summary>
public sealed class LeaveTeamWindow : QuestionWindow
{
    public Text TxtHint = null!;

    /// <param name="isLast">Nobody else is in the team.</param>
    public void InitCallback(Action callBack, bool isLast)
    {
        TxtHint.Key = isLast ? "txt_team_leave_last" : "txt_team_leave_hint";
        Ask(callBack);
    }
}
