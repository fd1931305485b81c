/*
 * Checks the farm that is made up for an opponent and the time the map spends showing it.
 * PetSearchFarm is first tested alone against the level of its owner. The other tests put such a
 * farm on the map with InitPetSearchFarmData and go back with CleanPetSearchFarmData or by leaving
 * the scene. Throughout, the player's own farm and record must stay as they are, except for the
 * goods that the pets bring home.
 */
namespace Game.Tests;

/// <summary>The map with the farm of an opponent, and the way back.</summary>
public sealed class PetSearchFarmTests : GameTest
{
    private const string Hens = "Building_200", Bakery = "Building_301";

    /// <summary>
    /// Asked for at each use, since a new start brings another manager and there is none outside
    /// the home scene.
    /// </summary>
    private static GameMapManager Map => GameMapManager.Instance!;

    [Theory]
    [InlineData(31)]
    [InlineData(44)]
    [InlineData(850)]
    public void AFarmFitsItsOwnersLevelAndHasSomethingToTake(int level)
    {
        // Made fifty times for each level, because one farm could keep the rules by luck.
        for (var round = 0; round < 50; round++)
        {
            var farm = new PetSearchFarm(new UserInfo { Level = level });
            var built = BuildingListsRow.Rows.Where(row => farm.CheckIsBuiltByID(row.ID)).ToList();
            // Buildings have a budget of 15 a level, so at level 31 their prices may add up to 465
            // at most, and none may need a higher level than the owner has.
            Assert.True(built.Sum(static row => row.Price) <= level * 15 && built.TrueForAll(row => row.Level <= level));
            // Beds for which the farm has no object come back as null, and OfType leaves them out.
            List<UserLandObj> lands = [.. Enumerable.Range(1, FarmLands.Count).Select(farm.FindLandObjById).OfType<UserLandObj>()];
            Assert.Contains(lands, static land => land.IsHarvest);
            Assert.All(lands, land => Assert.True(FarmLands.UnlockLevelOf(land.LandId) <= level && land.Seed.Level <= level));
            Assert.InRange(farm.FindPoulObjById(Hens).List.Count, 1, 5);
            Assert.All(farm.GetBuildingData(Bakery).GoodsList, good => Assert.True(GoodListsRow.Get(good.GoodID).Level <= level));
        }
    }

    [Fact]
    public void TheMapShowsItUntouchedAndThenThePlayersOwnAgain()
    {
        Progress.SelectLevel.Value = 12;
        FarmBuildings.FarmBuildingComStr.Value += $",{Hens}";
        Start("Home");
        Robot.Run(2);
        // No window may be open from here on, because the taps below expect a count of 0.
        UIManager.CloseAllUI(isPlayAnim: false);
        // Both are kept as text before the visit: what the map shows, and the whole record.
        // Comparing them later reveals any change without naming the single values.
        var (before, saved) = (Look(), SavedValues.WriteRecord().ToJsonString());

        Map.InitPetSearchFarmData(new UserInfo { Level = 60, StoreLevel = 4, FarmVIPEndTime = int.MaxValue });
        Robot.Run(1);
        Assert.NotEqual(before, Look());
        Assert.Contains(Map.Goods, static good => good is BuildProduceView { BuildingID: Bakery, GoodIsShow: true });
        Assert.False(MapRoleManager.Instance!.Object.IsActive);
        Assert.NotNull(Map.GoodNodes.GetInChildren<CarView>());
        // Each building and bed that is shown gets a tap, and none may open a window or change the
        // record while the map belongs to somebody else.
        foreach (var good in Map.Goods.Where(static good => good is BuildBaseView or LandView && good.GoodIsShow))
        {
            Map.SetMapMoveTo(good.Object);
            Robot.Run(0.6f);
            Robot.Tap(Robot.PlaceOf(good.Object) - new Vector2(0, 40));
            Robot.Run(0.1f);
            Assert.Equal(0, UIManager.GetNormalUICount());
        }
        Assert.Equal(saved, SavedValues.WriteRecord().ToJsonString());

        Map.CleanPetSearchFarmData();
        Robot.Run(1);
        Assert.Equal(before, Look());
        Assert.True(MapRoleManager.Instance.Object.IsActive);
        Assert.Null(Map.GoodNodes.GetInChildren<CarView>());
        // A tap on the player's own warehouse opens its window again, so the ban on taps has ended
        // with the visit.
        Map.FindGood<BuildStoreView>(static _ => true)!.OnTapSelf();
        Assert.NotNull(UIManager.GetUI<StoreWindow>());

        // Names what is shown on the map and marks ripe beds with "!", so two farms with the same
        // buildings still differ when their harvest does.
        static string Look() => string.Join(' ', Map.Goods.Where(static good => good.GoodIsShow).Select(static good => good.Object.Name + (good is LandView { IsRipe: true } ? "!" : "")));
    }

    /// <summary>Each pet takes a part of one harvest, from the dearest on, and the warehouse has it at once.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 2)]
    [InlineData(20, 9)]
    public void PetsBringHomeWhatTheyCanCarry(int pets, int most)
    {
        Start("Home");
        Robot.Run(2);
        Map.InitPetSearchFarmData(new UserInfo { Level = 60 });
        // Must be read before the raid, which may change the beds. The dearest come first, the
        // order in which the pets are expected to take them.
        var ripe = LandView.All.Where(static land => land.IsRipe).Select(static land => land.Seed!).OrderByDescending(static seed => seed.Price).ToList();
        var before = StoreManager.Instance.GetStoreCurrCount();
        var thefts = PetSearchRaid.Steal(pets);
        List<GoodCountObj> got = [.. thefts.Select(static theft => theft.Good)];
        // The number of thefts is limited by the pets, by 9 and by the ripe beds: 20 pets with 5
        // ripe beds bring 5 goods. The store has grown by their sum before anything is shown.
        Assert.Equal((Math.Min(most, ripe.Count), StoreManager.Instance.GetStoreCurrCount() - before), (got.Count, got.Sum(static good => good.Count)));
        var isOver = false;
        // Only shows what was already stored. The callback has to come with no pets as well, or
        // the wait below would run out in the first case.
        PetSearchRaid.CheckPetSearchGetGood(thefts, Enumerable.Repeat<Func<SceneObject, Skeleton>>(static parent => parent.Add<Skeleton>(), pets), Robot.Find("btnLevel")!, () => isOver = true);
        Robot.RunUntil(() => isOver, "the last good in the bag", 10);
        // Prices are compared and not goods, as two crops of the same price may come in either
        // order.
        Assert.Equal(ripe.Take(got.Count).Select(static seed => seed.Price), got.Select(static good => SeedsRow.Rows.First(seed => seed.OutPut.GoodId == good.GoodId).Price));
        Assert.All(got, static good => Assert.InRange(good.Count, 1, 2));
    }

    [Fact]
    public void WhoeverLeavesTheScreenComesBackToTheirOwnFarm()
    {
        Start("Home");
        Robot.Run(2);
        Map.InitPetSearchFarmData(new UserInfo { Level = 60 });
        // The scene is left without CleanPetSearchFarmData, so leaving must end the visit itself.
        // The mode is static and would otherwise outlast the map.
        GameEntry.ChangeScene(ApplicationManager.GameScene);
        Robot.RunUntil(static () => GameMapManager.Instance is null, "another scene");
        Assert.False(GameMapManager.IsPetSearchMode);
    }
}
