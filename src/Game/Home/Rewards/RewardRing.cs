namespace Game;

/// <summary>Rewards pop up around the middle of the screen, one after the other, and fly home.</summary>
public sealed class RewardRing(RewardManager manager, RewardFlights flights)
{
    private const float SmallRing = 2.6f, LargeRing = 3.7f;
    private const int FitsSmallRing = 5;

    /// <summary>Ends when the last has landed.</summary>
    public Steps Show(List<RewardCellData> rewards, SceneObject? target)
    {
        var icons = new TaskRewardIcon[rewards.Count];
        HomeScene.Instance!.SetHomeMaskFade(0.6f, 0.25f);
        var startAngle = Dice.Range(0, 90);
        for (var i = 0; i < icons.Length; i++)
        {
            var place = GetRingPlace(i, icons.Length, startAngle);
            AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
            manager.ShowFx("HomeUI/WinStar/FX/fx_ui_starhit", place);
            icons[i] = manager.CreateIcon(place, 0.1f);
            icons[i].InitRewardData(rewards[i]);
            icons[i].Object.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
            yield return 0.1f;
        }
        yield return 0.6f;
        HomeScene.Instance.SetHomeMaskFade(0, 0.4f);
        foreach (var icon in icons)
        {
            flights.ShowGetReward(icon.Object, icon.RewardData!, target);
            yield return 0.1f;
        }
        yield return RewardFlights.LongestFlight + 0.2f;
    }

    /// <summary>One in the middle, the others around it.</summary>
    private static Vector2 GetRingPlace(int index, int total, float startAngle)
    {
        if (index == 0) return Vector2.Zero;
        return Ways.Towards(startAngle + (index - 1) * 360f / (total - 1)) * (total > FitsSmallRing ? LargeRing : SmallRing);
    }
}
