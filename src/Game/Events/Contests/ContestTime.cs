namespace Game;

/// <summary>Tells how long a contest still lasts. The clock beside it stops when the contest is over.</summary>
public sealed class ContestTime : Component
{
    public Animator IconTime = null!;
    public Text TxtTime = null!;

    private (ActivitieState State, int Seconds) shown;

    /// <summary>What it follows; set by the window around it.</summary>
    public Contest? Contest { get; set; }

    protected override void Frame()
    {
        if (Contest is null) return;
        var now = (Contest.GetState(), Contest.SecondsLeft);
        if (now == shown) return;
        shown = now;
        IconTime.Enabled = now.Item1 != ActivitieState.Finished;
        TxtTime.Follow(Contest.GetDateTime);
    }
}
