/*
 * Plays through whole rounds of start, level, win or loss and home, and checks lives, coins,
 * stars, streaks and stock on the way. WaitForBoard comes before whatever touches the board.
 * DebugWin and RunOutOfMoves then bring about the end of a level without playing it, and
 * WinAndGoOn and LoseAndTryAgain lead from there to the next board. A second Start within a test
 * stands for a game that was closed and opened again, so what is checked after it must have been
 * saved.
 */
namespace Game.Tests;

/// <summary>The road from level to level: what a life buys, what a win brings, and what a loss costs.</summary>
public sealed class LevelFlowTests : GameTest
{
    [Fact]
    public void LevelsFollowEachOtherFromTheFirstStartOn()
    {
        // Marks the tools as not yet given, so that they are handed out along the way and the
        // stock can be checked at the end.
        foreach (var tool in BoosterRow.Rows) BoosterUnlockWindow.Given[tool.ID].Value = false;
        Start();
        for (var level = 1; level <= 20; level++)
        {
            WaitForBoard();
            // The first level starts with the full 5 lives. Later ones are entered from home,
            // which takes one of the 5 that the win before had filled up.
            Assert.Equal((level, level == 1 ? 5 : 4), (LevelDataManage.Instance.CurrLevel, Lives.Life.Value));
            // Levels 2, 6, 10, 14 and 18 are lost once first, which makes the 5 failures counted
            // below.
            if (level % 4 == 2) LoseAndTryAgain();
            WinAndGoOn($"Level {level + 1}");
        }
        Assert.Equal((20, 5), (LevelStatistics.TotalLevelWin.Value, LevelStatistics.TotalLevelFail.Value));
        Assert.All(Enum.GetValues<BoosterType>()[1..], static tool => Assert.Equal(3, Stock.GetBoosterCountByType(tool)));
    }

    [Fact]
    public void StagesFollowTheLastLevelThatThereIs()
    {
        Progress.SelectLevel.Value = Progress.MaxLevel;
        // Task rewards would wait for a tap.
        TasksManager.CurrentTask.Value = "A_20";
        TasksManager.IsShowTaskWindow.Value = true;
        Start(ApplicationManager.GameScene);
        foreach (var next in (string[])["Stage 1", "Stage 2", "Stage 3"])
        {
            WaitForBoard();
            WinAndGoOn(next);
        }
    }

    [Fact]
    public void StarsAreShownAgainAfterANeighboursLevelThatBroughtNone()
    {
        Progress.SelectLevel.Value = 12;
        Start(ApplicationManager.HomeScene);
        Robot.AwaitHome();
        Progress.BeginMapEvent(RoleEventsRow.Rows.First(static talk => talk.Kind == RoleEventType.Game).ID, level: 0);
        // The neighbour's level has to come first, because it is the window after it that must
        // show the stars again.
        foreach (var isStarred in (bool[])[false, true])
        {
            LevelEntry.Start([]);
            WaitForBoard();
            GameGoalManager.Instance.DebugWin();
            Robot.RunUntil(static () => UIManager.GetUI<GameWinWindow>() is not null, "the win", 60);
            Robot.Run(1.5f);
            // Without stars the coins stand further to the right, from 500 on. Beside the stars
            // they lie to the left of that.
            Assert.Equal((isStarred, isStarred), (Robot.Sees("starView"), Robot.PlaceOf(Robot.Find("coinView")!).X < 500));
            Robot.Tap("btnContinue");
            Robot.AwaitHome();
        }
    }

    [Fact]
    public void AWinIsPaidAlthoughTheGameWasClosedDuringItsCelebration()
    {
        Start();
        WaitForBoard();
        GameGoalManager.Instance.DebugWin();
        Robot.RunUntil(static () => GameStateManager.Instance.GameState == GameState.Win, "the celebration");
        // Book tells what the win is worth while the celebration is still running. The same sum
        // has to be at home after the restart.
        var coins = GameWinBonus.Instance.Book().Coins;
        Assert.True(coins > 20);
        Start();
        Robot.AwaitHome();
        Robot.Run(0.5f);
        Assert.Equal(("Level 2", $"{coins:N0}", "10"), (Robot.Find("levelTxt")!.Get<Text>()!.Value, HomeSceneHomeTab.Instance!.CoinTxt.Value, HomeSceneHomeTab.Instance.StarTxt.Value));
    }

