using System.Globalization;

namespace Game;

/// <summary>The beds of the farm, and what grows on them, also while the game is closed.</summary>
public sealed class FarmLands : Singleton<FarmLands>
{
    public const string BuildingID = "Building_100";

    // The first bed is ripe when the player comes to the farm for the first time.
    public static readonly Saved<string> FarmLandData = new("FarmData", "FarmLandData", "1#crops_1#1547994955") { Wire = "FarmData.LandData" };

    /// <summary>The beds whose opening the player has seen.</summary>
    public static readonly Saved<string> FarmLandUnlock = new("FarmData", "FarmLandUnlock", "1") { Wire = "FarmData.LandUnlockData" };

    private readonly Parsed<List<UserLandObj>> lands = new(FarmLandData, Read, static lands => string.Join(',', lands.OrderBy(static land => land.LandId)));

    private readonly Parsed<List<int>> seen = new(FarmLandUnlock, static text => [.. text.Split(',').Select(StaticFuns.StrToInt)], static seen => string.Join(',', seen));

    private static int[] UnlockLevels => BuildingListsRow.Get(BuildingID).Slots!;

    public static int Count => UnlockLevels.Length;

    /// <summary>The player's level that opens a bed. They count from 1.</summary>
    public static int UnlockLevelOf(int landId) => UnlockLevels[landId - 1];

    public static bool CheckIsUnlock(int landId) => Progress.SelectLevel.Value >= UnlockLevelOf(landId);

    /// <summary>What grows on a bed, or null.</summary>
    public UserLandObj? FindLandObjById(int landId)
    {
        foreach (var land in lands.Value)
        {
            if (land.LandId != landId) continue;
            if (land.FollowClock()) Save();
            return land;
        }
        return null;
    }

    /// <summary>This bed if something can be planted there, otherwise the first such one; 0 when there is none.</summary>
    public int FindLandEmpty(int landId) => IsEmpty(landId) ? landId : Enumerable.Range(1, Count).FirstOrDefault(IsEmpty);

    /// <summary>Pays a seed and plants it. Without enough stars nothing happens, and the answer is false.</summary>
    public bool PlantNewCrop(SeedsRow seed, int landId)
    {
        if (!IsEmpty(landId) || Progress.SelectLevel.Value < seed.Level || !Wallet.ReduceStar(seed.Price, notify: true)) return false;
        lands.Value.Add(new UserLandObj(landId, seed.ID, TimeServices.Instance.GetTimeStampSeconds()));
        Save();
        return true;
    }

    /// <summary>Brings a ripe crop to the warehouse. When that is full, the crop stays and the answer is null.</summary>
    public GoodCountObj? GetHarvest(int landId)
    {
        if (FindLandObjById(landId) is not { IsHarvest: true } land) return null;
        var good = land.Seed.OutPut;
        if (!StoreManager.Instance.AddGood(good.GoodId, good.Count, isCheck: true)) return null;
        lands.Value.Remove(land);
        Save();
        return good;
    }

    public void MakeRipe(int landId)
    {
        if (FindLandObjById(landId) is not { } land) return;
        land.TimeStamp = TimeServices.LongAgo;
        Save();
    }

    /// <summary>Lets the first crop stand ripe on the first bed, where the tutorial will look for it, whatever was done there before.</summary>
    public void SetGuideLand()
    {
        lands.Value.RemoveAll(static land => land.LandId == 1);
        lands.Value.Add(new UserLandObj(1, SeedsRow.Rows[0].ID, TimeServices.LongAgo));
        Save();
    }

    /// <summary>Whether a bed has opened that the player hasn't seen yet.</summary>
    public bool CheckIsNew(int landId) => CheckIsUnlock(landId) && !seen.Value.Contains(landId);

    /// <summary>The player has seen every bed that is open.</summary>
    public void SetAllSeen()
    {
        for (var id = 1; id <= Count; id++)
            if (CheckIsNew(id)) seen.Value.Add(id);
        seen.Save();
        UserService.UpdateFarmData();
    }

    private bool IsEmpty(int landId) => landId >= 1 && landId <= Count && CheckIsUnlock(landId) && FindLandObjById(landId) is null;

    private void Save()
    {
        lands.Save();
        UserService.UpdateFarmData();
    }

    private static List<UserLandObj> Read(string text)
    {
        List<UserLandObj> read = [];
        foreach (var entry in text.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split('#') is [var id, var crop, var time] && int.TryParse(id, out var landId) && landId >= 1 && landId <= Count && SeedsRow.Find(crop) is not null
                && long.TryParse(time, CultureInfo.InvariantCulture, out var timeStamp) && read.TrueForAll(land => land.LandId != landId)) read.Add(new UserLandObj(landId, crop, timeStamp));
            else EngineLog.Warning($"\"{entry}\" can't grow on any bed.");
        }
        return read;
    }
}
