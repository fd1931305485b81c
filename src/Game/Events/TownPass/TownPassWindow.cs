namespace Game;

/// <summary>
/// The track of the town pass. It opens as the player saw it last, and then fills up to where the player is now: the bar on top, the way between
/// the rewards, and after the last of them the piggy bank.
/// </summary>
public sealed class TownPassWindow : UIWindowBase
{
    private const float Arrival = 0.45f, ShortestFill = 0.15f, LongestFill = 0.6f, ScrollTime = 0.8f, LevelPause = 0.35f;

    /// <summary>Seconds that all of it should take, however much there is to show.</summary>
    private const float PlayTime = 6;

    /// <summary>Each is worth a part of the coins that come at once.</summary>
    private const int FlyingCoins = 5;

    public LongList List = null!;
    public TownListCell ListCell = null!;
    public TownListPiggy ListPiggy = null!;
    public ProgressBar BarLevel = null!;
    public Text TxtLevel = null!;

    /// <summary>What the bar leads to: the next level, or coins.</summary>
    public SceneObject IconLevel = null!, IconCoin = null!;

    /// <summary>Takes all taps while the track fills.</summary>
    public SceneObject BtnMask = null!;

    public SceneObject CoinFly = null!;
    public SceneObject BtnPass = null!, BtnActivated = null!;
    public RewardIcon IconReward = null!;
    public RewardListView RewardListView = null!;

    private TownPassMonth month = null!;
    private TownPassRow? level;
    private Routine? story;

    private static ActivitiesTownPass Pass => ActivitiesTownPass.Instance;

    /// <summary>Points that are shown now.</summary>
    public float ShownPoints { get; private set; }

    public override void OnOpen()
    {
        month = Pass.GetTownPass();
        var isPass = Memberships.IsTownPassVip();
        BtnPass.SetActive(!isPass);
        BtnActivated.SetActive(isPass);
        BtnMask.SetActive(false);
        RewardListView.Hide();
        level = null;
        var from = month.ShowCount.Value;
        ListPiggy.InitData(month.GetCoinCount(from), isPass);
        ShowPoints(from);
        ListCell.Fill(TownPassRow.Levels, (cell, row) => cell.InitData(row, this));
        ScrollTo(level!, 0);
        // A full piggy bank takes no more until it is emptied.
        if (ListPiggy.IsFull) return;
        month.ShowCount.Value = month.TotalCount.Value;
        if (from < month.TotalCount.Value) story = Run(PlayOut(month.TotalCount.Value));
    }

    public override void OnClose() => story?.Stop();

    public void OnClickActivate() => UIManager.OpenUIWindow<TownPassBuyWindow>();

    public void OnClickTownPassInfo() => UIManager.OpenUIWindow<TownPassInfoWindow>();

    /// <summary>A reward that can be taken is taken. A chest tells what it holds, and what only the pass brings leads to it.</summary>
    public void OnClickReward(TownPassReward reward)
    {
        if (Pass.Claim(reward.Level, reward.Type) is { Count: > 0 } rewards) Run(ShowGetReward(reward, rewards));
        else if (reward.Content.IsBoxAward) RewardListView.ShowReward(reward.Content.RewardList, reward.Object);
        else if (reward.Type == PassClaimType.Pass && !Memberships.IsTownPassVip()) OnClickActivate();
    }

    public void OnClickClaimPiggy()
    {
        if (!Memberships.IsTownPassVip())
        {
            UIManager.ShowTipsFloat("txt_tips_49", 0.5f);
            return;
        }
        if (Pass.ClaimCoins() is not { } coins) return;
        OnClickClose();
        RewardManager.Instance?.OnlyShowGetRewardAni([coins]);
    }

    private Steps PlayOut(int points)
    {
        BtnMask.SetActive(true);
        yield return Arrival;
        var marks = GetMarks((int)ShownPoints, points);
        var seconds = Math.Clamp(PlayTime / marks.Count, ShortestFill, LongestFill);
        foreach (var mark in marks)
        {
            var from = level!;
            yield return Wait.For(this.CountTo(ShownPoints, mark, seconds, ShowPoints).Ease(Ease.InOutSine));
            if (mark < from.TotalCount) continue;
            AudioPlayManager.PlaySFX2D(AudioKey.UI_reward_prop_show, nowPlay: true);
            HomeSceneHomeTab.Pulse(IconLevel.ActiveSelf ? IconLevel : IconCoin);
            if (from.IsPiggy && from.GetCount(mark) == 0) yield return Wait.For(ShowCoinFly());
            else if (level != from) ScrollTo(level!, ScrollTime);
            yield return Math.Min(LevelPause, seconds);
        }
        BtnMask.SetActive(false);
    }

    /// <summary>Where the bar is full on the way, and its end.</summary>
    private static List<int> GetMarks(int from, int to)
    {
        List<int> marks = [];
        for (var points = from; points < to; marks.Add(points))
        {
            var row = TownPassRow.GetLevelByCount(points);
            points = Math.Min(to, points + row.Count - (int)row.GetCount(points));
        }
        return marks;
    }

    private void ShowPoints(float points)
    {
        ShownPoints = points;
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

    private Steps ShowCoinFly()
    {
        for (var i = 0; i < FlyingCoins; i++)
        {
            var coin = CoinFly.Copy();
            coin.SetActive(true);
            coin.Position = IconCoin.Position;
            RewardFlights.FlyTo(coin, ListPiggy.Slot, TakeCoin);
            yield return 0.1f;
        }
        yield return RewardFlights.LongestFlight;
    }

    private void TakeCoin()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_coin_collect, nowPlay: true);
        ListPiggy.AddCoinCount(TownPassMonth.Handful / FlyingCoins);
    }

    private Steps ShowGetReward(TownPassReward reward, List<RewardCellData> rewards)
    {
        reward.Refresh();
        yield return Wait.For(IconReward.ShowGot(rewards, reward.Object.Position));
        if (reward.Type == PassClaimType.Pass || month.FreeGot.Value) yield break;
        month.FreeGot.Value = true;
        if (!Memberships.IsTownPassVip() && IsOpen) OnClickActivate();
    }
}
