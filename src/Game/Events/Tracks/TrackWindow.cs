namespace Game;

/// <summary>
/// A window with a long track of rewards. It opens as the player saw it last, and then fills up to what the player has reached meanwhile, with
/// a stop at each mark on the way. Nothing hangs on that: whoever closes it has got the same.
/// </summary>
public abstract class TrackWindow : UIWindowBase
{
    private const float Arrival = 0.45f, LongestFill = 0.6f;

    /// <summary>Seconds that all of it should take, however much there is to show.</summary>
    private const float PlayTime = 6;

    public LongList List = null!;

    /// <summary>Takes all taps while the track fills.</summary>
    public SceneObject BtnMask = null!;

    /// <summary>The model of what rises where something was taken.</summary>
    public RewardIcon IconReward = null!;
    public RewardListView RewardListView = null!;

    private Routine? story;

    /// <summary>Points that are shown now.</summary>
    public float ShownPoints { get; private set; }

    public override void OnClose() => story?.Stop();

    /// <summary>It stays behind the small windows to which it leads.</summary>
    public override Steps PauseAnim() { yield break; }

    /// <summary>Shows the track as it was.</summary>
    protected void Begin(int points)
    {
        BtnMask.SetActive(false);
        RewardListView.Hide();
        ShowPoints(points);
    }

    protected void FillUpTo(int points)
    {
        if (ShownPoints < points) story = Run(Fill(points));
    }

    protected virtual void ShowPoints(float points) => ShownPoints = points;

    /// <summary>The next mark after so many points.</summary>
    protected abstract int GetNextMark(int points);

    /// <summary>A mark is reached.</summary>
    /// <param name="seconds">How long the way to it took.</param>
    protected abstract Steps Reach(int mark, float seconds);

    private Steps Fill(int points)
    {
        BtnMask.SetActive(true);
        yield return Arrival;
        List<int> marks = [];
        for (var mark = GetNextMark((int)ShownPoints); mark <= points; mark = GetNextMark(mark)) marks.Add(mark);
        // The stop at a mark may last as long as the way to it.
        var seconds = Math.Min(PlayTime / (2 * marks.Count + 1), LongestFill);
        foreach (var mark in marks)
        {
            yield return Wait.For(FillTo(mark, seconds));
            AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
            yield return Wait.For(Reach(mark, seconds));
        }
        if (ShownPoints < points) yield return Wait.For(FillTo(points, seconds));
        BtnMask.SetActive(false);
    }

    private Tween FillTo(int points, float seconds) => this.CountTo(ShownPoints, points, seconds, ShowPoints).Ease(Ease.InOutSine);
}
