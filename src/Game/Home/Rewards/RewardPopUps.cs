namespace Game;

/// <summary>Rewards that stand on the screen until the player taps.</summary>
public sealed class RewardPopUps(RewardManager manager, RewardFlights flights)
{
    private const float Scale = 1.25f, SingleScale = 1.5f;

    /// <summary>In design pixels: from one place to the next, and the room for all of them between the title and the line below.</summary>
    private const float Distance = 350, Room = 920, Middle = 60;

    /// <summary>More than so many stand four in a row instead of three.</summary>
    private const int MostInThrees = 9;

    /// <summary>Seconds for which taps mean nothing, so that nobody taps them away unseen.</summary>
    private const float Stay = 0.3f;

    private readonly List<TaskRewardIcon> rewardViews = [];
    private SceneObject? title;
    private double shownAt = double.PositiveInfinity;

    public bool IsShown => rewardViews.Count > 0;

    private static HomeScene Home => HomeScene.Instance!;

    /// <summary>An icon that already stands on the screen waits for a tap from now on.</summary>
    public void AddRewardData(TaskRewardIcon rewardView, Action whenClaimed) => manager.TakeTurn(() =>
    {
        title = manager.ShowRewardTitle();
        rewardViews.Add(rewardView);
        WaitForTap();
    }, whenClaimed);

    /// <summary>Shows side by side what the player already has.</summary>
    public void ShowRewardMultiple(List<RewardCellData> list, Action? callBack) => manager.TakeTurn(() => manager.Run(ShowGrid(list)), callBack);

    /// <summary>Shows one thing that the player already has, large and glowing.</summary>
    public void ShowSingle(RewardCellData reward, Action? callBack) => manager.TakeTurn(() => manager.Run(ShowAlone(reward)), callBack);

    /// <summary>Sends what is shown to where it belongs.</summary>
    public void Tap()
    {
        if (Clock.Now - shownAt >= Stay) manager.Run(ClaimShown());
    }

    private Steps ShowGrid(List<RewardCellData> list)
    {
        Home.SetHomeMaskFade(0.8f, 0.2f);
        title = manager.ShowRewardTitle();
        yield return 0.1f;
        var columns = list.Count > MostInThrees ? 4 : 3;
        var rows = (list.Count + columns - 1) / columns;
        var size = Math.Min(1, Room / (rows * Distance));
        for (var i = 0; i < list.Count; i++)
        {
            var place = GetPlace(i, list.Count, columns) * Distance * size + new Vector2(0, Middle);
            ShowIcon(list[i], manager.RewardParent.ToWorld(place), Scale * size);
            yield return 0.08f;
        }
        WaitForTap();
    }

    private Steps ShowAlone(RewardCellData reward)
    {
        Home.SetHomeMaskFade(0.8f, 0.2f);
        title = manager.ShowRewardTitle();
        ShowIcon(reward, Vector2.Zero, SingleScale).ChangeIconState(RewardIconState.Complete);
        yield return 0.3f;
        WaitForTap();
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

    /// <summary>Rows fill up from below; what doesn't fill one stands in its middle. Counted in places from the middle of all.</summary>
    private static Vector2 GetPlace(int index, int total, int columns)
    {
        var (row, place) = Math.DivRem(index, columns);
        var inRow = Math.Min(columns, total - row * columns);
        var last = (total - 1) / columns;
        return new Vector2(place - (inRow - 1) / 2f, row - last / 2f);
    }

    private void WaitForTap()
    {
        shownAt = Clock.Now;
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
        yield return Wait.For(manager.SetOff());
        foreach (var flight in underWay) yield return Wait.For(flight);
        // Until then every tap on the veil was meant for them.
        rewardViews.Clear();
        manager.EndTurn();
    }
}
