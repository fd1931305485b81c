namespace Game;

/// <summary>Coins and stars fly to their counters, each with its share, so that the counters never jump.</summary>
public sealed class CoinFlights(RewardManager manager)
{
    private const int MinCoinCount = 5, MaxCoinCount = 15, InitCoinPer = 35, MaxStarCount = 5;
    private const float CoinDelay = 0.1f, StarSpeed = 20, StarAniTime = 0.6f, StarStartTime = 0.1f;

    private const float StarDistance = 1.9f;

    private static HomeSceneHomeTab Tab => HomeSceneHomeTab.Instance!;

    /// <summary>The counters, or what leads back to them while another page is shown.</summary>
    private static SceneObject CoinTarget => Tab.CoinIcon.IsActive ? Tab.CoinIcon : HomeSceneBottom.Instance!.HomeBtnIcon;
    private static SceneObject StarTarget => Tab.StarsIcon.IsActive ? Tab.StarsIcon : HomeSceneBottom.Instance!.HomeBtnIcon;

    /// <summary>What one flying coin is worth.</summary>
    private static int GetCoinPer(int total)
    {
        if (total < MinCoinCount) return total;
        return (total / InitCoinPer) switch
        {
            < MinCoinCount => total / MinCoinCount,
            > MaxCoinCount => total / MaxCoinCount,
            _ => InitCoinPer
        };
    }

    /// <summary>The shares of all coins that fly; a small rest goes with the last.</summary>
    public static List<int> GetShares(int total)
    {
        List<int> shares = [];
        var each = GetCoinPer(total);
        while (total > 0)
        {
            var isLast = total - each < each / 2;
            shares.Add(isLast ? total : each);
            total -= shares[^1];
        }
        return shares;
    }

    /// <summary>Says how many coins there are, lets them fly to their counter, and ends when the last has landed.</summary>
    /// <param name="from">A place of the world.</param>
    public Steps AddCoin(int total, Vector2 from)
    {
        if (total <= 0) yield break;
        manager.Take<RewardAddCoinClew>("HomeUI/Reward/AddCoin/AddCoinClew", from).InitData(total);
        AudioPlayManager.PlaySFX2D(AudioKey.Coin_appear);
        var flyTime = GetCoinFlyTime(from);
        var landed = 0;
        Routine? last = null;
        foreach (var share in GetShares(total))
        {
            last = manager.Take<RewardAddCoin>("HomeUI/Reward/AddCoin/AddWinCoin", from).InitFlyData(static () => CoinTarget.Position, flyTime, () =>
            {
                AudioPlayManager.PlayNote(AudioKey.UI_coin_collect, ++landed);
                Tab.AddCoin(share);
            });
            yield return CoinDelay;
        }
        yield return Wait.For(last!);
    }

    /// <summary>Lets stars appear one after the other and fly to their counter, and ends when the last has landed.</summary>
    public Steps AddStar(int total, Vector2 from)
    {
        if (total <= 0) yield break;
        var shown = Math.Min(total, MaxStarCount);
        var flights = new Routine[shown];
        for (var i = 0; i < shown; i++)
        {
            var side = i - (shown - 1) / 2f;
            var place = from + new Vector2(side * StarDistance, -MathF.Abs(side) * 0.5f);
            // The last one brings what the others leave over.
            var share = i == shown - 1 ? total - total / shown * i : total / shown;
            flights[i] = manager.Run(FlyStar(place, total == 1 ? 1 : 0.8f, share, i + 1));
            yield return 0.12f;
        }
        foreach (var flight in flights) yield return Wait.For(flight);
    }

    private static float GetCoinFlyTime(Vector2 from) => Math.Min(1, Vector2.Distance(from, CoinTarget.Position) / 20) + 0.8f;

    private Steps FlyStar(Vector2 from, float scale, int share, int number)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
        manager.ShowFx("HomeUI/WinStar/FX/fx_ui_starappear", from);
        var winStar = SceneObjectPool.CreateObject("HomeUI/WinStar/WinStar", manager.RewardParent);
        winStar.Position = from;
        winStar.LocalScale = new Vector2(0.1f);
        winStar.ScaleTo(scale, 0.35f).Ease(Ease.OutBack);
        yield return StarAniTime + StarStartTime;

        var end = StarTarget.Position;
        var time = Math.Min(RewardFlights.LongestFlight, Vector2.Distance(from, end) / StarSpeed);
        winStar.TurnTo(-360, time * 0.9f).Ease(Ease.InSine);
        winStar.ScaleTo(0.4f, time).Ease(Ease.InSine);
        yield return Wait.For(winStar.MoveCurvedTo(end, new Vector2(from.X - 4.5f, from.Y + (end.Y - from.Y) / 5), end + new Vector2(-1.1f, -1.1f), time).Ease(Ease.InSine));
        AudioPlayManager.PlayNote(AudioKey.UI_star_collect, number);
        Tab.AddStar(share);
        // The trail ends a little later.
        winStar.FindDeep("Star")!.SetActive(false);
        winStar.Destroy(0.3f);
    }
}
