/*
 * Defines the moments that are cut short by a kill, and how one is prepared, played and looked at
 * again. PrepareIn has to come first: it fills a folder with the records of the player and of the
 * server. PlayIn opens a copy of that folder and reports after each step, so that its caller can
 * copy the files or kill the game. ComeBackTo opens such a copy from the start scene and gives the
 * outcome as text. The folder is what passes from one call to the next; within a call, the moments
 * work on the static state of the game.
 */
using System.Text.Json.Nodes;

namespace Game.Tests;

/// <summary>Something that changes several records. A game that is killed meanwhile must go on as if it had happened, or had not.</summary>
/// <param name="Prepare">What the player has before.</param>
/// <param name="Play">Makes it happen in a game that has just been started.</param>
/// <param name="Outcome">What the player has afterwards.</param>
internal sealed record FatefulMoment(Action<KeptServer> Prepare, string Scene, Action<Robot> Play, Func<object> Outcome)
{
    /// <summary>The player has got the first boosters of a kind.</summary>
    private static readonly Saved<bool> Given = BoosterUnlockWindow.Given[BoosterType.Booster1];

    /// <summary>
    /// A name that two of the joined dictionaries share makes the constructor throw, while one
    /// repeated in the list below silently replaces the earlier entry. The test also hands the name
    /// to another process, which plays the moment it stands for.
    /// </summary>
    public static readonly Dictionary<string, FatefulMoment> All = new(FatefulEvents.All.Concat(FatefulFarm.All).Concat(FatefulLevels.All))
    {
        ["win"] = new(static _ => Shortcut.ToLevel(TasksManager.TaskOpenLevel), ApplicationManager.GameScene, Win,
            static () => (Progress.SelectLevel.Value, LevelStatistics.TotalLevelWin.Value, Wallet.Star.Value, Wallet.Coin.Value, TasksManager.TaskCollect.Value)),
        ["pets are merged"] = new(static _ => GivePets(), ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(1);
            PetsManager.Instance.Put(new(false, 2), new(true, 1));
            robot.Run(1);
        }, Pets),
        ["a pet is sold"] = new(static _ => GivePets(), ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(1);
            PetsManager.Instance.Sell(PetsManager.Instance.Stored[1]!);
            robot.Run(1);
        }, Pets),
        ["an egg is opened"] = new(static _ => GivePets(), ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(1);
            // An egg becomes a pet, so the sum is the same before and after; it falls by one if
            // the egg is gone and the pet was not kept.
            PetsManager.Instance.OpenEgg();
            robot.Run(1);
        }, static () => PetEggs.Count + PetsManager.Instance.All.Count()),
        ["a site for a pet"] = new(static _ =>
        {
            GivePets();
            Wallet.Coin.Value = 5000;
            for (var pet = 0; pet < 3; pet++) PetsManager.Instance.AddNewPetByReward(new RewardCellData(RewardType.Pet_1004, 2));
        }, ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(1);
            PetsManager.Instance.BuySite();
            robot.Run(1);
        }, static () => (PetsManager.PetSiteOpenCount.Value, Pets(), PetsManager.PetsWaiting.Value)),
        ["a raid"] = new(static _ => GivePets(), ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(1);
            HomeScene.Instance!.ChangePage(HomeSceneBottom.PetSearchPage, init: false);
            robot.Run(3);
            // Stronger than anybody whom they have found.
            PetsManager.Instance.Deployed[1] = PetObj.Born(PetsListRow.Get("Pet_1005"), 8);
            HomeScenePetSearchTab.Instance!.OnClickFireBtn();
            robot.Run(3);
        }, static () => (PetStatistics.PetSearchWinTimes.Value, StoreManager.Instance.GetStoreCurrCount() > 0)),
        ["revenge"] = new(static _ =>
        {
            GivePets();
            while (!PetRevengeLog.CheckIsShowRevenge) PetRevengeLog.AddAttacks(1);
        }, ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(1);
            UIManager.OpenUIWindow<PetRevengedListWindow>();
            robot.Run(1);
            robot.Tap(robot.PlaceOf(UIManager.GetUI<PetRevengedListWindow>()!.ListCell.BtnRevenge));
            robot.Run(3);
        }, static () => (PetTries.Revenges.Left, PetStatistics.PetRevengeTimes.Value, PetRevengeLog.GetRevengeList().Count(static record => record.IsRevenged))),
        ["task"] = new(static _ =>
        {
            Shortcut.ToLevel(TasksManager.TaskOpenLevel);
            TasksManager.TaskWinCollect.Value = 200;
        }, ApplicationManager.HomeScene, static robot => robot.Run(2),
            static () => (TasksManager.CurrentTask.Value, TasksManager.TaskCollect.Value, TasksManager.TaskWinCollect.Value, Wallet.Coin.Value, Stock.GetBoosterCountByType(BoosterType.Booster1))),
        ["gift"] = new(static server => server.Record["CompensateStr"] = "Coin#100|Tnt#2|Booster1#3", ApplicationManager.StartScene, static robot => robot.Run(3),
            static () => (Wallet.Coin.Value, Stock.GetSpecialItemByType(ItemType.Tnt), Stock.GetBoosterCountByType(BoosterType.Booster1))),
        ["restore"] = new(static server =>
        {
            Shortcut.ToLevel(12);
            Wallet.Coin.Value = 340;
            Stock.Boosters[BoosterType.Booster1].Value = 7;
            Given.Value = true;
            Stock.ChangeSpecialItemByType(ItemType.Tnt, 6);
            // A JSON node can have only one parent, so it is cloned before it goes into the
            // server's record. The copy has to be made before the local records are cleaned, or
            // there would be nothing left to restore.
            foreach (var (name, value) in UserService.Instance!.GetLocalUserInfo()) server.Record[name] = value?.DeepClone();
            RecordManager.CleanAllRecord();
        }, ApplicationManager.StartScene, static robot => robot.Run(3),
            static () => (Progress.SelectLevel.Value, Wallet.Coin.Value, Stock.GetBoosterCountByType(BoosterType.Booster1), Given.Value, Stock.GetSpecialItemByType(ItemType.Tnt))),
        ["purchase"] = new(static _ => Shortcut.ToLevel(2), ApplicationManager.HomeScene, static robot =>
        {
            PurchaseManager.Instance!.StartPurchase("StartBundle_999");
            robot.Run(2);
        }, static () => (Wallet.Coin.Value, PurchaseManager.TotalPayCount.Value, Stock.GetBoosterCountByType(BoosterType.Booster4))),
        ["steps of the town"] = new(static _ =>
        {
            Shortcut.ToLevel(2);
            Wallet.Star.Value = AllStars;
        }, ApplicationManager.HomeScene, static robot =>
        {
            while (AreaBuildings.GetNextBuildList() is [var step, ..])
            {
                // Stars left plus the stars of finished steps give AllStars at each point: a step
                // that costs 3 takes 3 from the wallet and adds 3 to the sum. Coins may be there
                // only once the whole town is built, so the second value is true before, during
                // and after.
                AreaBuildings.Buy(step);
                robot.Run(0.02f);
            }
        }, static () => (Wallet.Star.Value + AreaBuildingRow.Rows.Where(static step => AreaBuildings.IsFinished(step.Index)).Sum(static step => step.Star),
            Wallet.Coin.Value > 0 == AreaBuildings.CheckAllAreasBuildEnd())),
        ["last step of the town"] = new(static _ =>
        {
            Shortcut.ToLevel(2);
            Wallet.Star.Value = LastStep.Star;
            // Leaves out just the step that is to be bought. Steps that cost nothing and come
            // after it are marked as built too, so buying it completes the town.
            AreaBuildings.AreaComStr.Value = string.Join(',', AreaBuildingRow.Rows.Where(static step => step != LastStep).Select(static step => step.Index));
        }, ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(1);
            robot.Tap("taskBuildIcon");
            robot.Run(1);
            robot.Tap("btn");
            robot.Run(16);
        }, static () => (Wallet.Star.Value, AreaBuildings.IsFinished(LastStep.Index), Wallet.Coin.Value, Stock.GetSpecialItemByType(ItemType.Tnt), Stock.GetBoosterCountByType(BoosterType.Booster4))),
        ["trade in the town"] = new(static _ =>
        {
            Shortcut.ToLevel(8);
            StoreManager.Instance.AddGoodByList([new("Good_1200", 2), new("Good_1000", 6)]);
            // Must agree with EggPrice, which reckons with role 1005 and 2 of Good_1200. The time
            // is the game's own at the preparation.
            RecordManager.SaveRecord("FarmData", "FarmRoleData", $"1005#Good_1200#2#{TimeServices.Instance.GetTimeStampSeconds()}");
            RecordManager.SaveRecord("FarmData", "FarmOrderData", "a_4#False");
        }, ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(1);
            UIManager.OpenUIWindow<RoleNeedGoodWindow>()!.InitData(RoleNeeds.Find(1005)!);
            UIManager.GetUI<RoleNeedGoodWindow>()!.OnClickSellBtn();
            robot.Run(1);
            OrderManager.Deliver(OrderManager.GetOrderList().Single(static order => order.Row.ID == "a_4"));
            robot.Run(1);
        }, static () =>
        {
            // The two trades are independent, so a game may be killed with only one done. What a
            // finished trade earned is taken off and its goods are put back: with only the eggs
            // sold, the store holds 6, and 6 + 2 gives the 8 of the beginning.
            var (sold, delivered) = (RoleNeeds.Find(1005) is null ? 1 : 0, OrderManager.GetOrderList().Exists(static order => order.Row.ID == "a_4") ? 0 : 1);
            return (Wallet.Coin.Value - sold * EggPrice - delivered * OrderConfigObj.Read("a_4")!.Coins,
                StoreManager.Instance.GetStoreCurrCount() + sold * 2 + delivered * OrdersRow.Get("a_4").Need[0].Count);
        }),
        ["talk"] = new(static _ =>
        {
            Shortcut.ToLevel(2);
            RoleEventManager.CheckRoleTalk(3);
        }, ApplicationManager.HomeScene, static robot =>
        {
            robot.Run(3);
            while (UIManager.GetUI<RoleTalkWindow>() is not null)
            {
                // Some lines go on with a tap on the background and others ask for a choice, so an
                // option is taken when no background button is seen.
                robot.Tap(robot.Sees("bgBtn") ? "bgBtn" : "optionCell");
                robot.Run(2);
            }
        }, static () => (Stock.GetSpecialItemByType(ItemType.RocketH), RecordManager.GetStringRecord("MapData", "MapEventListStr", ""))),
        ["stars of the tutorial"] = new(static _ =>
        {
            Shortcut.ToLevel(4);
            HomeTutorialManage.HomeTutorialKey.Value = "";
        }, ApplicationManager.HomeScene, static robot => robot.Run(3), static () => (Wallet.Star.Value, HomeTutorialManage.HomeTutorialKey.Value)),
        ["lives for coins"] = new(static _ =>
        {
            Shortcut.ToLevel(12);
            (Wallet.Coin.Value, Lives.Life.Value) = (5000, 0);
        }, ApplicationManager.HomeScene, static robot =>
        {
            UIManager.OpenUIWindow<LifeLackWindow>()!.OnClickBuyLife();
            robot.Run(1);
        }, static () => (Wallet.Coin.Value, Lives.Life.Value)),
        ["a new tool"] = new(static _ => Shortcut.ToLevel(FirstTool.Level), ApplicationManager.HomeScene, static robot =>
        {
            robot.RunUntil(static () => UIManager.GetUI<BoosterUnlockWindow>() is not null, "the new tool");
            robot.Run(1);
            // The mark and the boosters have to be kept together. Boosters without the mark could
            // be claimed again, and the mark without them would lose them.
            UIManager.GetUI<BoosterUnlockWindow>()!.OnClickClaim();
            robot.Run(2);
        }, static () => (Given.Value, Stock.GetBoosterCountByType(FirstTool.ID))),
        ["tools for coins"] = new(static _ =>
        {
            Shortcut.ToLevel(12);
            Wallet.Coin.Value = 5000;
        }, ApplicationManager.GameScene, static robot =>
        {
            WaitForBoard(robot);
            BoosterBuyWindow.Offer(BoosterType.Booster2);
            UIManager.GetUI<BoosterBuyWindow>()!.OnClickBuy();
            robot.Run(1);
        }, static () => (Wallet.Coin.Value, Stock.GetBoosterCountByType(BoosterType.Booster2))),
        ["a tool at work"] = new(static _ =>
        {
            Shortcut.ToLevel(12);
            // 3 tools and an untouched board count as 3; after the hit, 2 tools and 1 for the
            // changed board make 3 again. A tool spent on a board that comes back new gives 2,
            // which matches neither outcome.
            Stock.Boosters[BoosterType.Booster1].Value = 3;
        }, ApplicationManager.GameScene, static robot =>
        {
            WaitForBoard(robot);
            robot.Run(1);
            BoosterManager.Instance.OnSelectBooster(BoosterType.Booster1);
            BoosterManager.Instance.UseBooster(new Point(4, 4));
            robot.Run(6);
        }, static () => Stock.GetBoosterCountByType(BoosterType.Booster1) + (IsBoardNew ? 0 : 1)),
        ["start of a level"] = new(static _ => Shortcut.ToLevel(2), ApplicationManager.HomeScene, static robot =>
        {
            robot.Tap("btnLevel");
            robot.Run(1);
            robot.Tap("btnPlay");
            robot.Run(3);
        }, static () => (Lives.Life.Value, LevelStatistics.TotalLevelFail.Value)),
        ["helpers for a level"] = new(static _ =>
        {
            Shortcut.ToLevel(12);
            LevelResult.State.Value = GameState.Over;
            Stock.ChangeSpecialItemByType(ItemType.Tnt, 5);
            Stock.ChangeSpecialItemByType(ItemType.Lightball, 5);
        }, ApplicationManager.HomeScene, static robot =>
        {
            // The helpers leave the stock and have to lie on the board, so the outcome reads both.
            // Its count is null when the player comes back to where there is no GameManager, and
            // empty cells are not counted.
            LevelEntry.Start([ItemType.Tnt, ItemType.Lightball]);
            robot.Run(5);
        }, static () => (Lives.Life.Value, Stock.GetSpecialItemByType(ItemType.Tnt), Stock.GetSpecialItemByType(ItemType.Lightball),
            GameManager.Instance?.ItemObjs.Cast<ItemObj?>().Count(static item => item?.IsSpecialItem() == true))),
        ["more moves"] = new(static _ =>
        {
            Shortcut.ToLevel(2);
            // The outcome compares with the same 5000: either nothing was paid, or 5 moves are
            // there. GameUI is read only if the coins have changed, since || stops at a true left
            // side.
            Wallet.Coin.Value = 5000;
        }, ApplicationManager.GameScene, static robot => AnswerOffer(robot, "btnContinue"), static () => Wallet.Coin.Value == 5000 || GameUI.Instance.Move == 5),
        ["more moves with the town pass"] = new(static _ => Shortcut.ToLevel(40), ApplicationManager.GameScene, static robot => AnswerOffer(robot, "btnPass"),
            // Without its answer the store is asked again at the next start; by then the level is lost.
            static () => !Memberships.IsTownPassVip() || GameUI.Instance is null or { Move: 5 }),
        ["loss"] = new(static _ =>
        {
            Shortcut.ToLevel(Streaks.ComboWinLevel);
            Streaks.ComboWin.Value = 3;
        }, ApplicationManager.GameScene, static robot =>
        {
            // The first btnClose declines the offer to go on; the second belongs to what follows
            // it.
            AnswerOffer(robot, "btnClose");
            robot.Tap("btnClose");
            robot.Run(1);
        }, static () => (LevelStatistics.TotalLevelFail.Value, Streaks.GetWinningStreakNum())),
    };

    private static BoosterRow FirstTool => BoosterRow.Get($"{BoosterType.Booster1}");

    private static int EggPrice => new RoleNeedGoodObj(1005, "Good_1200", 2, 0).GetTotalCoin();

    private static int AllStars => AreaBuildingRow.Rows.Sum(static step => step.Star);

    private static AreaBuildingRow LastStep => AreaBuildingRow.Rows.Last(static step => step.Star > 0);

    /// <summary>Plays it once, and tells each step that is over.</summary>
    public void PlayIn(string folder, Action stepped)
    {
        var robot = new Robot(Open(folder, Scene));
        // The opening is left to settle before steps are told, so that its saves are not taken for
        // those of the moment. In the start scene the opening is itself the moment, as with the
        // gift and the restore, so it is told from its first step.
        if (Scene != ApplicationManager.StartScene) robot.Run(1);
        // Called once directly, so that the state before Play is told too. Tell then asks for the
        // next end of a step each time, which keeps the reports coming while the game runs.
        Tell();
        Play(robot);

        void Tell()
        {
            stepped();
            Loop.AtEndOfStep(Tell);
        }
    }

    /// <summary>What the player has who comes back.</summary>
    public string ComeBackTo(string folder)
    {
        var robot = new Robot(Open(folder, ApplicationManager.StartScene));
        robot.Run(5);
        // Text can be compared across games, while the static state behind it changes with the
        // next one. A value that doesn't write out its content, such as a list, would look alike
        // in both outcomes; Pets joins its pets into a string for that reason.
        return $"{Outcome()}";
    }

    public void PrepareIn(string folder)
    {
        var server = new KeptServer(folder);
        var stage = GameStart.Open(folder, server, findServer: server.Find);
        new Robot(stage).Run(0.5f);
        Prepare(server);
        // One more step lets the game save what Prepare has changed. The server's record is saved
        // separately at the end, which the gift and the restore depend on, since they write to it
        // directly.
        stage.Step();
        Statics.Reset();
        server.Save();
    }

    /// <summary>
    /// The server is kept in the same folder as the player, so a copy of the folder holds both
    /// sides.
    /// </summary>
    private static Stage Open(string folder, string scene)
    {
        var server = new KeptServer(folder);
        return GameStart.Open(folder, server, scene, server.Find);
    }

    private static void GivePets()
    {
        Shortcut.ToLevel(31);
        var pets = PetsManager.Instance;
        pets.Stored[1] = PetObj.Born(PetsListRow.Get("Pet_1003"), 2);
        pets.Stored[2] = PetObj.Born(PetsListRow.Get("Pet_1001"), 2);
        pets.Deployed[1] = PetObj.Born(PetsListRow.Get("Pet_1001"), 2);
    }

    private static object Pets() => (Wallet.Coin.Value, string.Join(' ', PetsManager.Instance.All.Select(static pet => $"{pet.Kind.ID}#{pet.Level}")));

    /// <summary>Nothing has happened in the level that the player comes back to.</summary>
    private static bool IsBoardNew => LevelDataManage.GameAllItemData.Value == "" || BoardSave.Read(LevelDataManage.GameAllItemData.Value).IsNew;

    private static void AnswerOffer(Robot robot, string button)
    {
        WaitForBoard(robot);
        while (GameUI.Instance.Move > 1) GameUI.Instance.DelMove();
        // The loop above only counts down to one; the last move goes through GameStateManager, so
        // that the game notices its end and makes the offer.
        GameStateManager.Instance.DelMove();
        robot.RunUntil(static () => UIManager.GetUI<GameFailContinueWindow>() is not null, "the offer to go on");
        robot.Run(1);
        robot.Tap(button);
        robot.Run(3);
    }

    private static void WaitForBoard(Robot robot) =>
        robot.AwaitBoard();

    private static void Win(Robot robot)
    {
        WaitForBoard(robot);
        // These are gathered before the win, so that TaskCollect is among the records the win
        // changes.
        GameTaskManager.Instance.AddTaskBookByVec(Vector2.Zero, 10);
        GameGoalManager.Instance.DebugWin();
        robot.RunUntil(static () => UIManager.GetUI<GameWinWindow>() is not null, "the win", 60);
        robot.Run(1.5f);
        robot.Tap("btnContinue");
        robot.Run(4);
    }
}
