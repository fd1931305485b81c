namespace Game;

/// <summary>
/// From Monday to Friday each day brings lives without limit for a while, and from then on a fish for every won level. Fish open three chests.
/// With the next day, in UTC, it all begins anew; what was reached and not taken is paid then.
/// </summary>
public sealed class ActivitiesFishingDay : Singleton<ActivitiesFishingDay>, ITimedEvent
{
    /// <summary>No ladder of levels is that long yet.</summary>
    public const int FishingDayPassLevel = 3000;

    /// <summary>Minutes of lives without limit.</summary>
    private const int StartGift = 30;

    private static readonly Saved<string> FishingDayID = new(ITimedEvent.Record, "FishingDayID");
    private static readonly Saved<int> FishingDayCount = new(ITimedEvent.Record, "FishingDayCount");

    /// <summary>The last chest that was taken.</summary>
    private static readonly Saved<int> FishingDayRewardLevel = new(ITimedEvent.Record, "FishingDayRewardLevel");

    /// <summary>The window was open today.</summary>
    public static readonly Saved<bool> FishingIsOpened = new(ITimedEvent.Record, "FishingIsOpened");

    /// <summary>Today's lives are taken: fish bite from now on.</summary>
    private static readonly Saved<bool> FishingIsGivenLife = new(ITimedEvent.Record, "FishingIsGivenLife");

    private int dayEndTime;

    public IReadOnlyList<FishingDayLevel> Levels { get; } =
    [
        new(1, 5, new RewardObjs("Box#0|Life#15#1|Coin#100|Tnt#1")),
        new(2, 10, new RewardObjs("Box#1|Life#20#1|Coin#200|Lightball#1")),
        new(3, 15, new RewardObjs("Box#2|Life#30#1|Coin#300|Booster1#1"))
    ];

    public string Button => "Scenes/Home/Events/FishingDay";
    public IEnumerable<(int Rank, Func<bool> Show)> PopUps => [(40, ShowDay)];

    public int MaxFishCount => Levels[^1].Count;

    public static bool IsGivenLife => FishingIsGivenLife.Value;

    public bool GetFishingDayOpen()
    {
        if (Progress.SelectLevel.Value < FishingDayPassLevel) return false;
        if (GetSecondsLeft() < 0) BeginDay();
        return TimeServices.Instance.GetCurrDateTime().DayOfWeek is not (DayOfWeek.Saturday or DayOfWeek.Sunday);
    }

    /// <summary>How long the day still lasts.</summary>
    public int GetSecondsLeft() => TimeServices.Instance.GetSecondsUntil(dayEndTime);

    public int GetFishCount() => Math.Min(MaxFishCount, FishingDayCount.Value);

    /// <summary>All chests of the day are taken.</summary>
    public bool GetIsComplete() => FishingDayRewardLevel.Value >= Levels[^1].Level;

    public static bool IsGot(FishingDayLevel level) => FishingDayRewardLevel.Value >= level.Level;

    public bool IsWaiting(FishingDayLevel level) => GetFishCount() >= level.Count && !IsGot(level);

    public bool CheckCanClaim() => Levels.Any(IsWaiting);

    /// <summary>Gives the lives with which the day begins, once.</summary>
    public void TakeLife()
    {
        if (!GetFishingDayOpen() || IsGivenLife) return;
        FishingIsGivenLife.Value = true;
        RewardManager.ShowGetSimpleReward(new RewardCellData(RewardType.Life, StartGift, isTime: true));
    }

    /// <summary>Gives the next chest that is reached, and answers which. Null when there is none.</summary>
    public FishingDayLevel? Claim()
    {
        // The window may have stood open over midnight: then all that was reached is paid already.
        if (!GetFishingDayOpen() || Levels.FirstOrDefault(IsWaiting) is not { } level) return null;
        FishingDayRewardLevel.Value = level.Level;
        RewardDataManager.Instance.SaveRewardDataByList(level.Award.RewardList, isRefresh: false);
        return level;
    }

    /// <summary>The clock may have been set right meanwhile.</summary>
    public void Begin() => BeginDay();

    public void Clear() => dayEndTime = 0;

    public bool CheckIsCanSkip() => FishingIsOpened.Value || GetIsComplete() || !GetFishingDayOpen();

    public void Won(LevelWin win)
    {
        if (win.IsMapEvent || !GetFishingDayOpen() || !IsGivenLife || GetFishCount() == MaxFishCount) return;
        FishingDayCount.Value = GetFishCount() + 1;
        WinCounts.Set(nameof(ActivitiesFishingDay), 1);
    }

    private bool ShowDay() => GetFishingDayOpen() && !CheckIsCanSkip() && UIManager.OpenUIWindow<FishingDayWindow>() is not null;

    private void BeginDay()
    {
        dayEndTime = TimeServices.Instance.GetUtcDayEndTimeStamp();
        var today = $"fishingDay_{TimeServices.Instance.GetCurrDateTime().Day}";
        if (FishingDayID.Value == today) return;
        List<RewardCellData> owed = [.. Levels.Where(IsWaiting).SelectMany(static level => level.Award.RewardList)];
        RewardDataManager.Instance.SaveRewardDataByList(owed, isRefresh: false);
        UserService.Instance?.Gifts.AddRange(owed);
        FishingDayID.Value = today;
        FishingDayCount.Value = FishingDayRewardLevel.Value = 0;
        FishingIsOpened.Value = FishingIsGivenLife.Value = false;
    }
}
