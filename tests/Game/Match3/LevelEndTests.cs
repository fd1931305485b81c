/*
 * Follows a level from its last match through the banner and the bonus to the window with the
 * result, and also through failure, purchase of moves and restart. The tests lay a small board,
 * make one swipe and run the clock until GameStateManager reports a state. Win stands for the time
 * of the bonus and Over for the end after it, while Fail can still return to Playing through
 * ContinueGame. Coins are compared with both the wallet and the total of the win, which must
 * agree.
 */
namespace Game.Tests;

/// <summary>How levels are won and lost.</summary>
public sealed class LevelEndTests : BoardTest
{
    /// <summary>
    /// Swiping (0, 1) upwards swaps the A in the bottom row with the C above it, so the middle row
    /// becomes A A A B E. That one match meets a goal of three A and falls short of the larger
    /// goals used below.
    /// </summary>
    private const string OneMove = """
        D E B C D
        A C A B E
        E A D E C
        """;

    private static GameState State => GameStateManager.Instance.GameState;

    [Fact]
    public void TheLastMoveMayStillWin()
    {
        Lay(new LevelText(OneMove) { Moves = 1, Goals = new() { ["A"] = 3 } });
        Swipe(0, 1, SwapType.BottomToTop);
        Robot.RunUntil(static () => UIManager.GetUI<GameWinWindow>() is not null, "the win");
        Assert.Equal(GameState.Over, State);
        Assert.Equal(20, GameWinCoinManager.Instance.GetCoinTotal());
    }

    /// <summary>It comes down four shafts, one after another, when all else has long been at rest. Matches are looked for every fourth frame.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void TheLastPieceToLandMayStillWin(int frame)
    {
        // The swipe lifts the D and lines up three A in the second column, which breaks the crate
        // beside them. The C above the crate drops into way a, comes out at A and falls on through
        // b, c and d, down the shafts in columns 3, 4, 5 and 8. It lands at (1, 8) between two C
        // and completes the goal of three, long after the only move was spent.
        Lay(new LevelText("""
            C A # - - - # # - #
            1 D # - - - # # - #
            # A # - - - # # - #
            # A # - - - # # - #
            # # # - - - # # - #
            # # # - - - # # - #
            # # # - - - # C - C
            # # # - - - # D E D
            """)
        {
            Ways = """
                . . . A B C . . D .
                a . . . . . . . . .
                . . . . . . . . . .
                . . . . . . . . . .
                . . . . . . . . . .
                . . . . . . . . . .
                . . . . . . . . . .
                . . . b c d . . . .
                """,
            Moves = 1,
            Goals = new() { ["C"] = 3 }
        });
        // Shifts the swipe by 0 to 3 frames, so that the landing meets every phase of the search
        // for matches.
        for (; frame > 0; frame--) Stage.Step();
        Swipe(6, 1, SwapType.BottomToTop);
        Robot.RunUntil(static () => State is GameState.Win or GameState.Fail, "the end");
        Assert.Equal(GameState.Win, State);
    }

    [Fact]
    public void AMatchThatComesAfterTheWinKeepsNoBoard()
    {
        Lay(new LevelText(OneMove) { Moves = 4, Goals = new() { ["A"] = 3 } });
        Swipe(0, 1, SwapType.BottomToTop);
        // The win is booked before the state turns to Win. Saving in that gap must leave no board
        // behind, or a level already won could be taken up again.
        Robot.RunUntil(static () => GameWinBonus.Instance.IsBooked, "the win");
        GameStateManager.Instance.CheckSaveBoardData();
        Robot.RunUntil(static () => State == GameState.Win, "the bonus");
        Assert.Equal("", LevelDataManage.GameAllItemData.Value);
    }

    [Fact]
    public void MovesThatAreLeftTurnIntoCoins()
    {
        // One of the four moves goes to the swipe, which leaves three for the bonus.
        Lay(new LevelText(OneMove) { Moves = 4, Goals = new() { ["A"] = 3 } });
        Swipe(0, 1, SwapType.BottomToTop);
        Robot.RunUntil(static () => State == GameState.Win, "the win");
        Robot.RunUntil(static () => UIManager.GetUI<GameWinWindow>() is not null, "the end of the bonus");
        // One or two coins for each of three pieces, and of those that their blasts may make.
        Assert.InRange(Wallet.Coin.Value, 25, 30);
        Assert.Equal(Wallet.Coin.Value, GameWinCoinManager.Instance.GetCoinTotal());
    }

