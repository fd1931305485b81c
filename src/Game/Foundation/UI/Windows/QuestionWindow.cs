namespace Game;

/// <summary>Asks before something happens. Closing the window any other way than by agreeing does nothing.</summary>
public abstract class QuestionWindow : UIWindowBase
{
    private Action? agreed;

    public void OnClickYesBtn()
    {
        if (IsClosed) return;
        OnClickClose();
        agreed?.Invoke();
    }

    /// <param name="yes">What happens when the player agrees.</param>
    protected void Ask(Action yes) => agreed = yes;
}