    /// <param name="level">One with a lesson, and one without.</param>
    [Theory]
    [InlineData(42)]
    [InlineData(32)]
    public void WhoeverClosesTheGameBeforeTheFirstMoveHasLostNothing(int level)
    {
        Progress.SelectLevel.Value = level;
        // A streak of 3 is at stake, which a start counted as a loss would end.
        Streaks.ComboWin.Value = 3;
        StartScene.EnterGame.Value = true;
        Start("Home");
        // Takes one life, from 5 to 4. The restarts below must not take another.
        LevelEntry.Start([]);
        Robot.RunUntil(static () => GameStateManager.Instance.Exists(), "the level");
        var board = Board();
        // The second restart shows that the first one has left the saved level as it was.
        for (var start = 0; start < 2; start++)
        {
            Start();
            WaitForBoard();
            Assert.Equal(board, Board());
            Assert.Equal(level == 42, GameTutorialManage.Instance.IsTutorialing);
        }
        Assert.Equal((4, 3, 0), (Lives.Life.Value, Streaks.GetWinningStreakNum(), LevelStatistics.TotalLevelFail.Value));

        // Joins the keys of the pieces into one text, with nothing for an empty cell, so that two
        // boards can be compared as a whole.
        static string Board() => string.Join(' ', GameManager.Instance.ItemObjs.Cast<ItemObj?>().Select(static item => item?.GetKey()));
    }

    [Fact]
    public void MovesThatArePaidForKeepTheLevelGoing()
    {
        Wallet.AddCoin(1000, notify: false);
        Start(ApplicationManager.GameScene);
        WaitForBoard();
        RunOutOfMoves();
        Robot.Tap("btnContinue");
        Robot.Run(1);
        // Of 1000 coins 900 are paid for 5 moves. The 100 that remain are too few for another
        // time, so the same button then leads to the shop and takes nothing.
        Assert.Equal((100, 5, GameState.Playing), (Wallet.Coin.Value, GameUI.Instance.Move, GameStateManager.Instance.GameState));
        Robot.RunUntil(static () => GameUI.Instance.MoveText.Number == 5, "all moves in the counter", 3);

        RunOutOfMoves();
        Robot.Tap("btnContinue");
        Robot.Run(1);
        Assert.True(Robot.Sees("ShopWindow"));
        Assert.Equal(100, Wallet.Coin.Value);

    }

    [Fact]
    public void WhateverIsBoughtOverTheOfferKeepsTheLevelGoing()
    {
        Start(ApplicationManager.GameScene);
        WaitForBoard();
        RunOutOfMoves();
        Robot.Tap("btnShop");
        Robot.Run(0.5f);
        UIManager.GetUI<ShopWindow>()!.OnClickClose();
        Robot.Run(0.5f);
        // Looking into the shop without buying changes nothing: the level is still lost and the
        // offer stands.
        Assert.Equal(GameState.Fail, GameStateManager.Instance.GameState);

        Robot.Tap("btnShop");
        Robot.Run(0.5f);
        // The shop is closed before the purchase begins, so the payment arrives while the offer
        // itself is uppermost.
        UIManager.CloseLastUI(UIType.Normal);
        PurchaseManager.Instance!.StartPurchase("Coin1000");
        Robot.RunUntil(static () => Wallet.Coin.Value > 0, "the payment");
        // The 1000 coins are still complete, so the 5 moves came with the purchase and weren't
        // paid from it.
        Assert.Equal((1000, 5, GameState.Playing), (Wallet.Coin.Value, GameUI.Instance.Move, GameStateManager.Instance.GameState));
        Robot.Run(1);
        Robot.Tap("btnOk");
        Robot.RunUntil(static () => GameUI.Instance.MoveText.Number == 5, "all moves in the counter", 4);
        Assert.Equal(0, UIManager.GetNormalUICount());
    }

    [Fact]
    public void TheNextContinueCostsMoreAlsoAfterTheGameWasClosed()
    {
        Wallet.AddCoin(1000, notify: false);
        Start(ApplicationManager.GameScene);
        WaitForBoard();
        RunOutOfMoves();
        Robot.Tap("btnContinue");
        Robot.Run(1);
        Start(ApplicationManager.GameScene);
        WaitForBoard();
        // The 5 moves that were paid for are still there after the restart.
        Assert.Equal(5, GameUI.Instance.Move);
        RunOutOfMoves();
        // The second row of prices applies, so the first continue was remembered as well.
        Assert.Equal($"{AddMoveRow.Rows[1].Price:N0}", UIManager.GetUI<GameFailContinueWindow>()!.PriceTxt.Get<Text>()!.Value);
    }

