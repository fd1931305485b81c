/*
 * Lets a seeded random player act 1500 times on four production buildings and checks after each
 * act that nothing was gained or lost. Each round picks a building, does one thing to it through
 * its window, its view on the map or the clock, closes all windows and compares Worth with the
 * value from the round before. Worth counts the store and the queues together in units of raw
 * goods, so work and collecting only move value around. The same seed chooses the same acts, so a
 * failing round can be repeated.
 */
namespace Game.Tests;

/// <summary>A restless player with a good warehouse: works, collects, sells, hurries and changes the mind, while time passes as it likes.</summary>
public sealed class FarmChaosTests : GameTest
{
    private static readonly string[] Buildings = ["Building_300", "Building_301", "Building_302", "Building_303"];

    private readonly FarmClock clock = new();

    [Theory]
    [MemberData(nameof(Rounds.Seeds), MemberType = typeof(Rounds))]
    public void GoodsComeFromWorkAndLeaveForSomething(int seed)
    {
        Progress.SelectLevel.Value = 30;
        FarmBuildings.FarmBuildingComStr.Value += "," + string.Join(',', Buildings);
        StoreManager.FarmStoreLevel.Value = 10;
        foreach (var row in GoodListsRow.Rows)
            if (row.Type is GoodType.Crop or GoodType.AnimalProduct) StoreManager.Instance.AddGood(row.ID, 20);
        Start("Home", clock);
        Robot.Run(2);

        var random = new Random(seed);
        // Taken after the start, so that everything given to the player above is part of the first
        // value.
        var worth = Worth();
        for (var i = 0; i < 1500; i++)
        {
            var id = Buildings[random.Next(Buildings.Length)];
            var building = FarmBuildings.GetBuildingData(id);
            var before = worth;
            // Of six equally likely numbers two add a good, and one each removes, hurries,
            // collects and moves the clock, by -30 to 89 minutes. The receiver is evaluated before
            // its argument, so Window(id) has opened the window by the time Pick looks for cells
            // in it.
            switch (random.Next(6))
            {
                case 0 or 1: Window(id).OnClickAddGood(Pick<BuildingProduceCell>(random)); break;
                case 2:
                    Window(id).OnClickSlotCell(Pick<BuildingSlotCell>(random));
                    // A slot may have nothing to remove, and then no question comes up; hence the
                    // null check, here and for the tickets below.
                    UIManager.GetUI<BuildingProduceRemoeWindow>()?.OnClickYesBtn();
                    break;
                case 3:
                    var tickets = StoreManager.Instance.CountOf(StoreManager.SpeedTicket);
                    Window(id).OnClickSpeedBtn(Pick<BuildingSlotCell>(random));
                    UIManager.GetUI<FarmAddSpeedWindow>()?.OnClickContinueBtn();
                    // Tickets may be spent but neither gained nor overdrawn. Worth leaves them
                    // out, so they are checked here.
                    Assert.InRange(StoreManager.Instance.CountOf(StoreManager.SpeedTicket), 0, tickets);
                    break;
                case 4: GameMapManager.Instance!.FindGood<BuildProduceView>(view => view.BuildingID == id)!.OnTapSelf(); break;
                default: clock.Pass(random.Next(-30, 90)); break;
            }
            UIManager.CloseAllUI(isPlayAnim: false);
            Robot.Run(0.05f);

            worth = Worth();
            Assert.Equal(before, worth);
            Assert.All(StoreManager.Instance.GetAllGoods(), static good => Assert.True(good.Count >= 0));
            // The place that is only for members must not be filled, as this player is none.
            Assert.True(building.GoodsList.Count <= ProduceSlot.Of(building).Count(static slot => slot.IsUnlock && !slot.IsBuyVIP));
        }
        // Proves that goods were really made and collected; without that, the checks above would
        // pass with nothing happening.
        Assert.Contains(Buildings, static id => FarmBuildings.GetBuildingData(id).Level > 0);
    }

    private static BuildingProduceWindow Window(string id)
    {
        var window = UIManager.OpenUIWindow<BuildingProduceWindow>()!;
        window.InitData(id);
        return window;
    }

    /// <summary>
    /// Needs an open produce window, and throws if that has no cell of this type.
    /// </summary>
    private static T Pick<T>(Random random) where T : Component
    {
        List<T> cells = [];
        UIManager.GetUI<BuildingProduceWindow>()!.Object.CollectInChildren(cells);
        return cells[random.Next(cells.Count)];
    }

    /// <summary>All that the player has, counted in what the fields and animals gave: making something changes nothing of it.</summary>
    private static int Worth() =>
        StoreManager.Instance.GetAllGoods().Where(static good => good.GoodId != StoreManager.SpeedTicket).Sum(static good => good.Count * WorthOf(good.GoodId))
        + Buildings.Select(FarmBuildings.GetBuildingData).Sum(static building => building.GoodsList.Sum(good => building.YieldOf(good).Count * WorthOf(good.GoodID)));

    /// <summary>
    /// Breaks a good down to its recipe until it meets crops and animal products, which count 3
    /// each. One batch of feed yields 3, so its cost is shared: feed from two crops is worth (2 *
    /// 3) / 3 = 2, and the base of 3 keeps that division exact. Other goods are worth the sum of
    /// what they need. A recipe that led back to itself would never end.
    /// </summary>
    private static int WorthOf(string id)
    {
        var need = GoodListsRow.Get(id).Need;
        if (GoodListsRow.Get(id).Type is GoodType.Crop or GoodType.AnimalProduct || need is null) return 3;
        var yields = GoodListsRow.Get(id).Type == GoodType.Feed ? 3 : 1;
        return need.Sum(static good => good.Count * WorthOf(good.GoodId)) / yields;
    }
}
