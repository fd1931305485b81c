/*
 * Follows a level to its end and checks what reaches the wallet, the statistics, the saved board
 * and the home counters. Lay sets up a small board with chosen goals and moves, a swipe or tap
 * ends the level or spends a move, and the robot then goes through the windows as a player would.
 * One test skips the level and fills Wallet and WinCounts by hand, to time the arrival at home
 * alone.
 */
namespace Game.Tests;

/// <summary>What a level leaves behind, from its last move to the counters of the home screen.</summary>
public sealed class LevelToHomeTests : BoardTest
{
    /// <summary>
    /// Rows count from the bottom in Swipe and Item, so row 3 is the top line. Swiping (3, 2) down
    /// swaps its B with the A below and makes the top line AAAAA, enough for a goal of three A with
    /// one move.
    /// </summary>
    private const string Board = """
        AABAA
        CBACD
        BCDBC
        DDCDB
        """;

    [Fact]
    public void AWonLevelPaysWhatItShowsAndTheCountersGetThere()
    {
        Lay(new LevelText(Board) { Goals = new() { ["A"] = 3 }, Moves = 3 });
        Swipe(3, 2, SwapType.TopToBottom);
        Robot.RunUntil(() => Robot.Sees("GameWinWindow"), "the win", seconds: 40);
        // Read as soon as the window appears: the wallet must already hold the full reward, and
        // three seconds later the window must show these same amounts.
        var (coins, stars) = (Wallet.Coin.Value, Wallet.Star.Value);
        Robot.Run(3);
        var window = UIManager.GetUI<GameWinWindow>()!;
        Assert.Equal(($"x{coins}", $"x{stars}"), (window.CoinView.TxtCount.Value, window.StarView.TxtCount.Value));
        Assert.True(coins > 0 && stars > 0);
        // The win moves the player from level 1 to 2 and is counted once.
        Assert.Equal((2, 1, GameState.Over), (Progress.SelectLevel.Value, LevelStatistics.TotalLevelWin.Value, LevelResult.State.Value));

        Robot.Run(1);
        Robot.Tap("btnContinue");
        Robot.RunUntil(() => HomeScene.Instance is { IsInitEnd: true }, "the end of the arrival");
        Robot.Run(1);
        Assert.Equal(($"{coins}", $"{stars}"), (HomeSceneHomeTab.Instance!.CoinTxt.Value, HomeSceneHomeTab.Instance.StarTxt.Value));
        Assert.Equal(0, LevelStatistics.TotalLevelFail.Value);
    }

    /// <summary>Neighbours thank with coins alone, and the same window shows the next win.</summary>
    [Fact]
    public void StarsAreShownAgainAfterALevelForANeighbour()
    {
        Lay(new LevelText(Board) { Goals = new() { ["A"] = 3 }, Moves = 3 });
        Progress.BeginMapEvent(RoleEventsRow.Rows.First(static talk => talk.Kind == RoleEventType.Game).ID, level: 0);
        Assert.Equal((false, 0), Win());
        Robot.Tap("btnContinue");
        Robot.RunUntil(static () => HomeScene.Instance is { IsInitEnd: true }, "the end of the arrival");
        GameEntry.ChangeScene(ApplicationManager.GameScene);
        Robot.RunUntil(static () => !GameEntry.IsLoadingScene && GameManager.Instance.Exists(), "the level");
        Robot.AwaitBoard();
        // The first win shows coins alone, in the middle at x = 0. The second must bring the stars
        // back and move the coins to the left again, so nothing of the neighbour's layout may stay
        // in the window.
        Assert.Equal((true, -1), Win());

        (bool HasStars, int SideOfCoins) Win()
        {
            Swipe(3, 2, SwapType.TopToBottom);
            Robot.RunUntil(() => Robot.Sees(nameof(GameWinWindow)), "the win", seconds: 40);
            Robot.Run(2);
            var window = UIManager.GetUI<GameWinWindow>()!;
            return (window.StarView.Object.IsActive, MathF.Sign(window.CoinView.Object.LocalPosition.X));
        }
    }

    [Theory]
    [InlineData(false, 3.2f)]
    [InlineData(true, 1.2f)]
    public void ATapHurriesTheWayHomeAndTheCountersStillEndWithWhatThePlayerHas(bool isHurried, float longest)
    {
        GameEntry.Init();
        Wallet.AddCoin(320, notify: false);
        Wallet.AddStar(10, notify: false);
        // The same amounts go into the wallet and into WinCounts, so home has a win of 320 coins
        // and 10 stars to present, and the counters must end exactly at the wallet's totals.
        WinCounts.Set(WinCounts.Coins, 320);
        WinCounts.Set(WinCounts.Stars, 10);
        // Scenes.Open is called directly here, without GameEntry.ChangeScene, so the scene name is
        // set by hand first.
        ApplicationManager.SceneName = ApplicationManager.HomeScene;
        Scenes.Open(ApplicationManager.HomeScene);
        var begin = Clock.Now;
        Robot.Run(0.9f);
        if (isHurried) Robot.Tap(new Vector2(540, 900));
        Robot.RunUntil(static () => HomeScene.Instance is { IsInitEnd: true }, "the end of the arrival");
        // 0.9 seconds have passed before the tap, hence the lower bound. A hurried arrival has
        // about 0.3 seconds left to finish, an untouched one up to 2.3.
        Assert.InRange(Clock.Now - begin, 0.9, longest);
        Robot.Run(4);
        Assert.Equal(("320", "10"), (HomeSceneHomeTab.Instance!.CoinTxt.Value, HomeSceneHomeTab.Instance.StarTxt.Value));
    }

    [Fact]
    public void AMoveWithoutAMatchIsSavedToo()
    {
        Lay(new LevelText(Board) { Goals = new() { ["D"] = 90 }, Moves = 9 });
        // A rocket goes off when tapped, which spends a move without any swap or match: 9 moves
        // become 8, and the save must already say so.
        Item(0, 0).ChangeItemByItemType(ItemType.RocketH, true, MatchType.None);
        Robot.Run(1);
        Tap(0, 0);
        Settle();
        var save = BoardSave.Read(LevelDataManage.GameAllItemData.Value);
        Assert.Equal((8, "K"), (save.Moves, save.Obj[3, 0][..1]));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AFailureCountsOnceAndLeavesNoBoardToGoOnWith(bool isOutOfMoves)
    {
        // With one move the swipe uses up the last and the offer to go on appears. With five, four
        // remain and the player leaves through the quit window. Ninety D keep the goal out of
        // reach in both cases.
        Lay(new LevelText(Board) { Goals = new() { ["D"] = 90 }, Moves = isOutOfMoves ? 1 : 5 });
        Swipe(3, 2, SwapType.TopToBottom);
        Robot.Run(0.1f);
        if (isOutOfMoves) Robot.RunUntil(() => Robot.Sees("GameFailContinueWindow"), "the offer to go on");
        else UIManager.OpenUIWindow<GameQuitWindow>();
        Robot.Run(0.6f);
        Robot.Tap(isOutOfMoves ? "btnClose" : "btnLeave");
        Robot.Run(1);
        Robot.Tap("btnToHome");
        Robot.RunUntil(() => HomeScene.Instance is { IsInitEnd: true }, "home");
        // Both ways pass through two windows, yet the failure counts once. The level stays 1, and
        // the saved board is empty, so there is nothing to resume.
        Assert.Equal((1, 1, "", 5), (Progress.SelectLevel.Value, LevelStatistics.TotalLevelFail.Value, LevelDataManage.GameAllItemData.Value, Lives.Life.Value));
    }
}
