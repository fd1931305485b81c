/*
 * Builds three pictures, start, lost and won, for each pair of a kind of level and a screen, which
 * makes 7 × 3 × 3 = 63. Open prepares the level, the streak and the scene, and the moments open
 * the windows directly instead of playing up to them. The moments of "lost" go on in one game:
 * quitting, then the offer, then one refusal after another.
 */
namespace Gallery;

/// <summary>The windows around a level, for each kind of level and in each shape of the screen.</summary>
internal static class LevelWindowPictures
{
    /// <summary>
    /// Wins is the streak that is stored before the game opens; kinds that leave it out start with
    /// none.
    /// </summary>
    private sealed record Kind(string Name, int Level, int Wins = 0);

    private sealed record Screen(string Name, int Width, int Height, Language Language = Language.English);

    private static readonly Kind[] Kinds =
        [new("usual", 12), new("hard", 15), new("very-hard", 20), new("fight", 22), new("streak", 32, 4), new("fight-streak", 37, 5), new("stage", 851, 5)];

    private static readonly Screen[] Screens = [new("", 1080, 1920), new("-slim", 1080, 2400, Language.Chinese), new("-wide", 1440, 1920)];

    /// <summary>
    /// The short names and the size are replaced at the end: "lost" for the kind "hard" on "-slim"
    /// becomes windows/hard-slim-lost.
    /// </summary>
    public static IEnumerable<Picture> All() =>
        from kind in Kinds
        from screen in Screens
        from picture in new Picture[]
        {
            new("start", data => Open(data, kind, screen, ApplicationManager.HomeScene), new Moment("", static robot =>
            {
                robot.Run(1.5f);
                UIManager.OpenUIWindow<GameStartWindow>();
                robot.Run(2);
            })),
            new("lost", data => Open(data, kind, screen, ApplicationManager.GameScene),
                new Moment("-0-quit", static robot =>
                {
                    WaitForBoard(robot);
                    // Levels without a collecting task are left as they are.
                    if (TasksManager.CollectType != CollectType.None) GameTaskManager.Instance.AddTaskBookByVec(default, 70);
                    UIManager.OpenUIWindow<GameQuitWindow>();
                    robot.Run(1);
                }),
                new Moment("-1-offer", static robot =>
                {
                    // Takes the quit window away at once, so that it does not stand under the
                    // offer.
                    UIManager.CloseAllUI(isPlayAnim: false);
                    UIManager.OpenUIWindow<GameFailContinueWindow>();
                    robot.Run(1);
                }),
                Decline("-2"), Decline("-3"), Decline("-4")),
            new("won", data => Open(data, kind, screen, ApplicationManager.GameScene), new Moment("", static robot =>
            {
                WaitForBoard(robot);
                UIManager.OpenUIWindow<GameWinWindow>();
                robot.Run(2.6f);
            })),
        }
        select picture with { Name = $"windows/{kind.Name}{screen.Name}-{picture.Name}", Size = (screen.Width, screen.Height) };

    private static Stage Open(string data, Kind kind, Screen screen, string scene)
    {
        GameStart.OpenEmpty(data);
        Shortcut.ToLevel(kind.Level);
        Streaks.ComboWin.Value = kind.Wins;
        Wallet.AddCoin(4200, notify: false);
        // The board opens here without the way through the start window, so one life is taken by
        // hand. On the home page the lives stay as they are.
        if (scene == ApplicationManager.GameScene) Lives.ReduceLife(notify: false);
        var stage = GameStart.Open(data, scene: scene);
        // Set when the game is already open; the windows come later still, in the moments, and so
        // after the change.
        Texts.Language = screen.Language;
        return stage;
    }

    private static void WaitForBoard(Robot robot)
    {
        robot.AwaitBoard();
        robot.Run(4);
    }

    /// <summary>
    /// How many windows must be closed differs from kind to kind. Once GameFailWindow is up nothing
    /// is tapped any more, so if it shows at -2, then -3 and -4 show it again a second later each.
    /// </summary>
    private static Moment Decline(string suffix) => new(suffix, static robot =>
    {
        if (UIManager.GetUI<GameFailWindow>() is null) robot.Tap("btnClose");
        robot.Run(1);
    });
}
