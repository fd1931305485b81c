/*
 * Plays the whole game at random from a seed until a given number of steps is done or the first
 * trouble turns up. Go builds the player's state and repeats TakeStep, which makes a move in a
 * level or stumbles about, lets game time pass, restarts a game that has ended and then checks the
 * outcome. Logged errors, exceptions and failed checks all land in one list of troubles, which
 * ends the loop and decides the result. The game itself lives in statics, so each start replaces
 * the stage, the robot and the player together.
 */
using System.Numerics;

namespace Soak;

/// <summary>A finger that strays over the home screen, the levels and all their windows. The clock goes wrong at times, and the game is closed without notice.</summary>
internal sealed class Stray : IDisposable
{
    private const int Day = 24 * 3600;

    /// <summary>Tries in a row that neither open nor close a window. By chance so many never come together.</summary>
    private const int MostIdle = 150;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("stray");
    private readonly List<string> troubles = [];
    /// <summary>
    /// The last twelve actions, printed with a trouble to show what led to it.
    /// </summary>
    private readonly Queue<string> lately = [];
    private readonly SortedSet<string> seen = [];
    /// <summary>
    /// The player draws from these dice too, so one draw more or less anywhere changes all that
    /// follows for the same seed.
    /// </summary>
    private readonly Random dice;
    private readonly Traveller outside;
    private Stage stage = null!;
    private Robot robot = null!;
    private FingerPlayer player = null!;
    private string lastSight = "";
    /// <summary>
    /// Steps in a row after which the sight was the same as before.
    /// </summary>
    private int idle;

    /// <summary>
    /// The game is started twice: once so that its progress, wallet and stores can be filled, and
    /// again on the same folder to begin with them in place. The upper bounds of the dice are
    /// exclusive, so half of the seeds pick a level from 1 to 119.
    /// </summary>
    private Stray(int seed)
    {
        dice = new Random(seed);
        outside = new Traveller(seed);
        StartGame();
        // Most of what opens with a level does so early.
        Progress.SelectLevel.Value = dice.Next(1, dice.Next(2) == 0 ? 120 : Progress.MaxLevel + 2);
        StartScene.EnterGame.Value = true;
        (Wallet.Star.Value, Wallet.Coin.Value) = (3000, 50000);
        foreach (var building in BuildingListsRow.Rows.Where(_ => dice.Next(2) == 0)) FarmBuildings.Buy(building);
        foreach (var good in GoodListsRow.Rows.Where(static good => good.Type is not GoodType.Animal)) StoreManager.Instance.AddGood(good.ID, dice.Next(12));
        StoreManager.FarmStoreLevel.Value = dice.Next(StoreManager.Instance.GetStoreLevelMax()) + 1;
        StartGame();
    }

    public static bool Go(int taps, int seed)
    {
        using var stray = new Stray(seed);
        for (var tap = 1; tap <= taps && stray.troubles.Count == 0; tap++) stray.TakeStep();
        Console.WriteLine($"saw {string.Join(' ', stray.seen)}");
        if (stray.troubles.Count == 0) return true;
        foreach (var trouble in stray.troubles.Take(3)) Console.WriteLine(trouble);
        Console.WriteLine($"seed {seed}, after {string.Join(", ", stray.lately)}");
        // The picture goes beside the run's own folder, not into it, because Dispose deletes that
        // one.
        stray.robot.SavePicture(Path.Combine(Path.GetTempPath(), $"stray-{seed}.png"));
        return false;
    }

    public void Dispose()
    {
        Statics.Reset();
        folder.Delete(recursive: true);
    }

    /// <summary>
    /// The folder and the traveller stay the same from start to start, so the player comes back to
    /// the same game. The robot and the player hold on to a stage and must be made anew with it.
    /// </summary>
    private void StartGame()
    {
        stage = GameStart.Open(folder.FullName, outside, ApplicationManager.HomeScene);
        EngineLog.Written += (kind, text, stack) =>
        {
            // An error that the game only logs counts as much as one it throws.
            if (kind >= LogKind.Error) troubles.Add($"{text}\n{stack}".Trim());
        };
        robot = new Robot(stage);
        player = new FingerPlayer(dice, robot);
        robot.Run(2);
    }

    private void TakeStep()
    {
        // While a level is being played, two steps in three are proper moves, so that levels get
        // somewhere, and the third goes astray.
        if (GameManager.Instance.Exists() && GameStateManager.Instance is { GameState: GameState.Playing } state && !state.CheckState() && dice.Next(3) > 0) Do("a move", () => player.Move(0));
        else Stumble();
        // Mostly a short wait, so that the next touch often comes while things are still moving.
        robot.Run(dice.Next(3) == 0 ? 1.5f : 0.1f);
        if (stage.HasEnded) Do("back home", Restart);
        Check();
    }

    private void Stumble()
    {
        // One throw from 0 to 99 picks the action, and each bound less the one before is its share
        // in percent: buttons get 40, the town 70 - 45 = 25, the clock back 97 - 96 = 1. The cases
        // must stay in rising order.
        switch (dice.Next(100))
        {
            case < 40: TapButton(); break;
            case < 45: TapWithTwoFingers(); break;
            case < 70: TapTown(); break;
            case < 80: Do("a tap", () => robot.Tap(AnyPlace())); break;
            case < 90: Do("a swipe", () => robot.Swipe(AnyPlace(), AnyPlace())); break;
            case < 94: Do("Escape", () => robot.PressKey(Key.Escape)); break;
            case < 96: Do("the clock forth", () => outside.SetClock(dice.Next(Day))); break;
            case < 97: Do("the clock back", () => outside.SetClock(-dice.Next(Day))); break;
            case < 98: Do("a new start", Restart); break;
            case < 99: Do("another player's record", TakeOver); break;
            default: Do("a rest", Rest); break;
        }
    }

