/*
 * Uses the pet pages as a player does, by tapping, dragging and waiting, and compares what is seen
 * with what PetsManager and the wallet hold. GoHome starts the game at level 31 and closes
 * whatever opened by itself; OpenPage goes on to the pets tab, which PlaceOf and therefore Drag
 * need. Cells are found by PetPlace, other things by the names of their objects. Pets given before
 * the start are still there after it, so tests may prepare them first.
 */
namespace Game.Tests;

public sealed class PetsPageTests : GameTest
{
    private static PetsManager Pets => PetsManager.Instance;

    [Fact]
    public void APetWithoutABasketIsToldOfAndWaitsInTheBag()
    {
        GoHome();
        // One pet of each kind makes five for four baskets, so the last has to wait and the tip
        // appears.
        foreach (var kind in PetsListRow.Rows) Pets.AddNewPetByReward(new RewardCellData(Enum.Parse<RewardType>(kind.ID), 1));
        Robot.RunUntil(static () => UIManager.GetUI<GameTipsWindow>()?.TextDesc.Value == Texts.Get("txt_pets_waiting"), "the tip");
        UIManager.CloseAllUI(isPlayAnim: false);
        Robot.Tap("btnPets");
        Robot.Run(1);
        Assert.Equal((true, false), (Robot.Sees("iconWaiting"), Robot.Sees(nameof(GameTipsWindow))));
        // Deploying frees baskets, so the waiting pet moves in by itself and all five are counted.
        Robot.Tap("btnDeploy");
        Assert.Equal((false, 5), (Robot.Sees("iconWaiting"), Pets.All.Count()));
    }

    [Theory]
    [InlineData("2027-03-03 12:00", false)]
    [InlineData("2027-03-06 12:00", true)]
    public void TheClubsButtonMakesRoomForTheTownTreasure(string time, bool isShown)
    {
        Shortcut.ToLevel(45);
        Start("Home");
        TravelTo(time);
        Robot.Run(1);
        // A closed button is hidden and would not be found without hiddenToo. The two days are a
        // Wednesday and a Saturday.
        Assert.Equal(isShown, HomeSceneHomeTab.Instance!.Object.GetInChildren<BtnPetVIP>(hiddenToo: true)!.IsOpen);
    }

    [Theory]
    [InlineData(99, 0.99f, "99/100", "+0%")]
    [InlineData(250, 0.5f, "250/300", "+2%")]
    [InlineData(799, 0.99f, "799/800", "+7%")]
    [InlineData(800, 1, null, "+8%")]
    [InlineData(851, 1, null, "+8%")]
    public void TheLevelsBonusNamesNoLevelThatNobodyReaches(int level, float part, string? way, string attack)
    {
        Progress.SelectLevel.Value = level;
        var window = UIManager.OpenUIWindow<PetPowerLvAddWindow>()!;
        // The bar shows the way within the present hundred, so 250 gives 0.5 on the way to 300.
        // From 800 on there is no next step: the bar is full and the bonus stays at 8%.
        Assert.Equal((part, way ?? Texts.Get("txt_pet_bonus_full"), attack), (window.Bar.Value, window.TxtBar.Value, window.TxtAttack.Value));
    }

    [Fact]
    public void AnEggIsOpenedAndWhoeverWasInItIsThereAtOnce()
    {
        OpenPage();
        foreach (var eggs in new[] { 2, 1, 0 })
        {
            Robot.Tap("btnEgg");
            // No time runs between tap and check: egg and pet must be booked at once, whatever the
            // page still has to show.
            Assert.Equal((eggs, 3 - eggs), (PetEggs.Count, Pets.Stored.Pets.Count));
        }
        // Only a tap that was meant for the empty nest opens the offer, and not one of a row.
        for (var tap = 0; tap < 4; tap++)
        {
            Robot.Tap("btnEgg");
            // Taps 0.7 seconds apart still count as one row, so the empty nest offers nothing.
            // After a longer pause a single tap does open the offer.
            Robot.Run(0.7f);
        }
        Robot.Run(1);
        Assert.Equal((3, false), (Pets.Stored.Pets.Count, Robot.Sees(nameof(PetVipBuyWindow))));
        Robot.Tap("btnEgg");
        Assert.True(Robot.Sees(nameof(PetVipBuyWindow)));

        // Closed in the middle of all that runs about.
        var born = PetsManager.PetSiteData.Value;
        // The start cuts off the movements of the hatched pets. What was booked must be back
        // unchanged, with no egg returned.
        Start("Home");
        Assert.Equal((born, 0), (PetsManager.PetSiteData.Value, PetEggs.Count));
    }

    [Fact]
    public void WhoeverCameWhileThePageWasLeftIsThere()
    {
        OpenPage();
        Robot.Tap("btnHome");
        Robot.Run(1);
        Pets.AddNewPetByReward(new RewardCellData(RewardType.Pet_1003, 1));
        Robot.Tap("btnPets");
        Robot.Run(1);
        Assert.True(Robot.Sees("Pet_1003"));
    }

