/*
 * Drives the raid screens through Robot, which taps and lets time pass, and then checks pages,
 * windows, statistics and saved goods. Who wins is settled by the order of calls: Search finds an
 * opponent while one team is deployed, and a second Deploy swaps that team before the fight. Weak
 * then strong gives a win, strong then weak a defeat. The constructor deploys the weak team that
 * tests begin with. Calling Start again in the middle of a test plays the restart, after which the
 * saved data has to tell the same story.
 */
namespace Game.Tests;

/// <summary>Raids and revenge as a player meets them, and what is left of them when the game is killed on the way.</summary>
public sealed class RaidTests : GameTest
{
    private static PetsManager Pets => PetsManager.Instance;

    /// <summary>
    /// Null when no normal window is open, which the test of being thrown out relies on.
    /// </summary>
    private static UIWindowBase? Top => UIManager.UIStackManager.GetLastUI(UIType.Normal);

    /// <summary>
    /// xUnit builds a new instance for each test case, so each begins with this level and team,
    /// before Start is called.
    /// </summary>
    public RaidTests()
    {
        Progress.SelectLevel.Value = 120;
        Deploy(2);
    }

    [Fact]
    public void AWonRaidIsBookedAtOnceAndThenShown()
    {
        Search();
        Assert.True(GameMapManager.IsPetSearchMode);
        // Those who live here expect weaker ones.
        Deploy(8);
        var before = StoreManager.Instance.GetStoreCurrCount();
        Robot.Tap("btnFire");
        Robot.Run(0.1f);
        // A tenth of a second after the tap the fight is still to be shown, so a higher count
        // proves that the loot doesn't wait for the windows.
        var after = StoreManager.Instance.GetStoreCurrCount();
        Assert.True(after > before);
        Assert.Equal(1, PetStatistics.PetSearchWinTimes.Value);

        // The last blow is recognised by time running slower than normal; the scale has to be back
        // at 1 once the result is there.
        Robot.RunUntil(static () => Clock.Scale < 1, "the last blow", 60);
        Robot.RunUntil(static () => UIManager.GetUI<PetFireWinWindow>() is not null, "the result");
        Assert.Equal(1, Clock.Scale);
        Robot.Run(0.5f);
        Robot.Tap("btnContinue");
        Robot.RunUntil(static () => UIManager.GetUI<PetSearchResultWindow>() is not null, "the loot");
        Robot.Run(0.5f);
        Robot.Tap("btnContinue");
        Robot.Run(1);
        // Comparing with the count taken at the start of the fight shows that neither the result
        // nor the loot window pays a second time.
        Assert.Equal((HomeSceneBottom.PetsPage, false, after), (HomeSceneBottom.Instance!.SelectBtnIndex, GameMapManager.IsPetSearchMode, StoreManager.Instance.GetStoreCurrCount()));

        // Whoever is killed in the middle of a fight has it all as well.
        Deploy(2);
        Search(isOpen: true);
        Deploy(8);
        Robot.Tap("btnFire");
        Robot.Run(3);
        after = StoreManager.Instance.GetStoreCurrCount();
        // Restarts three seconds into the fight. The second win and its goods must come back from
        // what was saved, without being booked again on the way.
        Start("Home");
        Assert.Equal((2, after), (PetStatistics.PetSearchWinTimes.Value, StoreManager.Instance.GetStoreCurrCount()));
    }

