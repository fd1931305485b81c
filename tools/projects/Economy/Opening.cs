/*
 * Gathers from the game's own tables and constants at which level something new appears, as one
 * flat list of level and name. The two flags serve the check of the pace: it reports a level with
 * several large openings only if at least one of them isn't fixed. Small openings never count as a
 * clash, but they do shorten the gaps between levels with news.
 */
namespace Economy;

/// <summary>Something that the player gets to know, or gets more of, from a level on.</summary>
/// <param name="IsLarge">It presents itself, or wants to be understood.</param>
/// <param name="IsFixed">Its level isn't a matter of taste.</param>
internal sealed record Opening(int Level, string Name, bool IsLarge = false, bool IsFixed = false)
{
    /// <summary>
    /// Built anew on each call and in no order of level; several entries may share a level, so
    /// whoever needs order has to sort or group.
    /// </summary>
    public static IReadOnlyList<Opening> All() =>
    [
        .. Features(), .. OnFarm(),
        .. PetsListRow.Rows.Select(static row => new Opening(row.Level, row.ID)),
        .. Enumerable.Range(1, PetsManager.DeployTotal).Select(static site => new Opening(PetsManager.Instance.LevelOfDeploy(site), "a pet that goes out"))
    ];

    /// <summary>
    /// A workshop's first place is skipped, as it is no news beside the building itself: slots at
    /// 5, 8 and 12 give openings at 8 and 12. Beds and room for orders count from their first slot,
    /// and those two rows must have slots, or this throws.
    /// </summary>
    public static IEnumerable<Opening> OnFarm() =>
    [
        .. BuildingListsRow.Rows.Where(static row => row.Type is FarmBuildingType.Poul or FarmBuildingType.Building).Select(static row => new Opening(row.Level, row.ID, IsLarge: true)),
        .. SeedsRow.Rows.Select(static row => new Opening(row.Level, row.ID)),
        .. GoodListsRow.Rows.Where(static row => row.Type is GoodType.Made).Select(static row => new Opening(row.Level, row.ID)),
        .. RoleListRow.Rows.Select(static row => new Opening(row.UnlockLv, row.Name)),
        .. BuildingListsRow.Rows.Where(static row => row.OutPut is not null && row.Slots is not null).SelectMany(static row => row.Slots!.Skip(1).Select(level => new Opening(level, $"a place in {row.ID}"))),
        .. BuildingListsRow.Get(FarmLands.BuildingID).Slots!.Select(static level => new Opening(level, "a bed")),
        .. BuildingListsRow.Get("Building_103").Slots!.Select(static level => new Opening(level, "room for an order"))
    ];

    /// <summary>
    /// Contests are named after their class without the prefix, so ActivitiesGoldCup becomes
    /// "GoldCup"; a class added here needs that prefix too.
    /// </summary>
    private static IEnumerable<Opening> Features() =>
    [
        .. BoosterRow.Rows.Select(static row => Fixed(row.Level, row.Name)),
        Fixed(BoosterInfo.BoostersTutorialLevel, "pieces to take along"),
        Fixed(RoleNeeds.ShowLevel, "visitors"),
        Fixed(Memberships.FarmVipLevel, "the farm's club"),
        Fixed(TeamService.OpenLevel, "teams"),
        Fixed(TasksManager.TaskOpenLevel, "tasks"),
        Fixed(Streaks.ComboWinLevel, "wins in a row"),
        Fixed(Memberships.PetsOpenLevel, "pets"),
        Fixed(ActivitiesTownPass.TownPassLevel, "the town pass"),
        Fixed(ActivitiesSuperLB.LightballSuperLevel, "super light balls"),
        Fixed(ActivitiesEndlessTreasure.Instance.Level, "the endless treasure"),
        Fixed(ActivitiesTownTreasure.Instance.Level, "the town treasure"),
        .. new Contest[] { ActivitiesGoldCup.Instance, ActivitiesTeamBattle.Instance, ActivitiesBoatRace.Instance, ActivitiesAirshipRace.Instance, ActivitiesWeekly.Instance }
            .Select(static contest => Fixed(contest.Level, contest.GetType().Name["Activities".Length..]))
    ];

    /// <summary>
    /// Two of these at one level pass the check, but one beside a new building is reported.
    /// </summary>
    private static Opening Fixed(int level, string name) => new(level, name, IsLarge: true, IsFixed: true);
}
