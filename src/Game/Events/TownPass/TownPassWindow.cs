namespace Game;

/// <summary>
/// The track of the town pass. The bar on top fills, the way between the rewards, and after the last of them the piggy bank.
/// </summary>
public sealed class TownPassWindow : TrackWindow
{
    private const float ScrollTime = 0.8f, LongestPause = 0.35f, CoinPause = 0.1f;

    /// <summary>Each is worth a part of the coins that come at once. When handfuls follow each other quickly, fewer fly.</summary>
    private const int FlyingCoins = 5;

    public TownListCell ListCell = null!;
    public TownListPiggy ListPiggy = null!;
    public ProgressBar BarLevel = null!;
    public Text TxtLevel = null!;

    /// <summary>What the bar leads to: the next level, or coins.</summary>
    public SceneObject IconLevel = null!, IconCoin = null!;

    public SceneObject CoinFly = null!;
    public SceneObject BtnPass = null!, BtnActivated = null!;

    private TownPassMonth month = null!;
    private TownPassRow? level;

    private static ActivitiesTownPass Pass => ActivitiesTownPass.Instance;

    public override void OnOpen()
    {
        month = Pass.GetTownPass();
        var isPass = month.HasPass;
        BtnPass.SetActive(!isPass);
        BtnActivated.SetActive(isPass);
        level = null;
        var from = month.ShowCount.Value;
        ListPiggy.InitData(month.GetCoinCount(from), isPass);
        Begin(from);
        ListCell.Fill(TownPassRow.Levels, (cell, row) => cell.InitData(row, this));
        ScrollTo(level!, 0);
        // A full piggy bank takes no more until it is emptied.
        if (ListPiggy.IsFull) return;
        month.ShowCount.Value = month.TotalCount.Value;
        FillUpTo(month.TotalCount.Value);
    }

    public void OnClickActivate() => UIManager.OpenUIWindow<TownPassBuyWindow>();

    public void OnClickTownPassInfo() => UIManager.OpenUIWindow<TownPassInfoWindow>();

    /// <summary>A reward that can be taken is taken. A chest tells what it holds, and what only the pass brings leads to it.</summary>
    public void OnClickReward(TownPassReward reward)
    {
        if (Pass.Claim(reward.Level, reward.Type) is { Count: > 0 } rewards)
        {
            // Whoever taps twice doesn't ask what was in it.
            Haste.ScreenChanged();
            Run(ShowGetReward(reward, rewards));
        }
        else if (reward.Content.IsBoxAward) RewardListView.ShowReward(reward.Content.RewardList, reward.Object);
        else if (reward.Type == PassClaimType.Pass && !month.HasPass) OnClickActivate();
    }

    public void OnClickClaimPiggy()
    {
        if (!month.HasPass)
        {
            UIManager.ShowTipsFloat("txt_tips_49");
            return;
        }
        if (Pass.ClaimCoins() is not { } coins) return;
        OnClickClose();
        RewardManager.Instance?.OnlyShowGetRewardAni([coins]);
    }

    /// <summary>What is shown ends with its month; the home screen tells of the next.</summary>
    protected override void Frame()
    {
        if (Pass.GetTownPass() != month) OnClickClose();
    }

    protected override int GetNextMark(int points) => TownPassRow.GetNextMark(points);

    protected override Steps Reach(int mark, float seconds)
    {
        HomeSceneHomeTab.Pulse(IconLevel.ActiveSelf ? IconLevel : IconCoin);
        var end = TownPassRow.Levels[^1].TotalCount;
        if (mark > end) Run(ShowCoinFly(mark, Math.Clamp((int)(2 * seconds / CoinPause), 1, FlyingCoins)));
        else ScrollTo(level!, ScrollTime);
        // Coins need a piggy bank that stands still.
        yield return mark == end ? ScrollTime : Math.Min(LongestPause, seconds);
    }

    protected override void ShowPoints(float points)
    {
        base.ShowPoints(points);
        var now = TownPassRow.GetLevelByCount(points);
        if (now != level)
        {
            level = now;
            IconCoin.SetActive(level.IsPiggy);
            IconLevel.SetActive(!level.IsPiggy);
            ListPiggy.Way.SetActive(level.IsPiggy);
            TxtLevel.Set(level.Level);
            BarLevel.SetMaxValue(level.Count, isReset: true);
        }
        BarLevel.SetValue(MathF.Floor(level.GetCount(points) * 100) / 100, isAni: false);
    }

    /// <summary>The running level with the one before it; the end of the track when all are complete.</summary>
    private void ScrollTo(TownPassRow row, float seconds) => List.ScrollTo(row.Level - 1, seconds);

    private Steps ShowCoinFly(int mark, int count)
    {
        for (var i = 1; i <= count; i++)
        {
            var coin = CoinFly.Copy();
            coin.SetActive(true);
            coin.Position = IconCoin.Position;
            var behind = TownPassMonth.Handful * (count - i) / count;
            // Worked out when it lands: the window may have been opened anew meanwhile, with all of them in the piggy bank already.
            RewardFlights.FlyTo(coin, ListPiggy.Slot, () => ListPiggy.TakeCoin(month.GetCoinCount(mark) - behind));
            yield return CoinPause;
        }
    }

    private Steps ShowGetReward(TownPassReward reward, List<RewardCellData> rewards)
    {
        reward.Refresh();
        yield return Wait.For(IconReward.ShowGot(rewards, reward.Object.Position));
        if (reward.Type == PassClaimType.Pass || month.FreeGot.Value) yield break;
        month.FreeGot.Value = true;
        if (!month.HasPass && IsOpen) OnClickActivate();
    }
}
