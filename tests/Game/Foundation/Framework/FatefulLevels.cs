/*
 * Describes the ends of levels for the kill tests: a win, a level for coins and a restart. The two
 * that are won share their path, since SpendMoves uses up the moves and GoHome waits for the win
 * window and leaves through it. GoBefore sets the streak and the lives that the outcomes read
 * later.
 */
namespace Game.Tests;

/// <summary>How levels end, and begin anew.</summary>
internal static class FatefulLevels
{
    private const int Level = 40, CoinLevel = 88, Streak = 3, LivesLeft = 3;

    public static readonly Dictionary<string, FatefulMoment> All = new()
    {
        ["a win with the last move"] = new(static _ => GoBefore(Level), ApplicationManager.GameScene, static robot =>
        {
            SpendMoves(robot);
            GameGoalManager.Instance.DebugWin();
            GoHome(robot);
        }, Booked),
        // It is won when its moves are gone.
        ["a level for coins"] = new(static _ => GoBefore(CoinLevel), ApplicationManager.GameScene, static robot =>
        {
            SpendMoves(robot);
            GoHome(robot);
        }, Booked),
        ["a level that begins anew"] = new(static _ => GoBefore(Level), ApplicationManager.HomeScene, static robot =>
        {
            LevelEntry.Start([]);
            robot.AwaitBoard();
            // Lives and a board in play are added up: 3 lives before the level and 2 with a board
            // both give 3, so a kill after the start alone still counts as nothing having
            // happened.
            UIManager.OpenUIWindow<GameRestartWindow>()!.RestartGame();
            robot.Run(1);
            robot.AwaitBoard();
        }, static () => (LevelStatistics.TotalLevelFail.Value, Streaks.GetWinningStreakNum(), Lives.Life.Value + (LevelDataManage.GameAllItemData.Value == "" ? 0 : 1))),
    };

    private static void GoBefore(int level)
    {
        Shortcut.ToLevel(level);
        Streaks.ComboWin.Value = Streak;
        Lives.Life.Value = LivesLeft;
    }

    /// <summary>Until the last one is being made.</summary>
    private static void SpendMoves(Robot robot)
    {
        robot.AwaitBoard();
        GameTutorialManage.Skip();
        // The pieces for the streak come first.
        robot.Run(5);
        robot.RunUntil(static () => ShuffleManager.Instance.Hints.Count > 0, "a move");
        while (GameUI.Instance.Move > 1) GameUI.Instance.DelMove();
        // The spare moves are just struck off; this one is swiped along a hint, so that the game
        // itself spends it.
        var hint = ShuffleManager.Instance.Hints.First(static hint => hint.InPoint is not null);
        robot.Swipe(PlaceOf(hint.InPoint!.Value), PlaceOf(hint.OutPoint!.Value));
        robot.RunUntil(static () => GameUI.Instance.Move == 0, "the last move");

        // Swipe takes places on the screen, so the cell goes from the board's own space to the
        // world and then through the camera.
        static Vector2 PlaceOf(Point point) => GameManager.Instance.MainCamera.ToScreen(GameManager.Instance.ItemParent.ToWorld(GameManager.GetPositionByRowCol(point)));
    }

    private static void GoHome(Robot robot)
    {
        robot.RunUntil(static () => UIManager.GetUI<GameWinWindow>() is not null, "the win", 60);
        robot.Run(1.5f);
        robot.Tap("btnContinue");
        robot.Run(4);
    }

    private static object Booked() =>
        (Progress.SelectLevel.Value, LevelStatistics.TotalLevelWin.Value, LevelStatistics.TotalLevelFail.Value, Streaks.GetWinningStreakNum(), Lives.Life.Value, Wallet.Coin.Value);
}
