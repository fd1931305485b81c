/*
 * Builds the scripts of pictures that follow a player through a level. A picture pairs a function
 * that opens a stage on a data folder with moments that steer a robot, and the moments of one
 * picture share one running game, so each goes on from where the last one stopped. Home opens the
 * stage on the home page, while Rich and Pictures.Level open it on a board. Win and Fail bring the
 * board to its end, and Series then follows the animation in even steps. The managers are reached
 * inside the moments, when the stage is already open.
 */
namespace Gallery;

/// <summary>The road of a level as a player walks it: before it, won, lost, and without lives.</summary>
internal static class FlowPictures
{
    public static IEnumerable<Picture> All() =>
    [
        new("flow/start", data => Home(data, 12), Moment.After(1.5f, "-home"), Moment.Tap("btnLevel", 0.2f, "-coming"), Moment.After(1), Moment.Tap("TntBooster", 0.5f, "-picked"), Moment.Tap("btnPlay", 0.1f, "-leaving")),
        new("flow/start-lesson", data => Home(data, 7), Moment.After(1.5f, "-home"), Moment.Tap("btnLevel", 1.3f, "")),
        new("flow/start-locked", data => Home(data, 3), Moment.After(1.5f, "-home"), Moment.Tap("btnLevel", 1.3f, "")),
        new("flow/start-fight", data => Home(data, 22), Moment.After(1.5f, "-home"), Moment.Tap("btnLevel", 1.3f, "")),
        .. new[] { 15, 20 }.Select(level => new Picture($"flow/start-hard-{level}", data => Home(data, level), Moment.After(1.5f, "-home"), Moment.Tap("btnLevel", 1.3f, ""))),
        new("flow/buy", data => Home(data, 12, static () => Stock.ChangeSpecialItemByType(ItemType.Tnt, -3)), Moment.After(1.5f, "-home"), Moment.Tap("btnLevel", 1.3f, "-none"), Moment.Tap("TntBooster", 1, "")),
        new("flow/tool", data => Home(data, 14), Moment.After(1.6f, ""), Moment.Tap("btnClaim", 1, "-flight")),
        new("flow/no-life", data => Home(data, 12, static () => { for (var life = 0; life < 5; life++) Lives.ReduceLife(notify: false); }), Moment.After(1.5f, "-home"), Moment.Tap("btnLevel", 1, "-start"), Moment.Tap("btnPlay", 1, "")),
        new("flow/won", data => Pictures.Level(data, 12), [new("-00", static robot =>
            {
                robot.AwaitBoard();
                GameGoalManager.Instance.DebugWin();
                // The celebration counts as begun when the tip's parent has its first child. The
                // series starts from there, so its last picture lies 15 × 0.15 = 2.25 s later.
                robot.RunUntil(static () => GameUIWin.Instance.GameWinTipParent.Children.Count > 0, "the celebration");
            }), .. Series(0.15f, 15)]),
        new("flow/won-early", data => Pictures.Level(data, 8), new Moment("", static robot =>
            {
                robot.AwaitBoard();
                GameGoalManager.Instance.DebugWin();
                // This waits for the state and not for the celebration, so it stops at another
                // point than flow/won although both win in the same way.
                robot.RunUntil(static () => GameStateManager.Instance.GameState == GameState.Win, "the payment");
                robot.Run(1.5f);
            })),
        new("flow/win", data => Pictures.Level(data, 12), [new("-0", Win), .. Series(0.15f, 14), Moment.Tap("btnContinue", 0.1f, "-leaving"), Moment.After(3, "-home")]),
        new("flow/helped", data => Pictures.Level(data, 12), new Moment("", static robot =>
            {
                robot.AwaitBoard();
                // The map event has to run before the window is opened. No goal is reached here:
                // the window is opened directly over the board.
                Progress.BeginMapEvent(3, level: 0);
                UIManager.OpenUIWindow<GameWinWindow>();
                robot.Run(2.6f);
            })),
        new("flow/fail", data => Pictures.Level(data, 12), [new("-0", Fail), .. Series(0.2f, 10), new("-continue", static robot =>
            {
                // Fail returned at the banner and the series let 10 × 0.2 = 2 s go by. The wait
                // makes sure that the offer is there before the next moment taps its btnClose.
                robot.RunUntil(static () => UIManager.GetUI<GameFailContinueWindow>() is not null, "the offer");
                robot.Run(0.8f);
            }),
            Moment.Tap("btnClose", 0.1f, "-lost-0"), Moment.After(0.2f, "-lost-1"), Moment.After(0.2f, "-lost-2"), Moment.After(0.6f, "-lost-3"), Moment.Tap("btnRetry", 0.2f, "-leaving")]),
        new("flow/continue", data => Rich(data, 12), [new("-offer", Fail), Moment.After(3.5f, "-offer"), Moment.Tap("btnContinue", 0.05f, "-00"), .. Series(0.15f, 11), new("-again", Fail), Moment.After(3.5f, "-again")]),
        new("flow/continue-pass", data => Rich(data, 40), [new("-0", Fail), Moment.After(3.5f, "-0"), Moment.Tap("btnPass", 0.5f, "-1"), Moment.After(2, "-2"), Moment.Tap("btnOk", 0.1f, "-3"), .. Series(0.2f, 6)]),
        new("flow/continue-fight", data => Rich(data, 22), new Moment("", Fail), Moment.After(3.5f, "")),
        new("flow/fail-collected", data => Pictures.Level(data, 24), new Moment("-0", static robot =>
            {
                robot.Run(2);
                // The result is dropped, so the call is made for what it does before something is
                // added to the task. The 70 go in before Fail, so that the level is lost with
                // something already collected.
                TasksManager.GetCurrentTaskData();
                GameTaskManager.Instance.AddTaskBookByVec(default, 70);
                Fail(robot);
                robot.RunUntil(static () => UIManager.GetUI<GameFailContinueWindow>() is not null, "the offer");
                robot.Run(0.8f);
            }), Moment.Tap("btnClose", 0.3f, "-1"), Moment.Tap("btnClose", 0.6f, "-2"), Moment.Tap("btnClose", 1, "-3")),
        new("flow/fight-lost", data => Pictures.Level(data, 22), new Moment("-offer", static robot =>
            {
                Fail(robot);
                // The offer comes after the banner at which Fail stops, so it needs a wait of its
                // own, and then 0.8 s to settle.
                robot.RunUntil(static () => UIManager.GetUI<GameFailContinueWindow>() is not null, "the offer");
                robot.Run(0.8f);
            }), Moment.Tap("btnClose", 1.2f, "")),
        Quit("", 15), Quit("-very-hard", 20), Quit("-fight", 22),
    ];

