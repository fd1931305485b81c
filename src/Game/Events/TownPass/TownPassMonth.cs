using System.Globalization;

namespace Game;

/// <summary>A month of the town pass: what the player has won and taken in it. Everything begins anew with the next.</summary>
/// <param name="id">Year and month, as "2027_3".</param>
public sealed class TownPassMonth(string id)
{
    private const string IdFormat = "yyyy_M";

    /// <summary>Coins that come into the piggy bank at once.</summary>
    public const int Handful = 100;

    /// <summary>All points of the month. Levels and coins follow from them.</summary>
    public readonly Saved<int> TotalCount = new(ITimedEvent.Record, "TownPassTotalCount" + id);

    /// <summary>The points that the player has seen in the window.</summary>
    public readonly Saved<int> ShowCount = new(ITimedEvent.Record, "TownPassShowCount" + id);

    /// <summary>The player has taken something, and was told once what the pass would bring.</summary>
    public readonly Saved<bool> FreeGot = new(ITimedEvent.Record, "TownPassFreeGot" + id);

    private readonly Saved<bool> isBought = new(ITimedEvent.Record, "TownPassBought" + id);
    private readonly Saved<string> gotLevel = new(ITimedEvent.Record, "TownPassGotLevel" + id);
    private readonly Saved<int> claimCoinTimes = new(ITimedEvent.Record, "TownPassClaimCoinTimes" + id);

    public string ID { get; } = id;

    /// <summary>Its last second, in seconds since 1970.</summary>
    public int EndTime { get; } = TimeServices.Instance.GetTimeStampSecondByDateTime(
        DateTime.SpecifyKind(DateTime.ParseExact(id, IdFormat, CultureInfo.InvariantCulture), DateTimeKind.Utc).AddMonths(1).AddSeconds(-1));

    /// <summary>A pass that was bought holds for its own month, whatever the clock shows later; one that the server gave, until it ends.</summary>
    public bool HasPass => isBought.Value || IsBeforePassEnd && !LastWithPass.isBought.Value;

    /// <summary>What a full piggy bank pays.</summary>
    public static int Capacity => TownPassRow.Piggy.Free.RewardList[0].Count;

    /// <summary>The level that the window showed last.</summary>
    public TownPassRow SeenLevel => TownPassRow.GetLevelByCount(ShowCount.Value);

    /// <summary>A level is complete, or coins wait for the piggy bank, and the window has not shown it yet.</summary>
    public bool HasNews => TotalCount.Value >= TownPassRow.GetNextMark(ShowCount.Value);

    private static TownPassMonth LastWithPass => new(GetIDAt(TimeServices.Instance.GetDateByTimeStamp(Memberships.TownPassEnd.Value)));

    private bool IsBeforePassEnd => TimeServices.Instance.GetSecondsUntil(Memberships.TownPassEnd.Value) >= TimeServices.Instance.GetSecondsUntil(EndTime);

    public static string GetIDAt(DateTime time) => time.ToString(IdFormat, CultureInfo.InvariantCulture);

    /// <summary>Notes that the player has bought the pass for this month.</summary>
    public void BuyPass()
    {
        isBought.Value = true;
        if (!IsBeforePassEnd) Memberships.TownPassEnd.Value = EndTime;
    }

    /// <summary>Coins in the piggy bank of somebody with so many points. It may have been emptied of more than the player has seen fall in.</summary>
    public int GetCoinCount(int points)
    {
        var (piggy, own) = (TownPassRow.Piggy, points - TownPassRow.Levels[^1].TotalCount);
        return Math.Max(0, own / piggy.Count * Handful - claimCoinTimes.Value * Capacity);
    }

    public bool IsGot(TownPassRow level, PassClaimType type) => gotLevel.HasId(GetRewardKey(level, type));

    /// <summary>The player has completed the level and not taken this from it.</summary>
    public bool IsWaiting(TownPassRow level, PassClaimType type) => TotalCount.Value >= level.TotalCount && !IsGot(level, type);

    /// <summary>Notes that the player gets this now, and answers what it is.</summary>
    public List<RewardCellData> Take(TownPassRow level, PassClaimType type)
    {
        gotLevel.AddId(GetRewardKey(level, type));
        return level.GetReward(type).RewardList;
    }

    /// <summary>Empties the piggy bank as long as it is full.</summary>
    public RewardCellData TakeCoins(int most = int.MaxValue)
    {
        var times = Math.Clamp(GetCoinCount(TotalCount.Value) / Capacity, 0, most);
        claimCoinTimes.Value += times;
        return new RewardCellData(RewardType.Coin, times * Capacity);
    }

    /// <summary>Takes all that still waits.</summary>
    /// <param name="isPass">With what the pass brings on top.</param>
    public List<RewardCellData> TakeAll(bool isPass)
    {
        List<RewardCellData> all = [];
        foreach (var type in isPass ? (PassClaimType[])[PassClaimType.Free, PassClaimType.Pass] : [PassClaimType.Free])
            foreach (var level in TownPassRow.Levels)
                if (IsWaiting(level, type)) all.AddRange(Take(level, type));
        if (isPass && TakeCoins() is { Count: > 0 } coins) all.Add(coins);
        return all;
    }

    private static string GetRewardKey(TownPassRow level, PassClaimType type) => $"{level.Level}_{type}";
}