    [Fact]
    public void WhoeverSkipsTheBonusIsPaidAllTheSame()
    {
        Lay(new LevelText(OneMove) { Moves = 9, Goals = new() { ["A"] = 3 } });
        Swipe(0, 1, SwapType.BottomToTop);
        // Eight moves are left after the swipe, so at 5 three have been used and five are still to
        // be paid when the bonus is skipped.
        Robot.RunUntil(static () => State == GameState.Win && GameUI.Instance.Move == 5, "half of the moves on their way");
        GameWinBonus.Instance.ClickContinueBtn();
        Robot.Run(1);
        Assert.NotNull(UIManager.GetUI<GameWinWindow>());
        Assert.InRange(Wallet.Coin.Value, 32, 44);
        Assert.Equal(Wallet.Coin.Value, GameWinCoinManager.Instance.GetCoinTotal());
    }

    /// <summary>Neither half of a double tap skips the bonus, which nobody has seen yet. A tap that comes too soon was meant for the board.</summary>
    [Theory]
    [InlineData(0.2f, 2.1)]
    [InlineData(0.6f, 0.6)]
    public void ATapTakesTheBannerOfTheWinAwayOnceItWasRead(float tappedAt, double end)
    {
        Lay(new LevelText(OneMove) { Moves = 9, Goals = new() { ["A"] = 3 } });
        Swipe(0, 1, SwapType.BottomToTop);
        var banner = GameUIWin.Instance.GameWinTipParent;
        Robot.RunUntil(() => banner.Children.Count > 0, "the banner");
        var shownAt = Clock.Now;
        Robot.Run(tappedAt);
        for (var tap = 0; tap < 2; tap++) Robot.Tap(PlaceOf(1, 1));
        Robot.RunUntil(static () => State == GameState.Win, "the bonus");
        // For the tap at 0.6 seconds the bonus has to begin 0.95 to 1.1 seconds after the banner
        // appeared. The tap at 0.2 changes nothing, so there it begins after 2.45 to 2.6.
        Assert.InRange(Clock.Now - shownAt, end + 0.35, end + 0.5);
        // True for the tap that counted, which has removed the banner. After the early tap the
        // banner is still there when the bonus begins.
        Assert.Equal(end < 2, banner.Children.Count == 0);
        Robot.Run(1);
        // Had the second tap skipped the bonus, the state would be Over by now.
        Assert.Equal(GameState.Win, State);
    }

    /// <summary>The second tap comes before a single move has flown.</summary>
    [Theory]
    [InlineData(0.25f, 4)]
    [InlineData(0.45f, 2)]
    [InlineData(0.55f, 2)]
    public void WhoeverTapsOnAtTheBannerSeesTheBonus(float between, int taps)
    {
        Lay(new LevelText(OneMove) { Moves = 9, Goals = new() { ["A"] = 3 } });
        Swipe(0, 1, SwapType.BottomToTop);
        Robot.RunUntil(static () => GameUIWin.Instance.GameWinTipParent.Children.Count > 0, "the banner");
        // Long enough for the first tap to count, so it takes the banner away and the later ones
        // fall into the start of the bonus.
        Robot.Run(0.6f);
        for (; taps > 0; taps--)
        {
            Robot.Press(PlaceOf(1, 1));
            Robot.Release(PlaceOf(1, 1));
            Robot.Run(between);
        }
        Robot.RunUntil(static () => GameUI.Instance.Move == 0, "the last move");
        Assert.Equal(GameState.Win, State);
        // With the moves gone the player has seen the bonus, and now a single tap does end it.
        Robot.Tap(PlaceOf(1, 1));
        Robot.Run(0.1f);
        Assert.Equal(GameState.Over, State);
    }

    [Fact]
    public void TheBonusEndsAlsoWhereSpecialPiecesNeverDo()
    {
        var row = new string('.', 9);
        Lay(new LevelText(string.Join('\n', Enumerable.Repeat(row, 9))) { Ways = string.Join('\n', Enumerable.Repeat(row, 8).Prepend("+++++++++")) });
        GameGoalManager.Instance.DebugWin();
        Robot.RunUntil(() =>
        {
            // Keeps making a rocket every 20 frames while the bonus runs, so the board never comes
            // to rest. The bonus must end all the same before the limit of 30 is reached.
            if (State == GameState.Win && Clock.FrameCount % 20 == 0) GameManager.Instance.GetRandomMatchItem(MatchType.None)?.ChangeItemByItemType(ItemType.RocketH, false, MatchType.None);
            return UIManager.GetUI<GameWinWindow>() is not null;
        }, "the end of the bonus", 30);
    }