    /// <summary>The last rewards still fly, and the tabs slide away under a finger that taps on.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.05f)]
    [InlineData(0.15f)]
    [InlineData(0.25f)]
    public void WhoeverGoesStraightFromAWonLevelToARaidGetsThere(float seconds)
    {
        TasksManager.IsShowTaskWindow.Value = true;
        Start("Home");
        Robot.AwaitHome();
        Robot.ClosePopUps();
        Robot.Tap("btnPets");
        RewardManager.Instance!.CreateIcon(Vector2.Zero, 1);
        // Both places are looked up before anything is pressed, because the tabs slide away
        // afterwards. The later tap then lands where the home tab used to be, whatever is there by
        // now.
        var town = Robot.PlaceOf(Robot.Find("btnHome")!);
        var go = Robot.PlaceOf(Robot.Find("btnGo")!);
        Robot.Press(go);
        Robot.Release(go);
        Robot.Run(seconds);
        Robot.Tap(town);
        Robot.Run(1);
        // The stray tap must neither lead to the home page nor keep the raid from being counted.
        Assert.Equal((HomeSceneBottom.PetSearchPage, 2), (HomeSceneBottom.Instance!.SelectBtnIndex, PetTries.Raids.Left));

        // Leaving the raid and tapping the home tab shows that the tabs came back and work again.
        HomeScenePetSearchTab.Instance!.OnClickHomeBtn();
        Robot.Run(0.5f);
        Robot.Tap("btnYes");
        Robot.Run(0.5f);
        Robot.Tap("btnHome");
        Assert.Equal(HomeSceneBottom.HomePage, HomeSceneBottom.Instance.SelectBtnIndex);
    }

    [Fact]
    public void ALostFightCanBeSkippedAndCostsNothing()
    {
        var listener = new Listener();
        // A strong team during the search and a weak one for the fight make sure that it is lost.
        Deploy(8);
        Search(outside: listener);
        Deploy(1);
        // Taken after the second Deploy, so that the comparison at the end covers just the fight
        // and not the change of team.
        var (pets, goods) = (PetsManager.PetDeployData.Value, StoreManager.FarmStoreData.Value);
        Robot.Tap("btnFire");
        Robot.Run(3);
        Robot.Tap("btnSpeed");
        Assert.Equal(2, Clock.Scale);
        // Escape brings up the question whether to leave, and btnYes answers it. The fight ran at
        // double speed until then, so the scale of 1 checked below has to be restored by the exit.
        Robot.PressKey(Key.Escape);
        Robot.Run(0.4f);
        Robot.Tap("btnYes");
        Robot.Run(1);
        Assert.NotNull(UIManager.GetUI<PetFireFailWindow>());
        Robot.Tap("btnContinue");
        Robot.Run(1);
        Assert.Equal((HomeSceneBottom.PetsPage, 1, pets, goods), (HomeSceneBottom.Instance!.SelectBtnIndex, Clock.Scale, PetsManager.PetDeployData.Value, StoreManager.FarmStoreData.Value));

        // The tune that the fight had interrupted goes on.
        var tunes = listener.Heard.Where(static sound => sound.Name.StartsWith("Music/Home/", StringComparison.Ordinal)).Select(static sound => sound.Name).ToArray();
        // Two starts of home music with one distinct name: the tune from before the fight is
        // played again, and no other is picked.
        Assert.Equal((2, 1), (tunes.Length, tunes.Distinct().Count()));
    }

    [Fact]
    public void AFightThatIsSkippedBeforeItBeginsDoesNotBegin()
    {
        Search();
        Robot.Tap("btnFire");
        // So short a wait leaves the fight window open but the fight itself not yet begun.
        Robot.Run(0.3f);
        UIManager.GetUI<PetFireWindow>()!.OnClickExitBtn();
        Robot.Run(0.5f);
        UIManager.GetUI<PetFireExitWindow>()!.OnClickEnterBtn();
        Robot.Run(1.8f);
        Robot.Tap("btnContinue");
        // Gives a start that was still pending three seconds to show itself; a fight window would
        // then be open again.
        Robot.Run(3);
        Assert.Null(UIManager.GetUI<PetFireWindow>());
    }

