namespace Game;

/// <summary>
/// The town pass: won levels lead along a track with rewards on both sides, one for everybody and one for whoever has bought the pass. It begins
/// anew each month, in UTC. What the player has reached and not taken until then is paid when the next one begins.
/// </summary>
public sealed class ActivitiesTownPass : Singleton<ActivitiesTownPass>, ITimedEvent
{
    public const int TownPassLevel = 37;

    /// <summary>As far as this the window opens by itself when a level is completed, until the player knows the way.</summary>
    private const int LastShownLevel = 5;

    /// <summary>The month that the player was told of.</summary>
    public static readonly Saved<string> LastTownPassID = new(ITimedEvent.Record, "LastTownPassID");

    /// <summary>The month in which points were won last, or could have been. When another takes its place, it is settled.</summary>
    public static readonly Saved<string> RunningID = new(ITimedEvent.Record, "TownPassID");

    /// <summary>What the last month still paid, as a reward string. The player has it, but has not seen it yet.</summary>
    public static readonly Saved<string> Settled = new(ITimedEvent.Record, "TownPassSettled");

    private TownPassMonth? month;
    private bool isTrackDue;

    public string Button => "Scenes/Home/Events/TownPass";
    public IEnumerable<(int Rank, Func<bool> Show)> PopUps => [(110, ShowMonth), (100, ShowTrack)];

    /// <summary>The player has come far enough for it.</summary>
    public static bool GetTownPassOpen() => Progress.SelectLevel.Value >= TownPassLevel;

    /// <summary>The month that runs now. The first question in a new one settles the last.</summary>
    public TownPassMonth GetTownPass()
    {
        if (month is not null && TimeServices.Instance.GetSecondsUntil(month.EndTime) >= 0) return month;
        month = new TownPassMonth(TownPassMonth.GetIDAt(TimeServices.Instance.GetCurrDateTime()));
        CheckLastMonthReward();
        return month;
    }

    /// <summary>How long the month still lasts.</summary>
    public int GetSecondsLeft() => GetTownPass().EndTime - TimeServices.Instance.GetTimeStampSeconds();

    /// <summary>Something on the track can be taken.</summary>
    public bool CheckCanClaim() => TownPassRow.Levels.Any(level => CheckCanClaim(level, PassClaimType.Free) || CheckCanClaim(level, PassClaimType.Pass));

    /// <summary>Nobody takes what the pass brings from the first row: there the window tells of more lives.</summary>
    public bool CheckCanClaim(TownPassRow level, PassClaimType type) =>
        GetTownPass().IsWaiting(level, type) && (type == PassClaimType.Free || level.Level > 0 && GetTownPass().HasPass);

    /// <summary>Gives a reward of the track. Answers what it was: nothing when it can't be taken, or not again.</summary>
    public List<RewardCellData> Claim(TownPassRow level, PassClaimType type)
    {
        if (!CheckCanClaim(level, type)) return [];
        var rewards = GetTownPass().Take(level, type);
        RewardDataManager.Instance.SaveRewardDataByList(rewards, isRefresh: true);
        return rewards;
    }

    /// <summary>Empties a full piggy bank once, for whoever has the pass. Otherwise the answer is null.</summary>
    public RewardCellData? ClaimCoins()
    {
        if (!GetTownPass().HasPass || GetTownPass().TakeCoins(most: 1) is not { Count: > 0 } coins) return null;
        RewardDataManager.Instance.SaveGetRewardData(coins, isRefresh: false);
        return coins;
    }

    /// <summary>The clock may have been set right meanwhile.</summary>
    public void Begin()
    {
        month = null;
        GetTownPass();
    }

    public void Clear() => (month, isTrackDue) = (null, false);

    public bool CheckIsCanSkip() => !GetTownPassOpen() || !isTrackDue && LastTownPassID.Value == GetTownPass().ID;

    public void Won(LevelWin win)
    {
        if (win.IsMapEvent || !GetTownPassOpen()) return;
        var running = GetTownPass();
        running.TotalCount.Value += win.Points;
        isTrackDue |= running.HasNews && running.SeenLevel.Level <= LastShownLevel;
        WinCounts.Set(nameof(ActivitiesTownPass), win.Points);
    }

    public void Bought(ProductRow product)
    {
        if (product.ID != Memberships.TownPass) return;
        GetTownPass().BuyPass();
        isTrackDue |= ApplicationManager.SceneName == ApplicationManager.HomeScene;
    }

    /// <summary>Tells that the last month is over, shows what it still paid, and tells that another has begun.</summary>
    private bool ShowMonth()
    {
        if (!GetTownPassOpen()) return false;
        var isToldOfNone = LastTownPassID.Value == "";
        if (!isToldOfNone && LastTownPassID.Value != GetTownPass().ID) return UIManager.OpenUIWindow<TownPassOverWindow>() is not null;
        return ShowSettled() || isToldOfNone && UIManager.OpenUIWindow<TownPassBeginWindow>() is not null;
    }

    private bool ShowSettled()
    {
        if (Settled.Value == "") return false;
        UserService.Instance!.Gifts.AddRange(RewardDataManager.Instance.GetRewardListByStr(Settled.Value));
        Settled.Value = "";
        if (!RewardManager.ShowGifts()) return false;
        HomeScene.Instance!.Run(KeepForWord(HomeScene.Instance, RewardManager.Instance!));
        return true;
    }

    /// <summary>Nobody gets away to the next level before the word of the new month: it comes when all is home, or at the first tap while it still flies.</summary>
    private Steps KeepForWord(HomeScene home, RewardManager rewards)
    {
        home.TakeVeil(this);
        yield return Wait.Until(() => !rewards.KeepsScreen && (!rewards.IsOnTheWay || Pointers.Known.Any(static pointer => pointer.WentDown)));
        if (rewards.IsOnTheWay) Haste.Surprise(Pointers.First);
        home.GiveVeilBack(this);
        HomeScene.ShowWhatIsDue();
    }

    private bool ShowTrack()
    {
        if (!isTrackDue) return false;
        isTrackDue = false;
        return UIManager.OpenUIWindow<TownPassWindow>() is not null;
    }

    private void CheckLastMonthReward()
    {
        if (RunningID.Value == month!.ID) return;
        if (RunningID.Value != "") Settle(new TownPassMonth(RunningID.Value));
        RunningID.Value = month.ID;
    }

    // Whoever had the pass in that month gets all that it would have brought.
    private static void Settle(TownPassMonth last)
    {
        var tookPart = last.TotalCount.Value > 0 || LastTownPassID.Value == last.ID;
        if (!tookPart) return;
        var rewards = last.TakeAll(last.HasPass);
        RewardDataManager.Instance.SaveRewardDataByList(rewards, isRefresh: false);
        // Whoever has not been home since then has still to see what came before.
        Settled.Value = string.Join('|', rewards.Select(static reward => reward.Content).Prepend(Settled.Value).Where(static content => content != ""));
    }
}
