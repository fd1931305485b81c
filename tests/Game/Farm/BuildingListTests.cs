/*
 * Plays the farm's building list as a player would: what it offers at a level, what a purchase
 * does to the stars and the map, and how rubbish or a question about a good leads to the right
 * row. Open sets level and stars before it opens the window, and Buy scrolls to a price and taps
 * it. Cells reads the rows of the list that is open at that moment, and Cell and Titles build on
 * it, so the list must be up before they are called.
 */
namespace Game.Tests;

public sealed class BuildingListTests : GameTest
{
    [Fact]
    public void StarsBuildWhatTheLevelAllowsAndNothingElse()
    {
        Open(level: 20, stars: 65);
        Assert.Equal(["Feed mill", "Bakery", "Hen house", "Dairy", "Cow barn", "Juice bar", "Sheep barn"], Titles().Take(7));
        Assert.Equal(14, Titles().Count);

        // 65 stars less the 5 that remain make a price of 60. The purchase also closes the window,
        // which is why the list is opened again below.
        Buy("Juice bar");
        Assert.Equal(5, Wallet.Star.Value);
        Assert.False(Robot.Sees(nameof(BuildingListWindow)));

        // The stars are gone, so another click on a price leads nowhere; what stands now is no longer for sale.
        Open(level: 20, stars: 5);
        Assert.True(Cell("Juice bar").IconFinish.IsActive);
        Assert.False(Cell("Juice bar").BtnDo.IsActive);
        Assert.False(Cell("Sheep barn").BtnDo.IsActive);
        Buy("Bakery");
        Assert.Equal(5, Wallet.Star.Value);
        Assert.True(Robot.Sees(nameof(StarInfoWindow)));
        // The bought id ends the string, so the refused bakery, Building_301, was not added after
        // it.
        Assert.EndsWith(",Building_104,Building_303", FarmBuildings.FarmBuildingComStr.Value);
    }

    /// <summary>Who has built it before keeps it.</summary>
    [Fact]
    public void TheHatcheryOpensWithThePetsAndComesWithItsTickets()
    {
        Open(level: 30, stars: 85);
        Assert.False(Cell("Hatchery").BtnDo.IsActive);
        // The button is not active here, so the purchase goes straight to FarmBuildings and shows
        // what owning a hatchery brings.
        FarmBuildings.Buy(BuildingListsRow.Get(FarmBuildings.Hatchery));
        Assert.Contains("Good_1401#15", StoreManager.FarmStoreData.Value);
        Assert.Contains(FarmBuildings.GetFarmBuildings(), static building => building is { IsBuilt: true, Row.ID: FarmBuildings.Hatchery });
    }

    [Fact]
    public void ANewBuildingTakesThePlaceOfTheRubbishBeforeThePlayersEyes()
    {
        Start("Home");
        Robot.Run(2);
        Open(level: 20, stars: 65);
        var bakery = GameMapManager.Instance!.FindGood<BuildProduceView>(static view => view.GoodID == 301)!;
        // Rubbish is tied to its successor by BuildingGroupID, here 301 like the bakery's GoodID.
        // ToList keeps these very pieces, so the same objects can be asked again after the
        // purchase.
        var rubbish = GameMapManager.Instance.Goods.OfType<FarmGoodView>().Where(static good => good.BuildingGroupID == 301).ToList();
        Assert.All(rubbish, static good => Assert.True(good.GoodIsShow));
        Assert.False(bakery.GoodIsShow);

        Buy("Bakery");
        // While the change is being played no other window may come up; 5 seconds later the check
        // allows them again.
        Assert.False(HomeScene.CheckIsCanShowWindow());
        Robot.Run(5);
        Assert.All(rubbish, static good => Assert.False(good.GoodIsShow));
        Assert.True(bakery.GoodIsShow);
        Assert.True(HomeScene.CheckIsCanShowWindow());
        Robot.Tap(Robot.PlaceOf(bakery.Object) - new Vector2(0, 100));
        Robot.Run(1);
        Assert.True(Robot.Sees(nameof(BuildingProduceWindow)));
    }

    [Fact]
    public void RubbishLeadsToWhatCanStandInItsPlace()
    {
        Shortcut.ToLevel(100);
        Start("Home");
        Robot.Run(2);
        Robot.ClosePopUps();
        var rubbish = GameMapManager.Instance!.Goods.OfType<FarmGoodView>().First(static good => good.BuildingGroupID == 202);
        GameMapManager.Instance.SetMapMoveTo(rubbish.Object);
        Robot.Run(1);
        Robot.Tap(Robot.PlaceOf(rubbish.Object));
        Robot.Run(1);
        // Being in the list is not enough: a Y between 300 and 1700 means that the row was
        // scrolled into view.
        Assert.InRange(Robot.PlaceOf(Cell("Sheep barn").Object).Y, 300, 1700);
    }

    [Fact]
    public void WhoeverAsksWhereAGoodComesFromSeesTheBuildingThatIsToBeBuilt()
    {
        Start("Home");
        Robot.Run(1);
        Progress.SelectLevel.Value = 20;
        foreach (var (good, building) in ((string, string)[])[("Good_1320", "Building_307"), ("Good_1300", "Building_300")])
        {
            // The list is not closed between the two questions, so the second has to scroll one
            // that already stands at the first answer.
            FarmBuildings.FindFarmBuilding(good);
            Robot.Run(1);
            var cell = Cells().Single(cell => cell.BuildingObj.Row.ID == building);
            Assert.InRange(Robot.PlaceOf(cell.Object).Y, 300, 1700);
        }
    }

    private void Open(int level, int stars)
    {
        (Progress.SelectLevel.Value, Wallet.Star.Value) = (level, stars);
        UIManager.OpenUIWindow<BuildingListWindow>();
        Robot.Run(1);
    }

    /// <summary>
    /// Starts from the top of the list and swipes 300 pixels at a time until the button's Y is 1500
    /// or less. If the list follows the finger exactly, a button at 2000 needs two swipes (1700,
    /// 1400). After 20 swipes it taps regardless, so an unreachable button shows up in the caller's
    /// assertions.
    /// </summary>
    private void Buy(string building)
    {
        var button = Cell(building).BtnDo;
        UIManager.GetUI<BuildingListWindow>()!.ScrollRect.Place = new Vector2(0, 1);
        for (var i = 0; i < 20 && Robot.PlaceOf(button).Y > 1500; i++) Robot.Swipe(new Vector2(400, 1200), new Vector2(400, 900));
        Robot.Run(1);
        Robot.Tap(Robot.PlaceOf(button));
        Robot.Run(1);
    }

    private static List<string> Titles() => [.. Cells().Select(static cell => cell.Title.Value)];

    /// <summary>
    /// Throws when no row or more than one has this title, so a wrong name fails at once.
    /// </summary>
    private static BuildingListCell Cell(string building) => Cells().Single(cell => cell.Title.Value == building);

    private static List<BuildingListCell> Cells()
    {
        List<BuildingListCell> cells = [];
        UIManager.GetUI<BuildingListWindow>()!.Object.CollectInChildren(cells);
        return cells;
    }
}
