/*
 * Checks the pieces that a winning streak puts on the board of the next level. Begin stores the
 * streak and lays a board, the robot runs until the cart has come or while it is at work, and
 * AssertSpecials and AssertFree then look at the pieces and at whether the player may touch the
 * board. Some tests break in halfway by closing, restarting or winning the level, since the pieces
 * must neither be lost nor given twice.
 */
namespace Game.Tests;

/// <summary>Wins in a row bring special pieces into the next level, once, and never hold the player up.</summary>
public sealed class WinningStreakTests : BoardTest
{
    private const int Level = 31;
    private const string Quiet = "ABCD\nCDAB\nABCD\nCDAB";

    /// <summary>
    /// What five wins bring, which is also the most: a stored 99 gives the same five.
    /// </summary>
    private static readonly ItemType[] Fifth = [ItemType.Plane, ItemType.RocketH, ItemType.Tnt, ItemType.Tnt, ItemType.Lightball];

    /// <param name="stored">What the server sent may be out of range.</param>
    [Theory]
    [InlineData(-3)]
    [InlineData(0)]
    [InlineData(1, ItemType.Tnt)]
    [InlineData(2, ItemType.RocketH, ItemType.Tnt)]
    [InlineData(3, ItemType.Plane, ItemType.RocketH, ItemType.Tnt)]
    [InlineData(4, ItemType.Plane, ItemType.RocketH, ItemType.Tnt, ItemType.Tnt)]
    [InlineData(99, ItemType.Plane, ItemType.RocketH, ItemType.Tnt, ItemType.Tnt, ItemType.Lightball)]
    public void EachWinBringsOnePieceMore(int stored, params ItemType[] pieces)
    {
        // Numbers outside the range are cut off at its ends, so -3 brings nothing and 99 counts
        // like 5.
        Begin(stored, Quiet);
        Robot.Run(5);
        AssertSpecials(pieces);
        AssertFree();
    }

    [Theory]
    [InlineData("AB\nxx")]
    [InlineData("xx\nxx")]
    [InlineData("A")]
    public void TheCartStaysAwayFromBoardsWithoutRoomForIt(string board)
    {
        Begin(3, board);
        Robot.Run(5);
        AssertSpecials([]);
        // The pieces stay due, but touches are on: a cart that finds too few ordinary pieces to
        // replace must not lock the board.
        Assert.True(WinningStreakManager.Instance.IsDue);
        Assert.False(LevelTouchListener.Instance.IsDisabled);
    }

    [Fact]
    public void FightsGetTheirPiecesToo()
    {
        Progress.SelectLevel.Value = Level;
        Streaks.ComboWin.Value = 5;
        Lay(new LevelText("ABCD\nCDAB\nABCD\n####\n####\n####") { IsMonster = true, Goals = new() { ["Monster1"] = 99 } }, number: Level);
        Robot.Run(5);
        AssertSpecials(Fifth);
        AssertFree();
    }

    [Fact]
    public void WhoeverHasSuperLightBallsGetsOneOfThem()
    {
        // IsEarned is replaced after the board is laid and before any time runs, so it holds when
        // the cart chooses its light ball.
        Begin(5, Quiet, static () => LightballSuperItem.IsEarned = static () => true);
        Robot.Run(5);
        Assert.Single(GameManager.Instance.ItemObjs.Cast<ItemObj>(), static item => item.Item is LightballSuperItem);
    }

    [Fact]
    public void WhoeverClosesTheGameMeanwhileGetsThePiecesOnce()
    {
        Begin(5, Quiet);
        // Disabled touches are the sign that the cart is at work; a second later the game is cut
        // off in the middle of it.
        Robot.RunUntil(static () => LevelTouchListener.Instance.IsDisabled, "the cart");
        Robot.Run(1);
        // The first return has to complete the five pieces, and the second must find the same five
        // and not ten.
        for (var start = 0; start < 2; start++)
        {
            Resume();
            Robot.Run(5);
            AssertSpecials(Fifth);
            AssertFree();
        }
        Assert.Equal(5, Streaks.GetWinningStreakNum());
    }