    /// <summary>True for the windows that tell of a level in play: alone they have nothing to say.</summary>
    public static bool NeedsLevel(string path) => path.Split('/')[^1] is "GameWinWindow" or "GameFailWindow" or "GameFailContinueWindow" or "GameFailAddMoveByADWindow";

    /// <summary>
    /// The suffix goes into the name of the picture and not of its moment: level 20 with
    /// "-very-hard" gives flow/quit-very-hard.
    /// </summary>
    private static Picture Quit(string suffix, int level) => new("flow/quit" + suffix, data => Pictures.Level(data, level), new Moment("", static robot =>
    {
        robot.Run(2);
        robot.PressKey(Key.Escape);
        robot.Run(0.8f);
    }));

    /// <summary>
    /// Wins the level and leaves the game 0.1 s after the bonus was told to continue, so that the
    /// series in flow/win catches what follows from its beginning.
    /// </summary>
    private static void Win(Robot robot)
    {
        robot.AwaitBoard();
        GameGoalManager.Instance.DebugWin();
        robot.RunUntil(static () => GameStateManager.Instance.GameState == GameState.Win, "the win");
        robot.Run(1);
        // Called directly, without a tap, and not before the state is Win and one more second has
        // passed.
        GameWinBonus.Instance.ClickContinueBtn();
        robot.Run(0.1f);
    }

    /// <summary>
    /// Uses up the moves and returns as soon as the banner is up. Who wants the offer behind it
    /// must wait longer, by time or with RunUntil. It counts from the moves that are left at the
    /// call, so flow/continue can use it a second time in the same game.
    /// </summary>
    private static void Fail(Robot robot)
    {
        robot.AwaitBoard();
        while (GameUI.Instance.Move > 1) GameUI.Instance.DelMove();
        // The loop stops at 1 and not at 0, because the last move is left to GameStateManager; the
        // banner is awaited after this call, not after those to GameUI.
        GameStateManager.Instance.DelMove();
        robot.RunUntil(static () => UIManager.GetUI<GameOutOfMovesWindow>() is not null, "the banner");
    }

    /// <summary>
    /// Numbers start at 1, as the moment before the series is the zero. Two digits keep the
    /// pictures in order by name: -02 comes before -10.
    /// </summary>
    private static IEnumerable<Moment> Series(float step, int count) => Enumerable.Range(1, count).Select(index => Moment.After(step, $"-{index:D2}"));

    /// <summary>
    /// For the paths around the offer to go on, where flow/continue and flow/continue-pass take it
    /// up. The coins are in the wallet before the level opens.
    /// </summary>
    private static Stage Rich(string data, int level)
    {
        GameStart.OpenEmpty(data);
        Wallet.AddCoin(4200, notify: false);
        return Pictures.Level(data, level);
    }

    private static Stage Home(string data, int level, Action? prepare = null)
    {
        GameStart.OpenEmpty(data);
        Shortcut.ToLevel(level);
        Wallet.AddCoin(4200, notify: false);
        // It would open by itself.
        FarmVipBuyWindow.AutoShowFarmVIP.Value = true;
        // Runs after the usual values are set and before the game opens, so the scene starts with
        // what it changed, such as five lives fewer in flow/no-life.
        prepare?.Invoke();
        return GameStart.Open(data, scene: "Home");
    }
}