    /// <param name="isWinGain">A life comes back with a win, so that giving up costs it.</param>
    [Theory]
    [InlineData(5, false, false)]
    [InlineData(4, false, true)]
    [InlineData(4, true, false)]
    public void ALifeIsLostOnlyWhereAWinWouldBringItBack(int lives, bool isFree, bool isWinGain)
    {
        // With 5 lives a win has no room for another, and with unlimited lives none was at stake.
        // With 4 the win makes 5, and there the window must warn of the loss.
        Lives.Life.Value = lives;
        if (isFree) CountDownTimerManager.Instance.AddCountDownTimer(Lives.UnlimitedLifeName, 600);
        Start(ApplicationManager.GameScene);
        WaitForBoard();
        Assert.Equal(isWinGain, UIManager.OpenUIWindow<GameQuitWindow>()!.Loss.LifeIcon.IsActive);
        LevelResult.Win(new LevelWin(0, 0));
        // Books a win to prove the icon right: it may be shown exactly where the number of lives
        // now grows.
        Assert.Equal(isWinGain, Lives.Life.Value > lives);
    }

    [Fact]
    public void HelpersStayPickedWhileLivesAreBoughtForTheNextTry()
    {
        Progress.SelectLevel.Value = 12;
        Wallet.AddCoin(900, notify: false);
        Lives.Life.Value = 0;
        Start(ApplicationManager.GameScene);
        WaitForBoard();
        var window = UIManager.OpenUIWindow<GameFailWindow>()!;
        // Picks a helper, tries again without a life and buys lives in the window that this
        // brings.
        foreach (var name in (string[])["TntBooster", "btnRetry", "btnBuy"])
        {
            Robot.Run(1);
            Robot.Tap(name);
        }
        Robot.Run(1);
        // The window is the one from before the purchase, so it has to take over the new number
        // and keep what was picked in it.
        Assert.Equal((5, "5"), (Lives.Life.Value, window.LifeTxt.Value));
        Assert.Equal([ItemType.Tnt], window.SelectBoosterList.GetSelectList());
    }

    /// <summary>As when the server's record comes late and is ahead.</summary>
    [Fact]
    public void NoOfferToGoOnFollowsThePlayerHome()
    {
        Start(ApplicationManager.GameScene);
        WaitForBoard();
        while (GameUI.Instance.Move > 1) GameUI.Instance.DelMove();
        // RunOutOfMoves can't be used here, as it waits for the very offer that must not come.
        GameStateManager.Instance.DelMove();
        Robot.RunUntil(static () => UIManager.GetUI<GameOutOfMovesWindow>() is not null, "the end of the moves");
        // Going home falls between the end of this window and the offer that would follow it.
        Robot.RunUntil(static () => UIManager.GetUI<GameOutOfMovesWindow>() is null, "the way out");
        GameEntry.ChangeScene(ApplicationManager.HomeScene);
        Robot.RunUntil(static () => HomeScene.Instance.Exists() && !GameEntry.IsLoadingScene, "the home screen");
        Assert.Null(UIManager.GetUI<GameFailContinueWindow>());
    }

    [Fact]
    public void TheTownPassKeepsTheLevelGoingToo()
    {
        Progress.SelectLevel.Value = 40;
        Start(ApplicationManager.GameScene);
        WaitForBoard();
        RunOutOfMoves();
        Robot.Tap("btnPass");
        Robot.RunUntil(static () => Memberships.IsTownPassVip(), "the payment");
        Assert.Equal((5, GameState.Playing), (GameUI.Instance.Move, GameStateManager.Instance.GameState));
        Robot.Run(1);
        Robot.Tap("btnOk");
        Robot.RunUntil(static () => GameUI.Instance.MoveText.Number == 5, "all moves in the counter", 4);
        Assert.Equal(0, UIManager.GetNormalUICount());

        RunOutOfMoves();
        // Who has the pass already isn't offered it a second time.
        Assert.False(Robot.Sees("btnPass"));
    }

