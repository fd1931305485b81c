namespace Game;

/// <summary>A place in the queue of a building.</summary>
/// <param name="Level">The player's at which it opens; 0 for the one that members have on top.</param>
/// <param name="Good">What is made there.</param>
public sealed record ProduceSlot(int Level, BuildingGoodObj? Good)
{
    private const int ForMembers = 0;

    public bool IsVIPSite => Level == ForMembers;
    public bool IsBuyVIP => IsVIPSite && !Memberships.GetFarmIsVIP();
    public bool IsUnlock => Progress.SelectLevel.Value >= Level;
    public bool IsEmpty => IsUnlock && !IsBuyVIP && Good is null;

    /// <summary>The places in their order. The one for members comes before those that are still locked.</summary>
    public static List<ProduceSlot> Of(UserBuildingObj building)
    {
        List<int> levels = [.. (building.Row.Slots ?? []).Order()];
        if (Memberships.GetIsUnlockFarmVIP())
        {
            var locked = levels.FindIndex(static level => level > Progress.SelectLevel.Value);
            levels.Insert(locked < 0 ? levels.Count : locked, ForMembers);
        }
        return [.. levels.Select((level, index) => new ProduceSlot(level, building.GoodsList.ElementAtOrDefault(index)))];
    }
}
