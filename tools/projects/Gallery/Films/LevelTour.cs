/*
 * Drives a robot through a level's settings and tools, then through a win, a loss with a retry,
 * and the back key. Each part relies on where the one before left the game, so their order
 * matters. Start leads to a board, Await runs until a window is there, and Tap lets the game run
 * on after each touch.
 */
namespace Gallery;

/// <summary>What there is in a level besides moves, and the ways out of it.</summary>
internal static class LevelTour
{
    public static void Play(Robot robot)
    {
        PageTour.GoHome(robot);
        Start(robot, "btnLevel");
        Tap(robot, "SettingButton", 0.8f);
        Tap(robot, "SettingButton", 0.8f);
        UseTools(robot);
        GameGoalManager.Instance.DebugWin();
        Await<GameWinWindow>(robot);
        Tap(robot, "btnContinue", 3);

        PageTour.GoHome(robot);
        Start(robot, "btnLevel");
        // With one move left and that one taken away, the level is lost without playing it.
        GameUI.Instance.InitMove(1);
        GameStateManager.Instance.DelMove();
        Await<GameFailContinueWindow>(robot);
        while (UIManager.GetUI<GameFailContinueWindow>() is not null) Tap(robot, "btnClose", 1.2f);
        Await<GameFailWindow>(robot);
        Tap(robot, "btnRetry", 1);

        // And out by the back key.
        robot.AwaitBoard();
        robot.Run(1);
        robot.PressKey(Key.Escape);
        robot.Run(1);
        robot.PressKey(Key.Escape);
        robot.Run(1);
    }

    /// <summary>From the home screen, or from a window that has the green button already.</summary>
    private static void Start(Robot robot, string first)
    {
        Tap(robot, first, 0.8f);
        if (robot.Sees("btnPlay")) robot.Tap("btnPlay");
        robot.AwaitBoard();
        robot.Run(1);
    }

    /// <summary>
    /// Three taps leave a tool taken, since the second puts it back; the tap on the piece at 4, 4
    /// then uses it. That place must hold a piece for each tool.
    /// </summary>
    private static void UseTools(Robot robot)
    {
        List<GameBoosterObj> tools = [];
        GameManager.Instance.Object.Scene.Root.CollectInChildren(tools);
        foreach (var tool in tools)
        {
            // Put back, and taken again.
            for (var tap = 0; tap < 3; tap++) Tap(robot, tool.Object, 0.6f);
            Tap(robot, GameManager.Instance.GetItemObj(4, 4)!.Object, 4);
        }
    }

    private static void Await<T>(Robot robot) where T : UIWindowBase
    {
        robot.RunUntil(static () => UIManager.GetUI<T>() is not null, typeof(T).Name, 60);
        robot.Run(2);
    }

    /// <summary>
    /// A missing name throws, which ends the tour there instead of tapping elsewhere.
    /// </summary>
    private static void Tap(Robot robot, string name, float seconds) => Tap(robot, robot.Find(name) ?? throw new InvalidOperationException($"there is no {name}"), seconds);

    private static void Tap(Robot robot, SceneObject thing, float seconds)
    {
        robot.Tap(robot.PlaceOf(thing));
        robot.Run(seconds);
    }
}