    [Fact]
    public void WhoeverGivesUpHasBeenToldWhatThatCosts()
    {
        Progress.SelectLevel.Value = 32;
        Streaks.ComboWin.Value = 2;
        Start(ApplicationManager.GameScene);
        WaitForBoard();
        // Puts 7 hearts at stake, so that the warning has to name them beside the streak.
        GameTaskManager.Instance.AddTaskBookByVec(default, 7);
        RunOutOfMoves();
        var offer = UIManager.GetUI<GameFailContinueWindow>()!;
        // The first tap doesn't give up yet, but turns the offer to the page that tells the loss.
        Robot.Tap("btnClose");
        Assert.Equal("You would lose <color=#d2410f>your win streak and the collected hearts</color>!", offer.TaskCollect.TxtDesc.Value);
        // Follows with no time in between, so nobody can have read the warning. It must be
        // ignored, and the streak is still 2 afterwards.
        Robot.Tap("btnClose");
        Robot.Run(1);
        Assert.True(Robot.Sees("GameFailContinueWindow"));
        Assert.Equal(2, Streaks.GetWinningStreakNum());
        Robot.Tap("btnClose");
        Robot.Run(1);
        Assert.True(Robot.Sees("GameFailWindow"));
        Assert.Equal((0, 1), (Streaks.GetWinningStreakNum(), LevelStatistics.TotalLevelFail.Value));
    }

    [Fact]
    public void WithoutLivesALevelWaitsForThemToBeBought()
    {
        Progress.SelectLevel.Value = 3;
        Wallet.AddCoin(900, notify: false);
        while (Lives.Life.Value > 0) Lives.ReduceLife(notify: false);
        Start(ApplicationManager.HomeScene);
        Robot.Run(1.5f);
        OpenStartWindow();
        Robot.Tap("btnPlay");
        Robot.Run(1);
        Assert.False(GameEntry.IsLoadingScene);
        Robot.Tap("btnBuy");
        Robot.Run(1);
        // The 900 coins are spent on 5 lives. Entering the level then takes one of them, which
        // leaves 4.
        Assert.Equal((0, 5), (Wallet.Coin.Value, Lives.Life.Value));
        Robot.Tap("btnPlay");
        WaitForBoard();
        Assert.Equal(4, Lives.Life.Value);
    }

    [Fact]
    public void PickedHelpersStandOnTheBoardAndArePaid()
    {
        Progress.SelectLevel.Value = 20;
        Start(ApplicationManager.HomeScene);
        Robot.Run(1.5f);
        OpenStartWindow();
        Robot.Tap("TntBooster");
        Robot.Run(0.3f);
        Robot.Tap("btnPlay");
        WaitForBoard();
        Robot.Run(3);
        Assert.Contains(GameManager.Instance.ItemObjs.Cast<ItemObj?>(), static item => item?.GetItemType() == ItemType.Tnt);
        // Of 3 pieces in stock the picked one is used up, while the kind that wasn't picked keeps
        // its 3.
        Assert.Equal((2, 3), (Stock.GetSpecialItemByType(ItemType.Tnt), Stock.GetSpecialItemByType(ItemType.RocketH)));
    }

    [Theory]
    [InlineData(RewardType.Tnt, 1, 0, 0)]
    [InlineData(RewardType.GameMove, 0, 2, 0)]
    [InlineData(RewardType.Booster1, 0, 0, 1)]
    public void AGiftComesAlongIntoTheLevel(RewardType gift, int pieces, int moves, int tools)
    {
        Progress.SelectLevel.Value = 20;
        Start(ApplicationManager.HomeScene);
        Robot.Run(1.5f);
        // Read before the gift is given, because a piece must come onto the board without touching
        // the stock, whereas a tool is added to it.
        var (special, tool) = (Stock.GetSpecialItemByType(ItemType.Tnt), Stock.GetBoosterCountByType(BoosterType.Booster1));
        UIManager.OpenUIWindow<GameStartAdWindow>()!.Give(gift);
        Robot.Run(1.5f);
        Robot.Tap(new Vector2(540, 960));
        Robot.RunUntil(static () => GameEntry.IsLoadingScene, "the way to the level");
        WaitForBoard();
        Robot.Run(2);
        Assert.Equal(pieces, GameManager.Instance.ItemObjs.Cast<ItemObj?>().Count(static item => item?.GetItemType() == ItemType.Tnt));
        // Compared with the moves that the level itself grants, so that the gift alone remains.
        Assert.Equal(moves, GameUI.Instance.Move - LevelDataManage.Instance.Move);
        Assert.Equal((special, tool + tools), (Stock.GetSpecialItemByType(ItemType.Tnt), Stock.GetBoosterCountByType(BoosterType.Booster1)));
    }