    [Fact]
    public void AFingerMovesMergesAndSellsPets()
    {
        foreach (var kind in new[] { RewardType.Pet_1001, RewardType.Pet_1003, RewardType.Pet_1001 }) Pets.AddNewPetByReward(new RewardCellData(kind, 2));
        OpenPage();
        // Sites 1 and 3 hold the same kind at level 2, so the drag merges them to level 3 and
        // leaves site 1 empty.
        Drag(new(false, 1), new(false, 3));
        Assert.Equal((null, 3), (Pets.Stored[1], Pets.Stored[3]!.Level));
        Drag(new(false, 3), new(true, 1));
        // The guard's place is taken and the kinds differ, so the two change places and the 1001
        // goes to site 2, where the other came from.
        Drag(new(false, 2), new(true, 1));
        Assert.Equal(("Pet_1003", "Pet_1001"), (Pets.Deployed[1]!.Kind.ID, Pets.Stored[2]!.Kind.ID));
        Robot.Run(1);

        // Whoever stands guard isn't for sale.
        Robot.Tap(PlaceOf(new(true, 1)));
        Robot.Run(1);
        Assert.False(Robot.Sees("btnSell"));
        Robot.Tap("btnClose");
        Robot.Run(1);
        var coins = Wallet.Coin.Value;
        Robot.Tap(PlaceOf(new(false, 2)));
        Robot.Run(1);
        Robot.Tap("btnSell");
        Robot.Run(1);
        Robot.Tap("btnYes");
        // The pet of level 3 brings 38 coins and was the last one in store, since the 1003 stands
        // guard.
        Assert.Equal((0, coins + 38), (Pets.Stored.Pets.Count, Wallet.Coin.Value));
    }

    /// <summary>The price shrinks away under the second tap, and the next basket has one of its own by then.</summary>
    [Theory]
    [InlineData(0.06f)]
    [InlineData(0.1f)]
    [InlineData(0.14f)]
    [InlineData(0.2f)]
    public void TwoQuickTapsOnAPriceBuyOneBasket(float seconds)
    {
        Wallet.AddCoin(50_000, notify: false);
        OpenPage();
        // The price lies 30 below the middle of the basket. Its place is read once, so both taps
        // hit the same spot even when the page has changed.
        var price = PlaceOf(new(false, 5)) - new Vector2(0, -30);
        for (var tap = 0; tap < 2; tap++)
        {
            Robot.Press(price);
            Robot.Release(price);
            Robot.Run(seconds);
        }
        Robot.Run(0.5f);
        // One price of 2000 is gone, not two. After half a second's pause the next basket must be
        // for sale again.
        Assert.Equal((5, 48_000), (PetsManager.PetSiteOpenCount.Value, Wallet.Coin.Value));
        Robot.Tap(PlaceOf(new(false, 6)) - new Vector2(0, -30));
        Assert.Equal(6, PetsManager.PetSiteOpenCount.Value);
    }

    [Fact]
    public void TheHatcheryBreedsOnePetOnTicketsAndBringsItHome()
    {
        FarmBuildings.FarmBuildingComStr.Value += ",Building_401";
        StoreManager.Instance.AddGood(StoreManager.HatcheryTicket, 5);
        GoHome();
        Assert.NotNull(UIManager.OpenUIWindow<HatcheryWindow>());
        Robot.Run(1);
        for (var tap = 0; tap < 2; tap++)
        {
            Robot.Tap(Robot.PlaceOf(UIManager.GetUI<HatcheryWindow>()!.ListCell.Object.FindDeep("btnDo")!));
            Robot.Run(0.7f);
        }
        // Only the first of the two taps may count: breeding a 1001 takes 2 of the 5 tickets and
        // leaves 3.
        Assert.Equal(3, StoreManager.Instance.CountOf(StoreManager.HatcheryTicket));
        Assert.Equal(("Pet_1001", 1200), (Hatchery.Egg!.GoodID, Hatchery.Egg.GetNeedTime()));
        UIManager.CloseAllUI(isPlayAnim: false);

        // It waits for a site, then for a finger.
        Outside.Current.TravelTo(Outside.Current.Now.AddMinutes(21));
        var view = GameMapManager.Instance!.FindGood<BuildHatcheryView>(static _ => true)!;
        for (var given = 0; given < 4; given++) Pets.AddNewPetByReward(new RewardCellData(RewardType.Pet_1003, 1));
        // Four pets fill all sites, so this tap has to leave the egg where it is. Once site 3 is
        // sold, the same tap brings the pet there.
        view.OnTapSelf();
        Assert.NotNull(Hatchery.Egg);
        Assert.True(Pets.Sell(Pets.Stored[3]!));
        view.OnTapSelf();
        Assert.Null(Hatchery.Egg);
        Assert.Equal("Pet_1001", Pets.Stored[3]!.Kind.ID);
    }

    [Fact]
    public void PetsThatMoveLeaveNoGarbage()
    {
        foreach (var kind in PetsListRow.Rows) Pets.AddNewPetByReward(new RewardCellData(Enum.Parse<RewardType>(kind.ID), 8));
        OpenPage();
        // Everything that is built only once has to be over before the first reading.
        Robot.Run(12);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 300; i++) Stage.Step();
        // The counter covers this thread alone and all it allocates, so nothing but the steps may
        // stand between the two readings.
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private void GoHome()
    {
        Progress.SelectLevel.Value = 31;
        TasksManager.IsShowTaskWindow.Value = true;
        Start("Home");
        Robot.Run(2);
        UIManager.CloseAllUI(isPlayAnim: false);
    }

    private void OpenPage()
    {
        GoHome();
        Robot.Tap("btnPets");
        Robot.Run(1);
    }

    /// <summary>
    /// The place is that of the moment, so it has to be read again after the page has moved.
    /// </summary>
    private Vector2 PlaceOf(PetPlace place) => Robot.PlaceOf(HomeScenePetsTab.Instance!.CellOf(place).Object);

    private void Drag(PetPlace from, PetPlace to)
    {
        var (start, end) = (PlaceOf(from), PlaceOf(to));
        Robot.Press(start);
        // The finger goes in eight steps instead of one jump, and the last, 8 / 8, lies exactly on
        // the target before the release.
        for (var step = 1; step <= 8; step++) Robot.Move(Vector2.Lerp(start, end, step / 8f));
        Robot.Release(end);
        Robot.Run(1);
    }
}
