using System.Numerics;

namespace Soak;

/// <summary>The way of a new player, who knows nothing but what the screen shows: follows the hand, plays, and presses the green button.</summary>
internal sealed class Journey : IDisposable
{
    private const string GreenButton = "button-green";

    /// <summary>Looks at the screen, one half a second, in which nothing has come of anything.</summary>
    private const int MostIdle = 60;

    private const int Hour = 3600;

    /// <summary>Of so many steps, one closes the game and starts it again.</summary>
    private const int StepsBetweenStarts = 150;

    /// <summary>Pixels from a piece to the next.</summary>
    private const float Cell = 100;

    private readonly Vector2 middle = new(540, 960);
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("journey");
    private readonly List<string> troubles = [];
    private readonly Random dice;
    private readonly Traveller outside;
    private Robot robot = null!;
    private FingerPlayer player = null!;
    private string lastSight = "";
    private int idle;

    private Journey(int seed)
    {
        dice = new Random(seed);
        outside = new Traveller(seed);
        StartGame();
    }

    /// <summary>Starts the game for the first time, and goes on until a level is won. False when the player got stuck.</summary>
    public static bool Go(int last, int seed)
    {
        using var journey = new Journey(seed);
        return journey.Go(last);
    }

    public void Dispose()
    {
        Statics.Reset();
        folder.Delete(recursive: true);
    }

    private bool Go(int last)
    {
        for (var level = 1; level <= last; level++)
        {
            var losses = LevelStatistics.TotalLevelFail.Value;
            while (Progress.SelectLevel.Value == level && troubles.Count == 0) TakeStep();
            if (troubles.Count > 0) break;
            Console.WriteLine($"level {level,3} won{(LevelStatistics.TotalLevelFail.Value - losses is > 0 and var lost ? $" after {lost} lost" : "")}");
        }
        foreach (var trouble in troubles.Take(3)) Console.WriteLine(trouble);
        return troubles.Count == 0;
    }

    private void StartGame()
    {
        var stage = GameStart.Open(folder.FullName, outside);
        EngineLog.Written += (kind, text, stack) =>
        {
            if (kind >= LogKind.Error) troubles.Add($"{text}\n{stack}".Trim());
        };
        robot = new Robot(stage);
        player = new FingerPlayer(dice, robot);
    }

    private void TakeStep()
    {
        if (dice.Next(StepsBetweenStarts) == 0) StartGame();
        robot.Run(0.5f);
        Watch();
        if (GameEntry.IsLoadingScene) return;
        // In the town it also points into windows.
        if (HomeTutorialManage.Instance is not null && robot.Find("tutorialHandAni") is { } hand) FollowHand(hand.Get<Animator>());
        else if (TopWindow() is { } window) Answer(window);
        // The hand leads to other pages too.
        else if (HomeSceneBottom.Instance is { SelectBtnIndex: not HomeSceneBottom.HomePage }) robot.PressKey(Key.Escape);
        else if (robot.Sees("btnLevel")) robot.Tap("btnLevel");
        else if (ApplicationManager.SceneName != ApplicationManager.GameScene) Press(Scenes.Active!.Root);
        else if (GameTutorialManage.Instance.IsTutorialing) FollowHand(robot.Find("tutorialHandAni")?.Get<Animator>());
        else if (IsPlaying()) player.Move(idle);
    }

    private static UIWindowBase? TopWindow()
    {
        var windows = UIManager.UIStackManager;
        return windows.GetLastUI(UIType.TopBar) ?? windows.GetLastUI(UIType.PopUp) ?? windows.GetLastUI(UIType.Normal);
    }

    private static bool IsPlaying() => GameStateManager.Instance is { GameState: GameState.Playing } && !GameStateManager.Instance.CheckState();

    /// <summary>Does what the hand shows; without one there is something to read.</summary>
    private void FollowHand(Animator? hand)
    {
        var place = hand is null ? middle : robot.PlaceOf(hand.Object);
        var way = hand?.Current switch
        {
            "swipe_left" => -Vector2.UnitX,
            "swipe_right" => Vector2.UnitX,
            "swipe_down" => Vector2.UnitY,
            "default" => -Vector2.UnitY,
            _ => Vector2.Zero
        };
        if (way == Vector2.Zero) robot.Tap(place);
        else robot.Swipe(place, place + way * Cell);
    }

    private void Answer(UIWindowBase window)
    {
        switch (window)
        {
            // Coins are kept for better things.
            case GameFailContinueWindow: robot.Tap("btnClose"); break;
            case LifeLackWindow: ComeBackLater(); break;
            // Nobody reads on for ever.
            case var _ when idle % 8 == 7: robot.PressKey(Key.Escape); break;
            default: Press(window.Object); break;
        }
    }

    private void ComeBackLater()
    {
        Console.WriteLine("          no lives: comes back in an hour");
        outside.StayAway(Hour);
        StartGame();
    }

    /// <summary>The green button, or else anywhere.</summary>
    private void Press(SceneObject root)
    {
        List<ButtonAnimation> buttons = [];
        root.CollectInChildren(buttons);
        if (buttons.FindLast(button => button.BtnState == BtnState.Normal && button.Get<Image>()?.Sprite?.Name == GreenButton && robot.PlaceOf(button.Object).Y < Screen.Size.Y) is { } green) robot.Tap(robot.PlaceOf(green.Object));
        else robot.Tap(middle);
    }

    private void Watch()
    {
        var sight = $"{ApplicationManager.SceneName}, {TopWindow()?.UIName ?? "no window"}, level {Progress.SelectLevel.Value}, {GameUI.Instance?.Move} moves";
        idle = sight == lastSight ? idle + 1 : 0;
        lastSight = sight;
        if (idle < MostIdle) return;
        var picture = Path.Combine(Path.GetTempPath(), $"journey-{outside.Seed}.png");
        robot.SavePicture(picture);
        var board = GameManager.Instance is null ? "" : $"\n{GameStateManager.Instance.GameState}: {BoardCheck.Busy()}\n{BoardCheck.Map()}";
        troubles.Add($"nothing leads on from here: {sight}\nsee {picture}{board}");
    }
}
