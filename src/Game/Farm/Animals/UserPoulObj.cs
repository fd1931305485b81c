using System.Globalization;

namespace Game;

/// <summary>A pen with the player's animals, written as "Building_200#0:1735689600|1:0".</summary>
public sealed class UserPoulObj(BuildingListsRow row)
{
    private readonly GoodListsRow product = GoodListsRow.Get(row.OutPut![0].GoodId);

    public string ID => row.ID;

    public List<PoulObj> List { get; } = [];

    public string AnimalId => row.Good;

    /// <summary>Its picture while the farm is a member.</summary>
    public string AnimalVipId { get; } = row.Good + "_vip";

    public string OutGoodId => product.ID;

    /// <summary>Each hungry animal takes one of these.</summary>
    public string FeedId => product.Need![0].GoodId;

    public int MaxCount => row.GoodMaxCount;
    public bool IsMaxCount => List.Count >= MaxCount;

    /// <summary>What an animal costs, in stars.</summary>
    public int BuyNewPrice => GoodListsRow.Get(row.Good).BuyPrice;

    /// <summary>Seconds from the feed to what it becomes.</summary>
    public int NeedTime => product.Time * 60;

    /// <summary>The animal that was fed before the others, or null when all are hungry.</summary>
    public PoulObj? FindFirstFed()
    {
        PoulObj? first = null;
        foreach (var animal in List)
            if (!animal.IsHungry && (first is null || animal.FeedTS < first.FeedTS)) first = animal;
        return first;
    }

    public int GetNeedFeedCount()
    {
        var count = 0;
        foreach (var animal in List)
            if (animal.IsHungry) count++;
        return count;
    }

    /// <summary>Those that are done in this very second are counted, but only give in the next one.</summary>
    public int GetHarvestCount()
    {
        var count = 0;
        foreach (var animal in List)
            if (!animal.IsHungry && LeftTimeOf(animal) <= 0) count++;
        return count;
    }

    /// <summary>Seconds until a fed animal is done; less than 0 when it has something to give.</summary>
    public int LeftTimeOf(PoulObj animal) => (int)Math.Clamp(animal.FeedTS + NeedTime - TimeServices.Instance.GetTimeStampSeconds(), -1, NeedTime);

    public PoulState StateOf(PoulObj animal) => animal.IsHungry ? PoulState.Hungry : LeftTimeOf(animal) < 0 ? PoulState.Ready : PoulState.Fed;

    /// <summary>Whoever set the clock back doesn't wait until it has caught up. True when somebody did.</summary>
    public bool FollowClock()
    {
        var (now, hasChanged) = (TimeServices.Instance.GetTimeStampSeconds(), false);
        foreach (var animal in List)
            if (animal.FeedTS > now) (animal.FeedTS, hasChanged) = (now, true);
        return hasChanged;
    }

    public void Read(string animals)
    {
        foreach (var entry in animals.Split('|', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!IsMaxCount && entry.Split(':') is [_, var time] && long.TryParse(time, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var feedTS))
                List.Add(new PoulObj(List.Count, feedTS));
            else EngineLog.Warning($"{ID} has no room for \"{entry}\".");
        }
    }

    public override string ToString() => $"{ID}#{string.Join('|', List)}";
}
