namespace Game;

/// <summary>Rewards that stand on the screen until the player taps.</summary>
public sealed class RewardPopUps(RewardManager manager, RewardFlights flights)
{
    private const float Distance = 3.5f, SingleScale = 1.5f;

    /// <summary>Seconds for which taps mean nothing, so that nobody taps them away unseen.</summary>
    private const float Stay = 0.3f;

    private readonly List<TaskRewardIcon> rewardViews = [];
    private SceneObject? title;
    private Action? claimed;
    private double shownAt = double.PositiveInfinity;

    private static HomeScene Home => HomeScene.Instance!;

    /// <summary>An icon that already stands on the screen waits for a tap from now on.</summary>
    public void AddRewardData(TaskRewardIcon rewardView, Action whenClaimed) => manager.TakeTurn(() =>
    {
        title = manager.ShowRewardTitle();
        rewardViews.Add(rewardView);
        WaitForTap(whenClaimed);
    });

    /// <summary>Shows side by side what the player already has.</summary>
    public void ShowRewardMultiple(List<RewardCellData> list, Action? callBack) => manager.TakeTurn(() => manager.Run(ShowGrid(list, callBack)));

    /// <summary>Shows one thing that the player already has, large and glowing.</summary>
    public void ShowSingle(RewardCellData reward, Action? callBack) => manager.TakeTurn(() => manager.Run(ShowAlone(reward, callBack)));

    /// <summary>Sends what is shown to where it belongs.</summary>
    public void Tap()
    {
        if (Clock.Now - shownAt >= Stay) manager.Run(ClaimShown());
    }

    private Steps ShowGrid(List<RewardCellData> list, Action? callBack)
    {
        Home.SetHomeMaskFade(0.8f, 0.2f);
        title = manager.ShowRewardTitle();
        yield return 0.1f;
        var places = GetGrid(list.Count);
        for (var i = 0; i < places.Length; i++)
        {
            ShowIcon(list[i], places[i], 1.25f);
            yield return 0.08f;
        }
        WaitForTap(callBack);
    }

    private Steps ShowAlone(RewardCellData reward, Action? callBack)
    {
        Home.SetHomeMaskFade(0.8f, 0.2f);
        title = manager.ShowRewardTitle();
        ShowIcon(reward, Vector2.Zero, SingleScale).ChangeIconState(RewardIconState.Complete);
        yield return 0.3f;
        WaitForTap(callBack);
    }

    private TaskRewardIcon ShowIcon(RewardCellData reward, Vector2 place, float scale)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
        var icon = manager.CreateIcon(place, 0.1f);
        icon.InitRewardData(reward);
        icon.Object.ScaleTo(scale, 0.3f).Ease(Ease.OutBack);
        rewardViews.Add(icon);
        return icon;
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

    private void WaitForTap(Action? whenClaimed)
    {
        shownAt = Clock.Now;
        claimed = whenClaimed;
        Home.SetHomeMaskIsShow(true, "txt_Tap_to_Claim");
    }

    private Steps ClaimShown()
    {
        shownAt = double.PositiveInfinity;
        Home.SetHomeMaskIsShow(true, "");
        Home.SetHomeMaskFade(0, 0.5f);
        RewardManager.HideRewardTitle(title!);
        List<Routine> underWay = [];
        foreach (var view in rewardViews)
        {
            view.ChangeIconState(RewardIconState.Normal);
            underWay.Add(manager.Run(flights.ShowGetReward(view.Object, view.RewardData!)));
        }
        rewardViews.Clear();
        foreach (var flight in underWay) yield return Wait.For(flight);
        var callBack = claimed;
        manager.EndTurn();
        callBack?.Invoke();
    }
}
