using System.Numerics;

namespace Soak;

/// <summary>The way of a new player, who knows nothing but what the screen shows: follows the hand, plays, and presses the green button.</summary>
internal sealed class Journey : IDisposable
{
    private const string GreenButton = "button-green";

    /// <summary>Looks at the screen in which nothing has come of anything, and seconds that they take at least.</summary>
    private const int MostIdle = 60, Patience = 30;

    private const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>Seconds between two mishaps, about: the game is closed and started again, or all that it has saved is lost.</summary>
    private const double BetweenMishaps = 75;

    /// <summary>Pixels from a piece to the next.</summary>
    private const float Cell = 100;

    private readonly Vector2 middle = new(540, 960);
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("journey");
    private readonly Random dice;
    private readonly Habits habits;
    private readonly DistantServer outside;
    private readonly OnceBook book;

    /// <summary>Gets the stage each time the game is started.</summary>
    private readonly Action<Stage>? watch;

    private Robot robot = null!;
    private FingerPlayer player = null!;
    private string lastSight = "";
    private double idleSince;
    private int idle;

    public Journey(int seed, Action<Stage>? watch = null)
    {
        this.watch = watch;
        dice = new Random(seed);
        habits = Habits.Of(seed);
        outside = new DistantServer(folder.FullName, seed);
        book = new OnceBook(Diary);
        outside.Heard += book.Keep;
        StartGame();
    }

    public Diary Diary { get; } = new();

    private string DataFolder => Path.Combine(folder.FullName, "Data");

    /// <summary>Starts the game for the first time, and goes on until a level is won. False when the player got stuck, or missed something.</summary>
    public static bool Go(int last, int seed)
    {
        using var journey = new Journey(seed);
        Console.WriteLine($"somebody who {journey.habits}");
        journey.Go(last);
        if (journey.Diary.Troubles.Count == 0) return true;
        Console.WriteLine(string.Join('\n', ["", .. journey.Diary.Lines.TakeLast(30), "", .. journey.Diary.Troubles.Take(3)]));
        return false;
    }

    /// <summary>Ends early at the first trouble.</summary>
    public void Go(int last)
    {
        for (var level = 1; level <= last; level++)
        {
            var losses = LevelStatistics.TotalLevelFail.Value;
            while (Progress.SelectLevel.Value <= level && Diary.Troubles.Count == 0) TakeStep();
            if (Diary.Troubles.Count > 0) return;
            Console.WriteLine($"level {level,3} won{(LevelStatistics.TotalLevelFail.Value - losses is > 0 and var lost ? $" after {lost} lost" : "")}");
        }
    }

    public void Dispose()
    {
        Statics.Reset();
        outside.Dispose();
        folder.Delete(recursive: true);
    }

    private void StartGame()
    {
        var stage = GameStart.Open(DataFolder, outside, findServer: outside.Find);
        EngineLog.Written += (kind, text, stack) =>
        {
            if (kind >= LogKind.Error) Diary.Troubles.Add($"{text}\n{stack}".Trim());
        };
        watch?.Invoke(stage);
        robot = new Robot(stage);
        player = new FingerPlayer(dice, robot);
        Watcher.Join(robot, Diary.Troubles.Add);
        book.Open();
    }

    private void TakeStep()
    {
        Diary.Tap++;
        var pause = habits.Pace * (0.5 + dice.NextDouble());
        if (dice.NextDouble() < pause / BetweenMishaps) ComeBackLater("closes the game", dice.Next(Minute));
        if (habits.LosesFolder && dice.NextDouble() < pause / BetweenMishaps) ComeBackLater("loses the data folder", dice.Next(Minute), losesFolder: true);
        robot.Run((float)pause);
        Watch();
        if (GameEntry.IsLoadingScene) return;
        // In the town it also points into windows.
        if (habits.SkipsLessons && robot.Sees("btnSkip") && dice.Next(4) == 0) robot.PressKey(Key.Escape);
        else if (HomeTutorialManage.Instance is not null && robot.Find("tutorialHandAni") is { } hand) FollowHand(hand.Get<Animator>());
        else if (Sight.Window is { } window) Answer(window);
        // The hand leads to other pages too.
        else if (HomeSceneBottom.Instance is { SelectBtnIndex: not HomeSceneBottom.HomePage }) robot.PressKey(Key.Escape);
        else if (robot.Find("btnLevel") is { } play && IsOnScreen(play)) robot.Tap(robot.PlaceOf(play));
        else if (ApplicationManager.SceneName != ApplicationManager.GameScene) Press(Scenes.Active!.Root);
        else if (GameTutorialManage.Instance is { IsTutorialing: true }) FollowHand(robot.Find("tutorialHandAni")?.Get<Animator>());
        else if (IsPlaying()) player.Move(idle);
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
            case LifeLackWindow: ComeBackLater("has no lives", Hour); break;
            case var _ when habits.LeavesWindows && dice.Next(20) == 0: ComeBackLater($"leaves {window.UIName} open", dice.Next(Day)); break;
            // Nobody reads on for ever.
            case var _ when idle % 8 == 7 && window.IsCanCloseByBackKey(): robot.PressKey(Key.Escape); break;
            case var _ when idle % 8 == 7 && window.Object.FindDeep("btnClose") is { IsActive: true } close: robot.Tap(robot.PlaceOf(close)); break;
            default: Press(window.Object); break;
        }
    }

    private void ComeBackLater(string why, int seconds, bool losesFolder = false)
    {
        Diary.Write(why);
        outside.StayAway(seconds);
        if (losesFolder)
        {
            var level = Progress.SelectLevel.Value;
            Statics.Reset();
            Directory.Delete(DataFolder, recursive: true);
            book.Lose(level);
        }
        StartGame();
    }

    /// <summary>The green button, or else anywhere.</summary>
    private void Press(SceneObject root)
    {
        List<ButtonAnimation> buttons = [];
        root.CollectInChildren(buttons);
        if (buttons.FindLast(button => button.BtnState == BtnState.Normal && button.Get<Image>()?.Sprite?.Name == GreenButton && IsOnScreen(button.Object)) is { } green) robot.Tap(robot.PlaceOf(green.Object));
        else robot.Tap(middle);
    }

    private bool IsOnScreen(SceneObject thing) => robot.PlaceOf(thing) is var place && place == Vector2.Clamp(place, Vector2.Zero, Screen.Size);

    private void Watch()
    {
        var sight = $"{ApplicationManager.SceneName}, {Sight.Window?.UIName ?? "no window"}, level {Progress.SelectLevel.Value}, {GameUI.Instance?.Move} moves";
        idle = sight == lastSight ? idle + 1 : 0;
        if (idle == 0) idleSince = Clock.Now;
        lastSight = sight;
        if (idle < MostIdle || Clock.Now < idleSince + Patience) return;
        var picture = Path.Combine(Path.GetTempPath(), $"journey-{outside.Seed}.png");
        robot.SavePicture(picture);
        var board = GameManager.Instance is null ? "" : $"\n{GameStateManager.Instance.GameState}: {BoardCheck.Busy()}\n{BoardCheck.Map()}";
        Diary.Troubles.Add($"nothing leads on from here: {sight}\nsee {picture}{board}");
    }
}
