namespace Game;

/// <summary>Tells how long a contest still lasts. The clock beside it stops when the contest is over.</summary>
public sealed class ContestTime : Component
{
    public Animator IconTime = null!;
    public Text TxtTime = null!;

    private (ActivitieState State, int Seconds) shown;

    /// <summary>Says what the time leads to: next to what a contest asks for, one would take it for the time to do that.</summary>
    public bool IsInvitation { get; set; }

    /// <summary>What it follows; set by the window around it.</summary>
    public Contest? Contest { get; set; }

    protected override void Frame()
    {
        if (Contest is null) return;
        var now = (Contest.GetState(), Contest.SecondsLeft);
        if (now == shown) return;
        shown = now;
        IconTime.Enabled = now.Item1 != ActivitieState.Finished;
        // It may be followed no more when the language changes.
        var contest = Contest;
        TxtTime.Follow(() => Write(contest));
    }

    private string Write(Contest contest) => (IsInvitation, contest.GetState()) switch
    {
        (true, ActivitieState.Open) => Texts.Get("txt_join_within", contest.GetDateTime()),
        (true, ActivitieState.Continue) => Texts.Get("txt_ends_in", contest.GetDateTime()),
        _ => contest.GetDateTime()
    };
}
