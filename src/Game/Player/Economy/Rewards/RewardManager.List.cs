/*
 * Gives a list of rewards and plays their flight in stages, each waiting for the one before.
 * GetRewardByList saves first and then joins OnlyShowGetRewardAni, which raises isHaveReward and
 * the home mask and runs ShowList. ShowList sends stars, coins and tickets, leaves the rest to
 * ShowOthers, then lowers the flag and the mask and calls back.
 */
namespace Game;

/// <summary>A list of rewards flies home without a tap: stars, coins, speed tickets, then all else.</summary>
public sealed partial class RewardManager
{
    private const float SmallRing = 2.6f, LargeRing = 3.7f;
    /// <summary>
    /// Counts the one in the middle too: five use the small ring, six the large one.
    /// </summary>
    private const int FitsSmallRing = 5;

    /// <summary>Gives rewards and shows them.</summary>
    public void GetRewardByList(List<RewardCellData> list, Action? callBack, SceneObject? target = null)
    {
        RewardDataManager.Instance.SaveRewardDataByList(list, isRefresh: false);
        OnlyShowGetRewardAni(list, callBack, target);
    }

    /// <summary>Shows what the player already has.</summary>
    /// <param name="target">Where they fly instead of the level button.</param>
    public void OnlyShowGetRewardAni(List<RewardCellData> list, Action? callBack, SceneObject? target = null)
    {
        isHaveReward = true;
        Home.SetHomeMaskIsShow(true, "", 0);
        Run(ShowList(list, callBack, target));
    }

    /// <summary>One in the middle, the others around it.</summary>
    public static Vector2 GetRingPlace(int index, int total, float startAngle)
    {
        // Also keeps a lone reward from the division below, where total - 1 would be zero.
        if (index == 0) return Vector2.Zero;
        // The others share the circle evenly: with five in all, four stand 90 degrees apart.
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(startAngle + (index - 1) * 360f / (total - 1)));
        return new Vector2(cos, sin) * (total > FitsSmallRing ? LargeRing : SmallRing);
    }

    private Steps ShowList(List<RewardCellData> list, Action? callBack, SceneObject? target)
    {
        yield return Wait.For(AddStar(CountOf(RewardType.Star), starInit.Position));
        var coins = CountOf(RewardType.Coin);
        ShowAddCoin(coins, starInit.Position, isClewCount: true);
        // ShowAddCoin isn't waited for itself, so the time its coins need is spent here before the
        // next stage.
        yield return GetAddCoinTime(coins, starInit.Position);
        if (CountOf(RewardType.SpeedTicket) is > 0 and var tickets)
        {
            AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_get);
            Take<RewardAddCoinClew>("HomeUI/Reward/AddCoin/AddTicketClew", Vector2.Zero).InitData(tickets);
            yield return 1.4f;
        }

        var others = list.FindAll(static reward => reward.rewardType is not (RewardType.Star or RewardType.Coin or RewardType.SpeedTicket));
        if (others.Count > 0) yield return Wait.For(ShowOthers(others, target));
        // Flag and mask are cleared before the callback, so a show that it starts can set them
        // again without this one undoing it.
        isHaveReward = false;
        Home.SetHomeMaskIsShow(false, "");
        callBack?.Invoke();

        // Adds up entries of one kind, so coins of 100 and 50 fly as 150.
        int CountOf(RewardType type) => list.Where(reward => reward.rewardType == type).Sum(static reward => reward.count);
    }

    private Steps ShowOthers(List<RewardCellData> rewards, SceneObject? target)
    {
        var icons = new TaskRewardIcon[rewards.Count];
        Home.SetHomeMaskFade(0.6f, 0.25f);
        // Turns the whole ring by a random angle, the same for all icons of this show.
        var startAngle = Dice.Range(0, 90);
        for (var i = 0; i < icons.Length; i++)
        {
            var place = GetRingPlace(i, icons.Length, startAngle);
            AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
            ShowFx("HomeUI/WinStar/FX/fx_ui_starhit", place);
            icons[i] = CreateIcon(place, 0.1f);
            icons[i].InitRewardData(rewards[i]);
            icons[i].Object.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
            yield return 0.1f;
        }
        yield return 0.6f;
        Home.SetHomeMaskFade(0, 0.4f);
        var last = 0f;
        foreach (var icon in icons)
        {
            // Lives take their own way and ignore target. For others, last keeps the flight time
            // of the one sent most recently, measured to target or else to the level button.
            if (icon.rewardData!.rewardType == RewardType.Life) ShowGetLife(icon.Object);
            else ShowGetProp(icon.Object, last = FlightTime(icon.Object.Position, (target ?? Tab.btnLevel).Position, speed_getReward), target);
            yield return 0.1f;
        }
        // Holds ShowList back until the flights are over, as it lowers the mask right after. With
        // nothing but lives, last is still 0 and LongestFlight decides.
        yield return Math.Max(last, LongestFlight) + 0.2f;
    }
}
