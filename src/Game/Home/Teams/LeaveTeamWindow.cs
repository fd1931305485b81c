namespace Game;

/// <summary>Asks before the player leaves the team.</summary>
public sealed class LeaveTeamWindow : QuestionWindow
{
    public void InitCallback(Action callBack) => Ask(callBack);
}
