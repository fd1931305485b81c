namespace Game;

/// <summary>A planted bed.</summary>
/// <param name="timeStamp">When it was planted, in seconds since 1970.</param>
public sealed class UserLandObj(int landId, string cropId, long timeStamp)
{
    public int LandId => landId;
    public string CropId => cropId;
    public long TimeStamp { get; set; } = timeStamp;

    public SeedsRow Seed { get; } = SeedsRow.Get(cropId);

    /// <summary>Seconds from the seed to the harvest.</summary>
    public int NeedTime => GoodListsRow.Get(Seed.OutPut.GoodId).Time * 60;

    public int LeftTime => (int)Math.Clamp(TimeStamp + NeedTime - TimeServices.Instance.GetTimeStampSeconds(), 0, NeedTime);

    public bool IsHarvest => LeftTime == 0;

    /// <summary>1 is a sprout, 2 a young plant, 3 what can be harvested; it springs up in the last second.</summary>
    public int CurrLevel => LeftTime switch { <= 1 => 3, var left when left <= NeedTime / 2 => 2, _ => 1 };

    /// <summary>Whoever set the clock back doesn't wait until it has caught up. True when somebody did.</summary>
    public bool FollowClock()
    {
        var now = TimeServices.Instance.GetTimeStampSeconds();
        if (TimeStamp <= now) return false;
        TimeStamp = now;
        return true;
    }

    public override string ToString() => $"{LandId}#{CropId}#{TimeStamp}";
}
