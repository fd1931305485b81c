/*
 * Shows the state of a contest and the time left, and leads to the window that fits. CheckData
 * lets the contest ask the server if its news is old, then redraws only when state or seconds
 * differ from what was shown last.
 */
namespace Game;

/// <summary>The button of a contest on the home page.</summary>
public abstract class ContestButton : PointsButton
{
    /// <summary>
    /// Null until the first check, which therefore always draws.
    /// </summary>
    private (ActivitieState State, int Seconds)? shown;

    public override long SecondsLeft => Contest.SecondsLeft;

    protected abstract Contest Contest { get; }

    public override void CheckData()
    {
        Contest.Refresh();
        var now = (Contest.GetState(), Contest.SecondsLeft);
        if (now == shown) return;
        shown = now;
        Show(now.Item1);
    }

    /// <summary>
    /// The contest stores its cups under its type name, so the same key must be used here.
    /// </summary>
    public override int GetWinCount() => Contest.GetState() == ActivitieState.Continue ? WinCounts.Get(Contest.GetType().Name) : 0;

    public void OnClickBtn()
    {
        if (Contest.GetState() is var state and not ActivitieState.Close) UIManager.OpenUIWindow(Contest.GetWindow(state));
    }

    /// <summary>The state or the time left has changed.</summary>
    protected virtual void Show(ActivitieState state)
    {
        IsOpen = state != ActivitieState.Close;
        SuccIcon.ShowSoftly(state is ActivitieState.Open or ActivitieState.Finished);
        if (state == ActivitieState.Finished) TxtTime.SetKey("btn_open");
        else TxtTime.Value = Contest.GetDateTime();
    }
}