    [Theory]
    [InlineData(true, nameof(PetFirePKWindow))]
    [InlineData(true, nameof(PetFireWindow))]
    [InlineData(false, nameof(PetFireWindow))]
    [InlineData(true, nameof(PetFireWinWindow))]
    [InlineData(false, nameof(PetFireFailWindow))]
    [InlineData(true, nameof(PetSearchResultWindow))]
    public void WhoeverIsThrownOutOfTheTeamDuringARaidComesHome(bool isWon, string window)
    {
        // The first team decides who is found and the second who wins: 1 then 8 for a win, 8 then
        // 1 for a defeat.
        Deploy(isWon ? 1 : 8);
        Search();
        Deploy(isWon ? 8 : 1);
        Robot.Tap("btnFire");
        ReadOnUntil(() => Top?.UIName == window);
        TeamService.Instance.IsKickedOut = true;
        GlobalEvent.DispatchEvent(ChatEvent.KickedOut);
        // No time passes after the event, so its handler has to close the windows itself and can't
        // leave that to an animation.
        Assert.Null(Top);
        ReadOnUntil(static () => HomeSceneBottom.Instance!.SelectBtnIndex == HomeSceneBottom.PetsPage);
        // The win is counted even if the player is thrown out at PetFirePKWindow, before any
        // result was shown, because it is booked when the fight is tapped on.
        Assert.Equal((false, 1, isWon ? 1 : 0), (GameMapManager.IsPetSearchMode, Clock.Scale, PetStatistics.PetSearchWinTimes.Value));

        // Moves the raid on by closing result and loot windows. The condition is tested first, so
        // that the window being waited for stays open.
        void ReadOnUntil(Func<bool> isThere) => Robot.RunUntil(() =>
        {
            if (isThere()) return true;
            if (Top is PetFireEndWindow or PetSearchResultWindow) Top.OnClickClose();
            return false;
        }, "the raid to go on", 90);
    }

    [Fact]
    public void OtherFarmsCanBeSearchedAsOftenAsTheDayAllows()
    {
        Search();
        // Runs with 3, 2 and 1 searches left; the refill text is hidden at 3 and shown at 2 and 1.
        // Afterwards none is left, and the next tap must keep the same farm object.
        for (var left = 3; left > 0; left--)
        {
            // New ones are promised once some are used.
            Assert.Equal((left, left < 3), (PetTries.Refreshes.Left, HomeScenePetSearchTab.Instance!.TxtNextOneRefaill.Object.IsActive));
            Robot.Tap("btnNextOne");
            Robot.Run(3);
        }
        var farm = GameMapManager.Farm;
        Robot.Tap("btnNextOne");
        Robot.Run(1);
        Assert.Same(farm, GameMapManager.Farm);

        // The player may be called away from here.
        GameEntry.ChangeScene(ApplicationManager.GameScene);
        Robot.RunUntil(static () => GameMapManager.Instance is null, "another scene");
        // The flag is static and outlives the scene, so it has to be cleared although the player
        // never chose to leave the raid.
        Assert.False(GameMapManager.IsPetSearchMode);
    }

    /// <summary>Two quick taps ask whether to leave, over clouds that already close for the next farm.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.2f)]
    [InlineData(0.5f)]
    [InlineData(1.1f)]
    [InlineData(1.3f)]
    public void WhoeverLeavesWhileCloudsMoveIsAtHomeAndCanSearchAnew(float seconds)
    {
        Search();
        // The trace of an undisturbed visit is the model that the last visit has to match.
        var first = SearchAnew();
        Leave();
        Robot.Run(3);
        Assert.False(GameMapManager.IsPetSearchMode);

        SearchAnew();
        Leave();
        // The lists are compared entry by entry, so an animation left over from either hasty exit
        // would show up as a different position or state at some moment.
        Assert.Equal(first, SearchAnew());

        void Leave()
        {
            var page = HomeScenePetSearchTab.Instance!;
            // Both buttons are pressed and released without letting time run in between, so the
            // second is hit before the question of the first can cover it.
            foreach (var button in (SceneObject[])[page.SearchView.Object.Children[1], Robot.Find("btnNextOne")!])
            {
                var place = Robot.PlaceOf(button);
                Robot.Press(place);
                Robot.Release(place);
            }
            Robot.Run(0.4f + seconds);
            Robot.Tap("btnYes");
            Assert.Equal(HomeSceneBottom.PetsPage, HomeSceneBottom.Instance!.SelectBtnIndex);
        }

        List<string> SearchAnew()
        {
            // Going through the pets page first makes the search page open anew instead of staying
            // as it is.
            HomeSceneBottom.Instance!.ChangeHomePage(HomeSceneBottom.PetsPage, init: false);
            HomeSceneBottom.Instance.ChangeHomePage(HomeSceneBottom.PetSearchPage, init: false);
            var page = HomeScenePetSearchTab.Instance!;
            List<string> seen = [];
            // Takes 25 samples, one each 0.1 seconds, which covers the first 2.5 seconds. Rounding
            // keeps tiny differences in the numbers from counting.
            for (var look = 0; look < 25; look++)
            {
                Robot.Run(0.1f);
                seen.Add($"{page.CloudLeft.Rect!.AnchoredPosition.X:0} {page.CloudRight.Rect!.AnchoredPosition.X:0} {page.Loading.IsActive} {page.Loading.LocalScale.X:0.0} {page.SearchView.Object.IsActive}");
            }
            return seen;
        }
    }

