namespace Game;

/// <summary>Rewards that stand on the screen until the player taps.</summary>
public sealed class RewardPopUps(RewardManager manager, RewardFlights flights)
{
    private const float Distance = 3.5f;

    /// <summary>Seconds for which taps mean nothing, so that nobody taps them away unseen.</summary>
    private const float Stay = 0.3f;

    private readonly List<TaskRewardIcon> rewardViews = [];
    private readonly List<SceneObject> titles = [];
    private Action? claimed;
    private double shownAt;

    private static HomeScene Home => HomeScene.Instance!;

    /// <summary>An icon that already stands on the screen waits for a tap from now on.</summary>
    public void AddRewardData(TaskRewardIcon rewardView, Action whenClaimed)
    {
        rewardViews.Add(rewardView);
        claimed = whenClaimed;
        titles.Add(manager.ShowRewardTitle());
        Home.SetHomeMaskIsShow(true, "txt_Tap_to_Claim");
    }

    /// <summary>Shows side by side what the player already has.</summary>
    public void ShowRewardMultiple(List<RewardCellData> list, Action callBack) => manager.Run(ShowGrid(list, callBack));

    /// <summary>Sends what is shown to where it belongs.</summary>
    public void Tap()
    {
        if (rewardViews.Count > 0 && Clock.Now - shownAt >= Stay) manager.Run(ClaimShown());
    }

    private Steps ShowGrid(List<RewardCellData> list, Action callBack)
    {
        Home.SetHomeMaskFade(0.8f, 0.2f);
        titles.Add(manager.ShowRewardTitle());
        yield return 0.1f;
        var places = GetGrid(list.Count);
        for (var i = 0; i < places.Length; i++)
        {
            AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
            var icon = manager.CreateIcon(places[i], 0.1f);
            icon.InitRewardData(list[i]);
            icon.Object.ScaleTo(1.25f, 0.3f).Ease(Ease.OutBack);
            rewardViews.Add(icon);
            yield return 0.08f;
        }
        shownAt = Clock.Now;
        claimed = callBack;
        Home.SetHomeMaskIsShow(true, "txt_Tap_to_Claim");
    }

    /// <summary>Places for rows of three, from below; what doesn't fill a row stands in its middle.</summary>
    private static Vector2[] GetGrid(int total)
    {
        var places = new Vector2[total];
        var rows = (total + 2) / 3;
        for (var i = 0; i < total; i++)
        {
            var (row, place) = Math.DivRem(i, 3);
            var inRow = Math.Min(3, total - row * 3);
            places[i] = new Vector2((place - (inRow - 1) / 2f) * Distance, (row - (rows - 1) / 2f) * Distance - 0.5f);
        }
        return places;
    }

    private Steps ClaimShown()
    {
        Home.SetHomeMaskIsShow(true, "");
        Home.SetHomeMaskFade(0, 0.5f);
        foreach (var title in titles) title.Destroy();
        titles.Clear();
        var (views, whenClaimed) = (rewardViews.ToArray(), claimed);
        rewardViews.Clear();
        claimed = null;
        var longest = 0f;
        foreach (var view in views)
        {
            view.ChangeIconState(RewardIconState.Normal);
            longest = Math.Max(longest, flights.ShowGetReward(view.Object, view.RewardData!));
        }
        yield return longest + 0.3f;
        if (rewardViews.Count == 0 && !manager.Chest.IsShown) Home.SetHomeMaskIsShow(false, "");
        whenClaimed?.Invoke();
    }
}