    [Fact]
    public void ALevelThatBeginsAnewGetsItsCartAgain()
    {
        Begin(2, Quiet);
        Robot.RunUntil(static () => LevelTouchListener.Instance.IsDisabled, "the cart");
        // Leaving and entering the scene anew is not the same as resuming: the level starts over,
        // so the two pieces are due once more.
        GameStateManager.Instance.Quit();
        GameEntry.ChangeScene(ApplicationManager.GameScene);
        Robot.AwaitBoard();
        Robot.Run(5);
        AssertSpecials([ItemType.RocketH, ItemType.Tnt]);
        AssertFree();
    }

    [Fact]
    public void AWinInTheMiddleOfItEndsTheLevelAllTheSame()
    {
        Begin(5, Quiet);
        Robot.RunUntil(static () => LevelTouchListener.Instance.IsDisabled, "the cart");
        // The win comes while touches are still disabled. The window must open all the same, and
        // the streak stays at 5.
        GameGoalManager.Instance.DebugWin();
        Robot.RunUntil(static () => UIManager.GetUI<GameWinWindow>() is not null, "the win", 60);
        Robot.Run(2);
        Assert.Equal(5, Streaks.GetWinningStreakNum());
    }

    /// <summary>Of the long road a sample is tried each time, and all of it with many rounds.</summary>
    [Fact]
    public void LevelsLetTheCartIn()
    {
        // Levels up to 99 are all tried. From 100 on the step is 13 in a plain run (100, 113, 126)
        // and 1 when more than one round is asked for.
        for (var level = Level; level <= Progress.MaxLevel; level += level < 100 || Rounds.Count > 1 ? 1 : 13)
        {
            GameTutorialManage.LearntLevel.Value = Progress.SelectLevel.Value = level;
            Streaks.ComboWin.Value = 5;
            LevelDataManage.GameAllItemData.Value = "";
            Start(ApplicationManager.GameScene);
            // The pattern is false while there is no manager yet, so this also waits for the scene
            // itself.
            Robot.RunUntil(static () => WinningStreakManager.Instance is { IsDue: false }, $"the pieces in level {level}", 15);
            Assert.Equal((5, false), (WinningStreakManager.Instance.WinningStreakNum, LevelTouchListener.Instance.IsDisabled));
        }
    }

    [Fact]
    public void ALostLevelTurnsAllCartsGrey()
    {
        Begin(3, Quiet);
        Robot.Run(5);
        var window = UIManager.OpenUIWindow<GameFailWindow>()!;
        Robot.Run(0.5f);
        // The three carts that were won still have their colour when the window opens, and lose it
        // within the next seconds.
        Assert.Equal([false, false, false, true, true], window.ComboWinReward.Carts.Select(static cart => cart.Grey));
        Robot.Run(3);
        Assert.All(window.ComboWinReward.Carts, static cart => Assert.True(cart.Grey));
        Assert.Equal(0, Streaks.GetWinningStreakNum());
    }

    private void Begin(int wins, string board, Action? prepare = null)
    {
        Progress.SelectLevel.Value = Level;
        Streaks.ComboWin.Value = wins;
        Lay(new LevelText(board) { Signs = new() { ['x'] = "Box" } }, number: Level);
        // This runs after Lay but before the first step of the robot, so it can change what the
        // cart will find.
        prepare?.Invoke();
    }

    private void Resume()
    {
        // The new start uses the same data folder, so it finds what the interrupted game had saved
        // there.
        Start(ApplicationManager.GameScene, new DeveloperOutside(Path.Combine(DataFolder, "developer"), 1));
        Robot.AwaitBoard();
    }

    private static void AssertFree() =>
        Assert.False(WinningStreakManager.Instance.IsDue || LevelTouchListener.Instance.IsDisabled || GameStateManager.Instance.CheckState());

    private static void AssertSpecials(IEnumerable<ItemType> expected) =>
        Assert.Equal(expected.Order(), GameManager.Instance.ItemObjs.Cast<ItemObj?>().Where(static item => item?.IsSpecialItem() ?? false)
            .Select(static item => item!.GetItemType() == ItemType.RocketV ? ItemType.RocketH : item.GetItemType()).Order());
}