    [Fact]
    public void AttacksAreLoggedOncePaidBackOnceAndForgotten()
    {
        Deploy(1);
        // It draws stronger ones, and guards nothing.
        Pets.Stored[1] = PetObj.Born(PetsListRow.Rows[0], 4);
        PetRevengeLog.AddAttacks(40);
        var log = PetRevengeLog.GetRevengeList();
        // The log is cut at 30 records while the statistic goes on to 40.
        Assert.Equal((30, 40), (log.Count, PetStatistics.PetDefenseTotalTimes.Value));
        // IsResultWin is seen from the defender. A repelled attacker must be weaker than the
        // player and leaves GoodList null; a successful one must have a list of goods, and its
        // power isn't checked.
        Assert.All(log, static record => Assert.Equal((true, record.IsResultWin), (!record.IsResultWin || record.Attacker.Power < Pets.Power, record.GoodList is null)));
        // From the first record that can't be revenged onwards there may be no lost defence, so
        // those that can be paid back stand in front.
        Assert.All(log.SkipWhile(static record => record.CanBeRevenged), static record => Assert.True(record.IsResultWin));

        Start("Home");
        var kept = PetRevengeLog.GetRevengeList();
        // Loading creates new records, so they are compared by their description, in order.
        Assert.Equal(log.Select(Describe), kept.Select(Describe));

        Deploy(8);
        Assert.True(PetRevengeLog.CheckIsShowRevenge);
        Robot.Run(2);
        UIManager.CloseAllUI(isPlayAnim: false);
        UIManager.OpenUIWindow<PetRevengedListWindow>();
        Robot.Run(1);
        var row = UIManager.GetUI<PetRevengedListWindow>()!.ListCell;
        Assert.True(row.IconNew.IsActive);
        UIManager.CloseAllUI(isPlayAnim: false);
        UIManager.OpenUIWindow<PetRevengedListWindow>();
        Robot.Run(1);
        // The first opening counts as having seen the records, so the second shows no mark. The
        // refill time stays hidden until a revenge has been used up.
        Assert.Equal((false, false), (row.IconNew.IsActive, UIManager.GetUI<PetRevengedListWindow>()!.TxtRefillTime.Object.IsActive));
        Robot.Tap(Robot.PlaceOf(row.BtnRevenge));
        Robot.Run(1);
        Assert.Equal((true, true), (row.RecordData.IsRevenged, row.RecordData.IsResultWin));
        Assert.Equal((1, 1, 2), (PetStatistics.PetRevengeTimes.Value, PetStatistics.PetRevengeWinTimes.Value, PetTries.Revenges.Left));
        Assert.Equal(5, Pets.Deployed.Pets.Count);

        // Once is enough.
        var list = UIManager.OpenUIWindow<PetRevengedListWindow>()!;
        Assert.True(list.TxtRefillTime.Object.ActiveSelf);
        // Calls the handler for a row that has already been revenged: a tip appears and the number
        // of tries stays at 2.
        list.OnClickRevengeBtn(row);
        Assert.Equal((Texts.Get("txt_tips_35"), 2), (UIManager.GetUI<GameTipsWindow>()?.TextDesc.Value, PetTries.Revenges.Left));
        // Take returns false once no try is left. The hint must then vanish, even if there are
        // records still to be paid back.
        while (PetTries.Revenges.Take()) { }
        Assert.False(PetRevengeLog.CheckIsShowRevenge);
        PetRevengeLog.AddNewRevengeData();
        // Adding new records clears out those already paid back.
        Assert.DoesNotContain(PetRevengeLog.GetRevengeList(), static record => record.IsRevenged);

        // A missing list of goods reads like an empty one, so the two count as equal here.
        static string Describe(PetRevengeRecordData record) => $"{record.TimeStamp} {record.IsResultWin} {record.Attacker.PlayerInfo.Name} {record.Attacker.Power} {string.Join(' ', record.Attacker.PlayerPets)} {string.Join(' ', record.GoodList ?? [])}";
    }

