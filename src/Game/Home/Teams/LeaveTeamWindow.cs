namespace Game;

/// <summary>Asks before the player leaves the team.</summary>
public sealed class LeaveTeamWindow : UIWindowBase
{
    private Action? callBack;

    public void InitCallback(Action callBack) => this.callBack = callBack;

    public void OnClickConfirm()
    {
        if (IsClosed) return;
        OnClickClose();
        callBack?.Invoke();
    }
}
