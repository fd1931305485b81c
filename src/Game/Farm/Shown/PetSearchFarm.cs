namespace Game;

/// <summary>The farm of an opponent whom the pets have found: made up for their level, and forgotten when the player leaves.</summary>
public sealed class PetSearchFarm : IFarm
{
    private const int StarsPerLevel = 15;

    private readonly UserInfo owner;
    private readonly HashSet<string> buildings;
    private readonly Dictionary<string, UserBuildingObj> works = [];
    private readonly Dictionary<string, UserPoulObj> pens = [];
    private readonly List<UserLandObj> lands;

    public PetSearchFarm(UserInfo owner)
    {
        this.owner = owner;
        buildings = ChooseBuildings();
        lands = PlantLands();
    }

    public int Level => owner.Level;
    public bool IsVIP => owner.FarmVIPEndTime > TimeServices.Instance.GetTimeStampSeconds();
    public int StoreLevel => Math.Clamp(owner.StoreLevel, 1, StoreManager.Instance.GetStoreLevelMax());

    public bool CheckIsBuiltByID(string buildingId) => buildings.Contains(buildingId);

    public UserBuildingObj GetBuildingData(string buildingId) => works.TryGetValue(buildingId, out var work) ? work : works[buildingId] = StartWork(BuildingListsRow.Get(buildingId));

    public UserLandObj? FindLandObjById(int landId)
    {
        foreach (var land in lands)
            if (land.LandId == landId) return land;
        return null;
    }

    public UserPoulObj FindPoulObjById(string buildingId) => pens.TryGetValue(buildingId, out var pen) ? pen : pens[buildingId] = FillPen(BuildingListsRow.Get(buildingId));

    /// <summary>What is there from the start, and then, in the order in which it opens, as much as a player of the level has stars for.</summary>
    private HashSet<string> ChooseBuildings()
    {
        var chosen = BuildingListsRow.Rows.Where(static row => row.Type is FarmBuildingType.Land or FarmBuildingType.Base).Select(static row => row.ID).ToHashSet();
        var stars = Level * StarsPerLevel;
        foreach (var row in BuildingListsRow.Rows.Where(row => row.Type is FarmBuildingType.Poul or FarmBuildingType.Building && row.Level <= Level).OrderBy(static row => row.Level))
        {
            if (row.Price > stars) continue;
            stars -= row.Price;
            chosen.Add(row.ID);
        }
        return chosen;
    }

    /// <summary>One bed in five lies fallow, but something is always ripe.</summary>
    private List<UserLandObj> PlantLands()
    {
        List<SeedsRow> seeds = [.. SeedsRow.Rows.Where(seed => seed.Level <= Level)];
        List<UserLandObj> planted = [];
        for (var id = 1; id <= FarmLands.Count; id++)
        {
            if (FarmLands.UnlockLevelOf(id) > Level || Dice.Range(0, 5) == 0) continue;
            var seed = Dice.Pick(seeds);
            planted.Add(new UserLandObj(id, seed.ID, BeginOf(seed.OutPut.GoodId)));
        }
        if (planted.Count == 0) planted.Add(new UserLandObj(1, Dice.Pick(seeds).ID, TimeServices.LongAgo));
        else Dice.Pick(planted).TimeStamp = TimeServices.LongAgo;
        return planted;
    }

    private UserPoulObj FillPen(BuildingListsRow row)
    {
        var pen = new UserPoulObj(row);
        if (!CheckIsBuiltByID(row.ID)) return pen;
        for (var count = Math.Min(pen.MaxCount, Dice.Range(1, 6)); count > 0; count--) pen.List.Add(new PoulObj(pen.List.Count, BeginOf(pen.OutGoodId)));
        return pen;
    }

    /// <summary>What is ready stands before what is made now.</summary>
    private UserBuildingObj StartWork(BuildingListsRow row)
    {
        var goods = (row.OutPut ?? []).Where(good => GoodListsRow.Get(good.GoodId).Level <= Level && Dice.Range(0, 3) != 0)
            .Select(static good => new BuildingGoodObj(0, good.GoodId, BeginOf(good.GoodId), 1)).OrderBy(static good => good.GetLeftTime());
        return new UserBuildingObj(row, $"{row.ID}|0|0|{string.Join(',', goods)}");
    }

    /// <summary>Two of three things that began then are ready by now.</summary>
    private static int BeginOf(string goodId) => TimeServices.Instance.GetTimeStampSeconds() - (int)(Dice.Range(0.5f, 2f) * GoodListsRow.Get(goodId).Time * 60);
}
