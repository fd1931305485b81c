/*
 * Shows a streak of wins on a level, on the home screen and in the windows that end a level. Level
 * and Home set the number of wins after emptying the saved data and before opening the stage, and
 * that order has to stay. On a level, Arrive waits for the cart, so that a film begins with the
 * cart on its way and not after a fixed time.
 */
namespace Gallery;

/// <summary>Wins in a row: the carts that they bring, and where windows tell of them.</summary>
internal static class StreakFilms
{
    public static IEnumerable<Picture> All() =>
    [
        .. Enumerable.Range(1, 5).Select(static wins => new Picture($"streak/cart-{wins}", data => Level(data, 32, wins), [new("-00", Arrive), .. Series(24)])),
        new("streak/cart-super", static data =>
            {
                GameStart.OpenEmpty(data);
                ActivitiesSuperLB.TotalWinCount.Value = ActivitiesSuperLB.SuperLightballWinCount;
                return Level(data, 32, 5);
            }, new Moment("", Arrive), Moment.After(1.05f, "-flying")),
        new("streak/cart-fight", static data => Level(data, 37, 5), [new("-00", Arrive), .. Series(12)]),
        new("streak/start", static data => Home(data, 3), new Moment("-first", static robot =>
            {
                robot.Run(1.5f);
                UIManager.OpenUIWindow<GameStartWindow>();
                robot.Run(1.3f);
            }), Moment.Tap("rewardInfo", 0.5f, "")),
        new("streak/won", static data => Level(data, 32, 3), [new Moment("-00", static robot =>
            {
                Arrive(robot);
                robot.Run(3);
                UIManager.OpenUIWindow<GameWinWindow>();
                robot.Run(0.8f);
            }), .. Series(12)]),
        new("streak/lost", static data => Level(data, 32, 4), new Moment("-0", static robot =>
            {
                // The first btnClose is tapped before picture -0 is taken, the second one leads to
                // -1.
                Arrive(robot);
                robot.Run(3);
                UIManager.OpenUIWindow<GameFailContinueWindow>();
                robot.Run(1);
                robot.Tap("btnClose");
                robot.Run(0.5f);
            }), Moment.Tap("btnClose", 0.8f, "-1"), Moment.After(0.8f, "-2"), Moment.After(2, "-3")),
    ];

    /// <summary>
    /// The pattern also fails while Cart is null, so the wait ends only once there is a cart whose
    /// X is greater than -1.
    /// </summary>
    private static void Arrive(Robot robot) =>
        robot.RunUntil(static () => GameManager.Instance.FXParent.Children.Any(static child => child.Get<WinningStreakAnim>() is { Cart.Position.X: > -1 }), "the cart");

    /// <summary>
    /// Series(12) gives -01 to -12, a tenth of a second apart, to follow a -00.
    /// </summary>
    private static IEnumerable<Moment> Series(int count) => Enumerable.Range(1, count).Select(static index => Moment.After(0.1f, $"-{index:D2}"));

    private static Stage Level(string data, int level, int wins)
    {
        GameStart.OpenEmpty(data);
        Streaks.ComboWin.Value = wins;
        return Pictures.Level(data, level);
    }

    private static Stage Home(string data, int wins)
    {
        GameStart.OpenEmpty(data);
        Shortcut.ToLevel(32);
        Streaks.ComboWin.Value = wins;
        return GameStart.Open(data, scene: ApplicationManager.HomeScene);
    }
}
