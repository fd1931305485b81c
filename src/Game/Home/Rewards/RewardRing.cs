namespace Game;

/// <summary>Rewards pop up around the middle of the screen, and each flies home when it has been seen.</summary>
public sealed class RewardRing(RewardManager manager, RewardFlights flights)
{
    private const float SmallRing = 2.6f, LargeRing = 3.7f;
    private const int FitsSmallRing = 5;

    /// <summary>Seconds between two that pop up, and for which each stands.</summary>
    private const float Between = 0.05f, Stay = 0.7f;

    /// <summary>Ends when the last has landed.</summary>
    public Steps Show(List<RewardCellData> rewards, SceneObject? target)
    {
        HomeScene.Instance!.SetHomeMaskFade(0.6f, 0.25f);
        List<Routine> shows = [];
        var startAngle = Dice.Range(0, 90);
        foreach (var reward in rewards)
        {
            shows.Add(manager.Run(ShowOne(reward, GetRingPlace(shows.Count, rewards.Count, startAngle), target)));
            yield return Between;
        }
        yield return Stay;
        HomeScene.Instance.SetHomeMaskFade(0, 0.4f);
        yield return Wait.For(manager.SetOff());
        foreach (var show in shows) yield return Wait.For(show);
    }

    private Steps ShowOne(RewardCellData reward, Vector2 place, SceneObject? target)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
        manager.ShowFx("HomeUI/WinStar/FX/fx_ui_starhit", place);
        var icon = manager.CreateIcon(place, 0.1f);
        icon.InitRewardData(reward);
        icon.Object.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        yield return Stay;
        yield return Wait.For(flights.ShowGetReward(icon.Object, reward, target));
    }

    /// <summary>One in the middle, the others around it.</summary>
    private static Vector2 GetRingPlace(int index, int total, float startAngle)
    {
        if (index == 0) return Vector2.Zero;
        return Ways.Towards(startAngle + (index - 1) * 360f / (total - 1)) * (total > FitsSmallRing ? LargeRing : SmallRing);
    }
}
