namespace Game;

/// <summary>The button of an event for which won levels bring points. Each of them flies to it from the level button.</summary>
public abstract class PointsButton : EventButton
{
    private const float Between = 0.35f;

    /// <summary>Not all buttons begin at once.</summary>
    private const float LatestStart = 0.3f;

    /// <summary>A point pops up before it sets off.</summary>
    private const float PopTime = 0.15f;

    /// <summary>On their way.</summary>
    private readonly List<SceneObject> points = [];

    /// <summary>A point, as it flies.</summary>
    public SceneObject AddAni = null!;

    public override float ShowAddAni(int count)
    {
        var start = Dice.Range(PopTime, LatestStart);
        for (var i = 0; i < count; i++) Run(FlyPoint(start + i * Between));
        return start + (count - 1) * Between + RewardFlights.LongestFlight;
    }

    /// <summary>A point has reached the button.</summary>
    protected virtual void TakePoint()
    {
        VibrationService.Instance.PlayVibration(VibrationType.Reward);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get, nowPlay: true);
        HomeSceneHomeTab.Pulse(Object);
        RewardManager.Instance!.ShowFx("HomeUI/Reward/FX/fx_reward_rewarded", Object.Position);
    }

    // On another page nobody would know where they go.
    protected override void Hidden()
    {
        StopRoutines();
        foreach (var point in points) point.Destroy();
        points.Clear();
    }

    private Steps FlyPoint(float delay)
    {
        yield return delay - PopTime;
        var point = AddAni.Copy();
        points.Add(point);
        point.SetParent(RewardManager.Instance!.RewardParent);
        point.Position = HomeScene.Instance!.HomePlayBtn.Object.Position;
        point.SetActive(true);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
        yield return Wait.For(point.PopFrom(0.1f, PopTime));
        RewardFlights.FlyTo(point, Object, () =>
        {
            points.Remove(point);
            TakePoint();
        });
    }
}