    /// <summary>Neither sooner, nor so late that the player sits before a board on which nothing happens.</summary>
    [Fact]
    public void TheLevelIsLostWhenTheLastSparkIsOut()
    {
        Lay(new LevelText(OneMove) { Moves = 1, Goals = new() { ["A"] = 9 } });
        Swipe(0, 1, SwapType.BottomToTop);
        List<Particles> sparks = [];
        var lastSeen = Clock.Now;
        Robot.RunUntil(() =>
        {
            // The list is used again on each look, and collecting only adds to it.
            sparks.Clear();
            GameManager.Instance.FXParent.CollectInChildren(sparks);
            // Moves the mark on as long as a piece changes or a spark is alive. In the end it
            // holds the last moment at which something could be seen, and the loss must follow
            // 0.09 to 0.3 seconds later.
            if (GameManager.Instance.CheckItemsChange() || sparks.Exists(static spark => spark.Count > 0)) lastSeen = Clock.Now;
            return State == GameState.Fail;
        }, "the end of the moves");
        Assert.InRange(Clock.Now - lastSeen, 0.09, 0.3);
    }

    [Fact]
    public void WithoutMovesTheLevelIsLostUntilMoreAreGranted()
    {
        Lay(new LevelText(OneMove) { Moves = 1, Goals = new() { ["A"] = 9 } });
        Swipe(0, 1, SwapType.BottomToTop);
        Robot.RunUntil(static () => State == GameState.Fail, "the end of the moves");
        Robot.Run(1);
        GameStateManager.Instance.ContinueGame(new AddMoveRow("M_1", 900, 5, new RewardObjs("RocketH#1")), isAd: false);
        Robot.Run(3);
        // The one move was spent, so the 5 are exactly those granted. The H on the map is the
        // rocket that came with them.
        Assert.Equal((GameState.Playing, 5, 1), (State, GameUI.Instance.Move, GameStateManager.Instance.GetReviveTimes()));
        Assert.Contains('H', Map());
    }

    [Fact]
    public void WhoeverPlaysOnAtOnceStillGetsTheSpecialPieceThatWasPaid()
    {
        // Where the piece lands depends on the seed, so several are tried to let the swipe hit the
        // spot it is meant for.
        for (var seed = 1; seed <= 15; seed++)
        {
            LevelDataManage.GameAllItemData.Value = "";
            Lay(new LevelText(OneMove) { Moves = 9, Goals = new() { ["A"] = 90 } }, seed);
            GameStateManager.Instance.ContinueGame(new AddMoveRow("M_1", 900, 5, new RewardObjs("Tnt#1")), isAd: false);
            // Swipes while the paid piece is still on its way, so the match clears cells that it
            // may have been going to.
            Robot.Run(0.3f);
            Swipe(0, 1, SwapType.BottomToTop);
            Robot.Run(3);
            Assert.Contains(GameManager.Instance.ItemObjs.Cast<ItemObj?>(), static item => item?.GetItemType() == ItemType.Tnt);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALevelGivenUpWhilePiecesFallIsNotSavedAgain(bool isStuck)
    {
        Lay("""
            D E B C D
            E A D E C
            A C A B E
            D B B D B
            """);
        // Brings the A of the third row down between two others, so pieces are falling when the
        // level is given up.
        Swipe(1, 1, SwapType.BottomToTop);
        Robot.Run(0.3f);
        if (isStuck) UIManager.OpenUIWindow<GameRestartWindow>()!.RestartGame();
        else UIManager.OpenUIWindow<GameFailWindow>();
        // A match that comes about only now
        foreach (var col in (int[])[0, 1, 2]) Item(0, col).ChangeItemMatchType("C");
        // Three C now lie side by side in the bottom row. Their match, and the coming to rest
        // after it, must not write the abandoned board back.
        Robot.Run(0.7f);
        AssertForgotten();
        Robot.Run(3);
        AssertForgotten();

        // The level that begins anew has a board of its own.
        static void AssertForgotten() => Assert.True(LevelDataManage.GameAllItemData.Value == "" || BoardSave.Read(LevelDataManage.GameAllItemData.Value).IsNew);
    }

    [Fact]
    public void ASaveThatNoBoardCanBeBuiltFromIsTriedOnce()
    {
        var level = new LevelText("A B A\nB x B\nC A C") { Signs = new() { ['x'] = "Barrel" } };
        Lay(level);
        // Swaps the escaped text "1" in the save for "one", which cannot be read as a level. The
        // save has to be made from a laid board, since the text is searched for in what BoardSave
        // writes.
        LevelDataManage.GameAllItemData.Value = BoardSave.Write().Replace("null,\\u00221\\u0022", "null,\\u0022one\\u0022");
        Start(ApplicationManager.GameScene, new DeveloperOutside(Path.Combine(DataFolder, "developer")));
        Robot.AwaitHome();
        // One report for the broken save, and no second one: laying the level again builds a new
        // board with the barrel at level 1.
        Assert.Contains("one", Assert.Single(TakeTrouble()));
        Lay(level);
        Assert.Equal(1, Item(1, 1).Level);
    }
}
