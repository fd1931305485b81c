namespace Game;

/// <summary>The button of a contest on the home page. Each cup of a won level flies to it.</summary>
public abstract class ContestButton : EventButton
{
    private const float Between = 0.35f;

    /// <summary>Not all buttons begin at once.</summary>
    private const float LatestStart = 0.3f;

    /// <summary>A cup, as it flies.</summary>
    public SceneObject AddAni = null!;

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

    public override int GetWinCount() => Contest.GetState() == ActivitieState.Continue ? WinCounts.Get(Contest.GetType().Name) : 0;

    public override float ShowAddAni(int count)
    {
        var start = Dice.Range(0, LatestStart);
        for (var i = 0; i < count; i++) Run(FlyCup(start + i * Between));
        return start + (count - 1) * Between + RewardFlights.LongestFlight;
    }

    public void OnClickBtn()
    {
        if (Contest.GetState() is var state and not ActivitieState.Close) UIManager.OpenUIWindow(Contest.GetWindow(state));
    }

    /// <summary>The state or the time left has changed.</summary>
    protected virtual void Show(ActivitieState state)
    {
        IsOpen = state != ActivitieState.Close;
        SuccIcon.SetActive(state is ActivitieState.Open or ActivitieState.Finished);
        if (state == ActivitieState.Finished) TxtTime.SetKey("btn_open");
        else TxtTime.Value = Contest.GetDateTime();
    }

    private Steps FlyCup(float delay)
    {
        yield return delay;
        var cup = AddAni.Copy();
        cup.SetParent(RewardManager.Instance!.RewardParent);
        cup.Position = HomeSceneHomeTab.Instance!.BtnLevel.Position;
        cup.SetActive(true);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
        RewardFlights.FlyTo(cup, Object, TakeCup);
    }

    private void TakeCup()
    {
        VibrationService.Instance.PlayVibration(VibrationType.Reward);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get, nowPlay: true);
        HomeSceneHomeTab.Pulse(Object);
        RewardManager.Instance!.ShowFx("HomeUI/Reward/FX/fx_reward_rewarded", Object.Position);
    }
}
