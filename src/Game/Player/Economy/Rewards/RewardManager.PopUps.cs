namespace Game;

/// <summary>Rewards that stand on the screen until the player taps.</summary>
public sealed partial class RewardManager
{
    private const float Distance = 3.5f;

    /// <summary>Gives a reward and shows it, large and alone. Outside of the home screen a line tells of it.</summary>
    public static void ShowRewardLife(RewardCellData reward)
    {
        RewardDataManager.Instance.SaveGetRewardData(reward, isRefresh: false);
        if (ApplicationManager.SceneName == ApplicationManager.HomeScene && Instance is { } manager) manager.Run(manager.ShowAlone(reward, null));
        else UIManager.ShowTipsFloat("txt_tips_39", 0.5f);
    }

    /// <summary>Shows what the server gave.</summary>
    public static bool ShowGifts()
    {
        if (UserService.Instance is not { Gifts.Count: > 0 } service) return false;
        List<RewardCellData> gifts = [.. service.Gifts];
        service.Gifts.Clear();
        Tab.HoldBack(gifts);
        Instance!.ShowRewardMultiple(gifts, static () => HomeScene.PopUps.Ask());
        return true;
    }

    /// <summary>Gives a reward and shows it, large and alone.</summary>
    public void ShowGetSimpleReward(RewardCellData reward, Action? callBack)
    {
        RewardDataManager.Instance.SaveGetRewardData(reward, isRefresh: false);
        Run(ShowAlone(reward, callBack));
    }

    /// <summary>Shows side by side what the player already has.</summary>
    public void ShowRewardMultiple(List<RewardCellData> list, Action? callBack) => Run(ShowGrid(list, callBack));

    /// <summary>Places for rows of three, from below; what doesn't fill a row stands in its middle.</summary>
    public static Vector2[] GetGrid(int total)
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

    private Steps ShowAlone(RewardCellData reward, Action? callBack)
    {
        showRewardTime = Clock.Now;
        Home.SetHomeMaskFade(0.8f, 0.2f);
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show);
        var icon = CreateIcon(Vector2.Zero, 0.4f);
        icon.InitRewardData(reward);
        icon.ChangeIconState(RewardIconState.Complete);
        yield return Wait.For(icon.Object.ScaleTo(1.5f, 0.3f).Ease(Ease.OutBack));
        AddRewardData(icon, callBack ?? (static () => { }));
    }

    private Steps ShowGrid(List<RewardCellData> list, Action? callBack)
    {
        Home.SetHomeMaskFade(0.8f, 0.2f);
        titles.Add(ShowRewardTitle());
        yield return 0.1f;
        var places = GetGrid(list.Count);
        for (var i = 0; i < places.Length; i++)
        {
            AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
            var icon = CreateIcon(places[i], 0.1f);
            icon.InitRewardData(list[i]);
            icon.Object.ScaleTo(1.25f, 0.3f).Ease(Ease.OutBack);
            rewardViews.Add(icon);
            yield return 0.08f;
        }
        showRewardTime = Clock.Now - 0.7;
        claimed = callBack;
        Home.SetHomeMaskIsShow(true, "txt_Tap_to_Claim");
    }
}