    [Fact]
    public void AnAttackerInTheLogKeepsTheStrengthThatWasWritten()
    {
        // Writes the saved text directly, so that attack, hp and form come from it and not from
        // PetObj.Born.
        new Saved<string>("PetData", "PetRevengeData").Value = """
            [{"fireData":{"playerInfo":{"Name":"Lars","Level":120},"playerPets":[{"logicID":"Qa7Zk","petID":"Pet_1001","site":1,"level":1,"attack":43,"hp":195,"form":217}]},
              "timeStamp":1800000000,"isResultWin":false,"isNew":true,"isRevenged":false,"goodList":[]}]
            """;
        PetRevengeLog.SetAllSeen();
        Start("Home");
        // Selecting by time stamp keeps the test independent of other records in the log.
        var pet = PetRevengeLog.GetRevengeList().Single(static record => record.TimeStamp == 1800000000).Attacker.PlayerPets.Single();
        Assert.Equal((43, 195, 431), (pet.Attack, pet.HP, pet.Power));
    }

    [Fact]
    public void WhateverTellsOfGoodsNamesEachOnce()
    {
        // Good_1001 comes twice, with 1 and 2, and must be shown once as x3. It stays in front of
        // Good_1000, since the order is that of first appearance.
        GoodCountObj[] goods = [new("Good_1001", 1), new("Good_1000", 2), new("Good_1001", 2)];
        Start("Home");
        Robot.Run(2);
        UIManager.OpenUIWindow<PetSearchResultWindow>()!.InitData(goods);
        Assert.Equal("Good_1001 x3, Good_1000 x2", Read(UIManager.GetUI<PetSearchResultWindow>()!.GoodCell));
        UIManager.OpenUIWindow<PetFireWinWindow>()!.InitData(new PetFight(Pets.Deployed.Pets, [PetObj.Born(PetsListRow.Rows[0], 1)]), goods, static () => { });
        Assert.Equal("Good_1001 x3, Good_1000 x2", Read(UIManager.GetUI<PetFireWinWindow>()!.GoodCell));
        UIManager.OpenUIWindow<PetRevengedListWindow>()!.ListCell.InitData(new(PetOpponents.GetPetSearchData(), 1800000000, goods));
        Assert.Equal("Good_1001 x3, Good_1000 x2", Read(UIManager.GetUI<PetRevengedListWindow>()!.ListCell.GoodCell));

        // Walks over the siblings of the first icon and skips inactive rows, so the text holds
        // what the player would see.
        static string Read(IconGood first) => string.Join(", ", first.Object.Parent!.Children.Where(static row => row.ActiveSelf).Select(static row => row.Get<IconGood>()!)
            .Select(static icon => $"{icon.Icon.Sprite!.Name} {icon.TxtCount.Value}"));
    }

    /// <summary>
    /// The outside is used by Start alone and has no effect when isOpen is true. Windows that pop
    /// up in the first two seconds are closed before the page changes.
    /// </summary>
    private void Search(bool isOpen = false, Outside? outside = null)
    {
        if (!isOpen) Start("Home", outside);
        Robot.Run(2);
        UIManager.CloseAllUI(isPlayAnim: false);
        HomeScene.Instance!.ChangePage(HomeSceneBottom.PetSearchPage, init: false);
        Robot.Run(3);
    }

    private static void Deploy(int level)
    {
        // Sites count from 1 and rows from 0. Each call fills the same sites, so it replaces the
        // team before it.
        foreach (var (index, kind) in PetsListRow.Rows.Index()) Pets.Deployed[index + 1] = PetObj.Born(kind, level);
    }
}