    private void OpenStartWindow()
    {
        Robot.Tap("btnLevel");
        Robot.Run(1);
    }

    private void WaitForBoard()
    {
        Robot.AwaitBoard();
        Robot.Run(0.5f);
    }

    /// <summary>Wins as quickly as can be, looks whether home has got all of it, and starts the next level there.</summary>
    private void WinAndGoOn(string next)
    {
        // The stars are added beforehand, while the level that grants them is still loaded. The
        // coins follow when the win window is up, as their total belongs to the win.
        var (coins, stars) = (Wallet.Coin.Value, Wallet.Star.Value + LevelDataManage.Instance.Stars.Stars);
        GameGoalManager.Instance.DebugWin();
        Robot.RunUntil(static () => UIManager.GetUI<GameWinWindow>() is not null, "the win", 60);
        coins += GameWinCoinManager.Instance.GetCoinTotal();
        Robot.Run(1.5f);
        Robot.Tap("btnContinue");
        Robot.AwaitHome();
        Robot.Run(0.5f);
        // Whatever may lie over the home screen has to go before its figures are compared and
        // btnLevel is tapped. Each of these steps does nothing if its window isn't there.
        ClaimNewTool();
        SayYes();
        CloseNews();
        Assert.Equal((coins, stars, 5), (Wallet.Coin.Value, Wallet.Star.Value, Lives.Life.Value));
        var tab = HomeSceneHomeTab.Instance!;
        // Wallet and screen are checked separately, since the figures on the screen could lag
        // behind what has been booked.
        Assert.Equal(($"{coins:N0}", $"{stars}", "5", next), (tab.CoinTxt.Value, tab.StarTxt.Value, tab.LifeContent.LifeTxt.Value, Robot.Find("levelTxt")!.Get<Text>()!.Value));
        OpenStartWindow();
        Assert.Equal(next, UIManager.GetUI<GameStartWindow>()!.TitleTxt.Value);
        Robot.Tap("btnPlay");
    }

    private void ClaimNewTool()
    {
        if (!Robot.Sees("BoosterUnlockWindow")) return;
        Robot.Tap("btnClaim");
        Robot.Run(4);
    }

    /// <summary>What events open by themselves.</summary>
    private void CloseNews()
    {
        // One window may follow another, so this goes on until none is left, with a pause for the
        // next to open.
        while (UIManager.GetNormalUICount() > 0)
        {
            // Some of them don't listen to the back key.
            UIManager.UIStackManager.GetLastUI(UIType.Normal)!.OnClickClose();
            Robot.Run(0.7f);
        }
    }

    private void SayYes()
    {
        if (!Robot.Sees("LikeTheGameWindow")) return;
        Robot.Tap("btnYes");
        Robot.Run(0.5f);
    }

    /// <summary>
    /// Takes the last move through GameStateManager and not through GameUI, and then leaves the
    /// offer a second to come up before it is tapped.
    /// </summary>
    private void RunOutOfMoves()
    {
        while (GameUI.Instance.Move > 1) GameUI.Instance.DelMove();
        GameStateManager.Instance.DelMove();
        Robot.RunUntil(static () => UIManager.GetUI<GameFailContinueWindow>() is not null, "the offer to go on");
        Robot.Run(1);
    }

    private void LoseAndTryAgain()
    {
        var (level, life) = (LevelDataManage.GetBoardLevel(), Lives.Life.Value);
        RunOutOfMoves();
        Robot.Tap("btnClose");
        Robot.Run(1);
        Robot.Tap("btnRetry");
        WaitForBoard();
        Assert.Equal((level, life - 1), (LevelDataManage.GetBoardLevel(), Lives.Life.Value));
        // Gives back the life that the loss took. From 4 the retry leaves 3, this makes 4 again,
        // and the win that follows brings the 5 which WinAndGoOn expects.
        Lives.AddLife(1, notify: false);
    }
}
