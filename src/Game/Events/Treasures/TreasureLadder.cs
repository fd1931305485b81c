namespace Game;

/// <summary>
/// A weekly ladder of treasures. The player takes one after another; some are free, others are bought. It has no end, for its last steps come
/// again and again, and it begins anew each week.
/// </summary>
/// <param name="record">Begins the names of its saved values.</param>
/// <param name="days">The first and the last day of the week on which it is open, in UTC; 1 is Monday.</param>
/// <param name="rank">Its turn among all that opens by itself.</param>
public abstract class TreasureLadder(string record, (int First, int Last) days, int rank) : ITimedEvent
{
    private const int Monday = 1, Sunday = 7;

    /// <summary>So many other weeks are remembered.</summary>
    private const int WeeksKept = 5;

    /// <summary>The week in which the player saw it last, by the number of its Monday. The steps that were taken are those of this week.</summary>
    private readonly Saved<string> week = new(ITimedEvent.Record, record + "ID");

    /// <summary>When that week began; 0 in older saves.</summary>
    private readonly Saved<int> begun = new(ITimedEvent.Record, record + "Begun");

    private readonly Saved<int> index = new(ITimedEvent.Record, record + "Index");

    /// <summary>The same of other weeks, as "begun_index" with "," between them: a wrong clock leads to them, and back.</summary>
    private readonly Saved<string> others = new(ITimedEvent.Record, record + "Others");

    /// <summary>What was paid for last, until it is shown.</summary>
    private List<RewardCellData> paid = [];

    public IEnumerable<(int Rank, Func<bool> Show)> PopUps => [(rank, ShowNew)];

    public string Button => "Scenes/Home/Events/" + record;

    /// <summary>From this level on it is there.</summary>
    public abstract int Level { get; }

    /// <summary>The step that can be taken now.</summary>
    public int Index => index.Value;

    public bool IsOpen => Progress.SelectLevel.Value >= Level && Time.GetTimeStampSeconds() >= Time.GetTimeStampByActivities(days.First, 0, 0, 0) && SecondsLeft >= 0;

    public int SecondsLeft => Time.GetTimeStampByActivities(days.Last, 23, 59, 59) - Time.GetTimeStampSeconds();

    /// <summary>It is another ladder than the one that the player saw last. From 1 January on, older versions gave the week of New Year the number of its Sunday.</summary>
    public bool IsNew => begun.Value != 0 ? begun.Value != ThisWeek : week.Value != Time.GetTheWeekNum(Monday) && week.Value != Time.GetTheWeekNum(Sunday);

    public bool IsFreeWaiting => IsNew || GetStep(Index).BuyID == "";

    /// <summary>The steps as they stand in the table.</summary>
    protected abstract IReadOnlyList<ITreasureStep> Steps { get; }

    /// <summary>Marks the steps that come again.</summary>
    protected abstract int LoopBag { get; }

    /// <summary>Null while it isn't on the screen.</summary>
    protected abstract TreasureWindow? Window { get; }

    private static TimeServices Time => TimeServices.Instance;

    private static int ThisWeek => Time.GetTimeStampByActivities(Monday, 0, 0, 0);

    public abstract bool Open();

    public ITreasureStep GetStep(int at)
    {
        if (at < Steps.Count) return Steps[at];
        List<ITreasureStep> loop = [.. Steps.Where(step => step.BagID == LoopBag)];
        return loop[(at - Steps.Count) % loop.Count];
    }

    /// <summary>The player looks at it. The first time in a week is the beginning of a new ladder.</summary>
    public void Visit()
    {
        if (IsNew) index.Value = Exchange();
        (week.Value, begun.Value) = (Time.GetTheWeekNum(Monday), ThisWeek);
    }

    /// <summary>Gives what is in the present step, when it is free.</summary>
    public bool ClaimFree()
    {
        if (!IsOpen || IsNew || GetStep(Index).BuyID != "") return false;
        Give(GetStep(index.Value++));
        return true;
    }

    public bool CheckIsCanSkip() => !IsOpen || !IsNew;

    /// <summary>Gives the step that was paid for, also when the week has ended meanwhile or the game was closed.</summary>
    public void Bought(ProductRow product)
    {
        if (!Sells(product)) return;
        var step = GetStep(Index);
        if (step.BuyID == product.ID) index.Value++;
        else step = Steps.Skip(Index).Concat(Steps).First(other => other.BuyID == product.ID);
        Give(step);
        paid = step.Reward.RewardList;
        UserService.Instance?.Gifts.AddRange(paid);
    }

    /// <summary>Shows in the window what was paid for. When that is gone, the home screen hands it over as a gift.</summary>
    public bool Thank(ProductRow product)
    {
        if (!Sells(product)) return false;
        if (Window?.ShowTaken() == true) UserService.Instance?.Gifts.RemoveAll(paid.Contains);
        return true;
    }

    /// <summary>Puts the last ladder away, and answers how far the player has come on this week's.</summary>
    private int Exchange()
    {
        string[] known = [.. others.Value.Split(',', StringSplitOptions.RemoveEmptyEntries), $"{begun.Value}_{index.Value}"];
        var name = $"{ThisWeek}_";
        var own = Array.Find(known, ladder => ladder.StartsWith(name, StringComparison.Ordinal));
        others.Value = string.Join(',', known.Where(ladder => ladder != own).TakeLast(WeeksKept));
        return own is null ? 0 : StaticFuns.StrToInt(own[name.Length..]);
    }

    private static void Give(ITreasureStep step) => RewardDataManager.Instance.SaveRewardDataByList(step.Reward.RewardList, isRefresh: true);

    private bool Sells(ProductRow product) => Steps.Any(step => step.BuyID == product.ID);

    private bool ShowNew() => IsOpen && IsNew && Open();
}