    /// <summary>Whoever waits, and closes what opens, has the whole home screen before long.</summary>
    private void Rest()
    {
        for (var tries = 0; tries < 60; tries++)
        {
            robot.Run(2);
            // Here there is no home screen to wait for: TakeStep restarts an ended game, and a
            // level may have been opened by one of the taps.
            if (stage.HasEnded || GameEntry.IsLoadingScene || ApplicationManager.SceneName != ApplicationManager.HomeScene) return;
            if (HomeScene.CheckIsCanShowWindow() && !HomeScene.Instance!.HomeMask.Object.IsActive) return;
            if (tries % 3 == 0) robot.PressKey(Key.Escape);
            else if (tries % 3 == 1) robot.Tap(AnyPlace());
            // Some windows only close by their own button, one of many.
            else if ((robot.Find("btnClose") ?? AnyButton()) is { } button) robot.Tap(robot.PlaceOf(button));
        }
        // Reached only after all 60 tries, which is two minutes of game time at 2 seconds each.
        troubles.Add("the home screen stays out of reach");
    }

    /// <summary>As when the server's record comes late and is ahead of this one.</summary>
    private void TakeOver()
    {
        // Unlike Restart, this keeps the stage, the robot and the player, and no time away goes
        // by.
        GameEntry.Restart();
        robot.Run(6);
    }

    private void TapButton()
    {
        if (AnyButton() is { } chosen) Do($"{chosen.Name} of {chosen.Parent?.Name}", () => robot.Tap(robot.PlaceOf(chosen)));
    }

    private void TapWithTwoFingers()
    {
        if (AnyButton() is not { } chosen) return;
        // The place is kept because the tap in between may move or remove the button, and the
        // second finger has to be lifted all the same.
        var place = robot.PlaceOf(chosen);
        Do($"{chosen.Name} with another finger", () => stage.Handle(new InputEvent(InputKind.PointerDown) { Pointer = 1, Position = place }));
        TapButton();
        stage.Handle(new InputEvent(InputKind.PointerUp) { Pointer = 1, Position = place });
    }

    private SceneObject? AnyButton()
    {
        // Half of the time only the topmost normal window is searched, if there is one. Otherwise
        // the buttons of all scenes are candidates, covered ones too.
        List<Button> buttons = [];
        // Much is covered by the window on top.
        if (dice.Next(2) == 0 && UIManager.UIStackManager.GetLastUI(UIType.Normal) is { } window) window.Object.CollectInChildren(buttons);
        else foreach (var scene in Scenes.All) scene.Root.CollectInChildren(buttons);
        buttons.RemoveAll(button => !IsOnScreen(robot.PlaceOf(button.Object)));
        return buttons.Count == 0 ? null : buttons[dice.Next(buttons.Count)].Object;
    }

    /// <summary>The map is too large to meet much on it by chance.</summary>
    private void TapTown()
    {
        // The pattern asks for at least one good, as there would be nothing to pick from an empty
        // list. With a window open the map is left alone and a button is tapped instead.
        if (GameMapManager.Instance is not { Goods: [_, ..] goods } map || UIManager.GetNormalUICount() > 0)
        {
            TapButton();
            return;
        }
        var good = goods[dice.Next(goods.Count)];
        Do($"{good.Object.Name} on the map", () =>
        {
            HomeSceneBottom.GoToTown();
            map.SetMapMoveTo(good.Object);
            robot.Run(1);
            // An earlier tap may lead to a level just now.
            if (good.Exists() && !GameEntry.IsLoadingScene) robot.Tap(robot.PlaceOf(good.Object));
        });
    }

    /// <summary>
    /// The name is noted before the action runs, so after an exception the last one in the list is
    /// the culprit. The exception becomes a trouble, and Go can still print its report.
    /// </summary>
    private void Do(string what, Action action)
    {
        lately.Enqueue(what);
        if (lately.Count > 12) lately.Dequeue();
        try
        {
            action();
        }
        catch (Exception error)
        {
            troubles.Add(error.ToString());
        }
    }

    private void Restart()
    {
        // The absence, anything from no time to a second short of a day, must pass before the game
        // opens, so that the new start finds it.
        outside.StayAway(dice.Next(Day));
        StartGame();
    }

    private Vector2 AnyPlace() => new(dice.Next(1080), dice.Next(1920));

    private static bool IsOnScreen(Vector2 place) => place is { X: > 0 and < 1080, Y: > 0 and < 1920 };

    private void Check()
    {
        var sight = string.Join(' ', Enum.GetValues<UIType>().Select(UIManager.UIStackManager.GetLastUI).OfType<UIWindowBase>().Select(static window => window.UIName));
        // The names are gathered before the count of moves is added, or that would be listed among
        // the windows seen.
        seen.UnionWith(sight.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        // A move spent in a level changes the sight and so sets idle back to 0, even when no
        // window opens or closes.
        if (GameUI.Instance.Exists()) sight += $" {GameUI.Instance.Move} moves";
        idle = sight == lastSight ? idle + 1 : 0;
        lastSight = sight;
        // Equality rather than "at least" reports a standstill once and not again at each further
        // step.
        if (idle == MostIdle) troubles.Add($"nothing leads on from {(sight == "" ? "the home screen" : sight)}");
        if (Wallet.Star.Value < 0 || Wallet.Coin.Value < 0) troubles.Add($"there are {Wallet.Star.Value} stars and {Wallet.Coin.Value} coins");
        foreach (var good in StoreManager.Instance.GetAllGoods())
            if (good.Count < 0) troubles.Add($"there are {good.Count} of {good.GoodId}");
    }
}
