namespace Game;

/// <summary>Tells how everybody stands in a contest, as soon as the server has said so.</summary>
public abstract class ContestListWindow : UIWindowBase
{
    /// <summary>Seconds between two tries to reach the server.</summary>
    private const float TryAgain = 5;

    public ContestTime Time = null!;

    /// <summary>Turns while the server is asked.</summary>
    public SceneObject Loading = null!;

    /// <summary>Says that the server can't be reached.</summary>
    public SceneObject Offline = null!;

    public RewardListView RewardListView = null!;

    private Routine? story;

    protected abstract Contest Contest { get; }

    public override void OnOpen()
    {
        Time.Contest = Contest;
        Offline.SetActive(false);
        RewardListView.Hide();
        story = Run(Tell());
    }

    public override void OnClose() => story?.Stop();

    /// <summary>All that happens while the window is open.</summary>
    protected abstract Steps Tell();

    /// <summary>Ends when there are new standings.</summary>
    protected Steps FetchStandings()
    {
        for (var isKnown = false; !isKnown;)
        {
            bool? answer = null;
            Loading.SetActive(!Offline.ActiveSelf);
            Contest.GetList(isNew => answer = isNew);
            yield return Wait.Until(() => answer.HasValue);
            Loading.SetActive(false);
            isKnown = answer!.Value;
            Offline.SetActive(!isKnown);
            if (!isKnown) yield return Wait.RealSeconds(TryAgain);
        }
    }

    /// <summary>The prize may also be paid without the window, when the answer to its claim was lost.</summary>
    protected Steps CloseWhenClaimed()
    {
        yield return Wait.Until(() => Contest.GetState() != ActivitieState.Finished);
        OnClickClose();
    }

    /// <summary>Hands over the prize. It waits for another look when the server can't be reached now.</summary>
    /// <param name="from">Where the prize stands on the screen.</param>
    protected Steps Claim(string prize, Vector2 from, Action claimed)
    {
        // From now on it would tell of the next contest.
        Time.Contest = null;
        bool? answer = null;
        Loading.SetActive(true);
        Contest.Claim(prize, from, isDone => answer = isDone);
        yield return Wait.Until(() => answer.HasValue);
        Loading.SetActive(false);
        if (answer!.Value) claimed();
        else UIManager.ShowTipsFloat(prize == "" ? "txt_try_later" : "txt_claim_later", 1);
    }
}
