namespace Game;

/// <summary>The boosters and special pieces that the player has to use in levels.</summary>
public static class Stock
{
    // Names under which the countdowns are kept
    public const string UnlimitedRocketName = "UnlimiteRocketTime";
    public const string UnlimitedTntName = "UnlimiteTntTime";
    public const string UnlimitedLightballName = "UnlimiteLightballTime";

    /// <summary>Special pieces that are free for a while are the player's wherever they play.</summary>
    public static readonly string[] FreeTimes = [UnlimitedRocketName, UnlimitedTntName, UnlimitedLightballName];

    private const int SpecialItemsAtFirst = 3;

    public static readonly SavedEach<BoosterType, int> Boosters = new("BoosterData", "")
    {
        Wire = "PropData.", Merge = Merge.AtLeast(0), Travelling = [BoosterType.Booster1, BoosterType.Booster2, BoosterType.Booster3, BoosterType.Booster4]
    };

    private static readonly Saved<int>
        Lightballs = new("SpecialItemData", "LightballCount", SpecialItemsAtFirst) { Wire = "PropData.LightballCount", Merge = Merge.AtLeast(0) },
        Tnts = new("SpecialItemData", "TntCount", SpecialItemsAtFirst) { Wire = "PropData.TntCount", Merge = Merge.AtLeast(0) },
        Rockets = new("SpecialItemData", "RocketCount", SpecialItemsAtFirst) { Wire = "PropData.RocketCount", Merge = Merge.AtLeast(0) };

    public static int GetBoosterCountByType(BoosterType type) => type == BoosterType.None ? 0 : Boosters[type].Value;

    public static void ChangeBoosterCountByType(BoosterType type, int delta)
    {
        if (type != BoosterType.None) Boosters[type].Value = Math.Max(0, Boosters[type].Value + delta);
    }

    /// <summary>How many light balls, TNTs or rockets the player has to take along; 0 for all other pieces.</summary>
    public static int GetSpecialItemByType(ItemType type) => Find(type)?.Value ?? 0;

    public static void ChangeSpecialItemByType(ItemType type, int delta)
    {
        if (Find(type) is { } count) count.Value = Math.Max(0, count.Value + delta);
    }

    /// <summary>Keeps a reward that is for levels. False for all others.</summary>
    public static bool TakeReward(RewardCellData reward)
    {
        var type = reward.RewardType;
        if (type is >= RewardType.Booster1 and <= RewardType.Booster4)
        {
            ChangeBoosterCountByType(type - RewardType.Booster1 + BoosterType.Booster1, reward.Count);
            return true;
        }
        var freeTime = type switch
        {
            RewardType.RocketH => UnlimitedRocketName,
            RewardType.Tnt => UnlimitedTntName,
            RewardType.Lightball => UnlimitedLightballName,
            _ => null
        };
        if (freeTime is null) return false;
        if (reward.IsTime) RewardDataManager.AddUnlimitedTime(freeTime, reward.Count * 60);
        else ChangeSpecialItemByType(GetItemTypeByRewardType(type), reward.Count);
        return true;
    }

    /// <summary>The piece that a reward puts on the board.</summary>
    public static ItemType GetItemTypeByRewardType(RewardType type) => type switch
    {
        RewardType.Plane => ItemType.Plane,
        RewardType.RocketH => ItemType.RocketH,
        RewardType.Tnt => ItemType.Tnt,
        RewardType.Lightball => ItemType.Lightball,
        _ => ItemType.None
    };

    /// <summary>The pieces in a reward, each as often as it is given.</summary>
    public static List<ItemType> GetItemTypeByList(IEnumerable<RewardCellData> rewards) =>
    [
        .. from reward in rewards
           let type = GetItemTypeByRewardType(reward.RewardType)
           where type != ItemType.None && reward.Count > 0
           from piece in Enumerable.Repeat(type, reward.Count)
           select piece
    ];

    private static Saved<int>? Find(ItemType type) => type switch
    {
        ItemType.Lightball => Lightballs,
        ItemType.Tnt => Tnts,
        ItemType.RocketH => Rockets,
        _ => null
    };
}
