/*
 * Gathers the pictures of the gallery into lists and holds the helpers that open a stage for them.
 * A picture only carries a function that opens its stage; Picture.Draw calls it later and plays
 * the moments in order on one robot. Level opens a playable board, Town and Alone put a template
 * before a camera of their own, and OverALevel opens a window above a running level. They write to
 * static state of the game, so the order is the same throughout: open the content, set the state,
 * then open the scene or create the template.
 */
using SkiaSharp;

namespace Gallery;

/// <summary>Everything the gallery shows: the main screens in their states, then each template by itself.</summary>
internal static class Pictures
{
    /// <summary>A screen with more is a film.</summary>
    private const int MostMoments = 8;

    /// <summary>What works only among others, or once it knows what to show. Other pictures have it.</summary>
    private static readonly string[] NeverAlone = ["UI/Tab", "UI/ScrollBar", "UI/TeamInfoWindow/MemberRow", "UI/BuildingProduceWindow/BuildingProduceWindow", "Map/Lands/Land"];

    /// <summary>
    /// The list is filled at once, so this call already opens the content in SingleTemplates and
    /// asks for all levels in Series. The stages themselves wait until a picture is drawn.
    /// </summary>
    public static IEnumerable<Picture> All() => [.. StatePictures.All(), .. Screens(), .. SingleTemplates(), .. Series()];

    /// <summary>Those that are drawn when nothing is named.</summary>
    public static IEnumerable<Picture> Usual() => [.. StatePictures.All(), .. Screens().Where(static picture => picture.Moments.Length <= MostMoments), .. SingleTemplates()];

    /// <summary>Thousands of pictures, each much like the one before.</summary>
    private static IEnumerable<Picture> Series() =>
    [
        .. Soak.Program.AllLevels().Select(static level => new Picture($"levels/{level}", data => Level(data, level), Moment.After(2))),
        .. ChapterPictures.All(),
        .. LessonPictures.All(),
        .. TutorialPictures.All(),
        .. SpecialFilms.All(),
        .. PieceFilms.All(),
        .. CoverFilms.All(),
        .. SpawnerFilms.All(),
        .. StreakFilms.All(),
        .. PoppyFilms.All(),
    ];

    /// <summary>
    /// Times of moments add up, since the game runs on between them: "start" is drawn at 0.5 and at
    /// 0.5 + 0.6 = 1.1 seconds, the latter at the same age as "start-slim". The suffix of a moment
    /// is put after the name of the picture, so two moments of one picture need different suffixes,
    /// or the second file takes the path of the first.
    /// </summary>
    private static IEnumerable<Picture> Screens() =>
    [
        .. RewardPictures.All(),
        .. PeoplePictures.All(),
        .. AreaPictures.All(),
        .. SampleTownPictures.All(),
        .. FieldPictures.All(),
        .. FarmPictures.All(),
        .. PenPictures.All(),
        .. PetPictures.All(),
        .. RaidPictures.All(),
        new("start", data => GameStart.Open(data), Moment.After(0.5f, "-arriving"), Moment.After(0.6f)),
        new("start-slim", data => GameStart.Open(data), Moment.After(1.1f)) { Size = (1080, 2400) },
        .. Enumerable.Range(1, 6).Select(tip => new Picture($"loading-{tip}", data => GameStart.Open(data, scene: "Home"), Loading(tip))),
        new("loading-chinese", data => InChinese(GameStart.Open(data, scene: "Home")), Loading(3)) { Size = (1080, 2400) },
        new("home", data => GameStart.Open(data, scene: "Home"), Moment.After(0.5f, "-coming"), Moment.After(2), Moment.Tap("btnPets", 0.12f, "-tab"), Moment.After(1, "-pets")),
        new("home-slim", data => GameStart.Open(data, scene: "Home"), Moment.After(3)) { Size = (1080, 2400) },
        new("home-chinese", data => InChinese(GameStart.Open(data, scene: "Home")), Moment.After(3), Moment.Tap("btnLevel", 1.2f, "-window")),
        new("start-window", data => GameStart.Open(data, scene: "Home"), Moment.After(1.5f, ""), Moment.Tap("btnLevel", 0.14f, "-coming"), Moment.After(1, "-open"), Moment.Tap("TntBooster", 0.6f, "-picked"), Moment.Tap("btnPlay", 0.05f, "-leaving")),
        new("windows-settings", data => GameStart.Open(data, scene: "Home"), Moment.After(1.5f, "-before"), Moment.Tap("btnSettings", 0.12f, "-coming"), Moment.After(1), Moment.Tap("track", 0.02f, "-switching"), Moment.Tap("btnLanguage", 0.5f, "-chinese"), Moment.Tap("btnClose", 0.08f, "-leaving")),
        new("windows-tip", data => GameStart.Open(data, scene: "Home"), new Moment("", robot =>
        {
            robot.Run(1.5f);
            UIManager.ShowTipsFloat("txt_exit_hint", 1);
            robot.Run(0.8f);
        }), new Moment("-long", robot =>
        {
            // The same home screen goes on, so the second tip is asked for 0.8 + 1.5 = 2.3 seconds
            // after the first.
            robot.Run(1.5f);
            UIManager.ShowTipsFloat("txt_damaged", 1);
            robot.Run(0.8f);
        })),
        .. new[] { 0, 1, 5, 12 }.SelectMany(static count => new[] { ("", 1080, 1920), ("-slim", 1080, 2400), ("-wide", 1440, 1920) }.Select(look =>
            new Picture($"events-{count}{look.Item1}", data => SampleEvent.Open(data, count), count > 8 ? [Moment.After(3), Moment.Tap("btnMore", 0.6f, "-more")] : [Moment.After(3)]) { Size = (look.Item2, look.Item3) })),
        new("town", data => Town(data, 1), Moment.After(3), Moment.After(9, "-later")),
        new("town-whole", data => Town(data, 0.5f), Moment.After(3)) { Size = (2160, 3840) },
        new("town-restored", data => Town(data, 1, isRestored: true), Moment.After(3)),
        new("town-restored-home", static data => RestoredTown.Open(data, static () =>
        {
            // RestoredTown.Open calls this after it has restored the town and before it opens the
            // home scene, so the scene starts with this level and these amounts.
            Shortcut.ToLevel(141);
            FarmLands.Instance.SetAllSeen();
            (Wallet.Coin.Value, Wallet.Star.Value) = (4200, 160);
        }), new Moment("", static robot =>
        {
            // Pop-ups that open by themselves need time to come; closed any sooner, they could
            // still appear in the picture.
            robot.Run(3);
            robot.ClosePopUps();
        })) { Size = (1080, 2400) },
        new("town-restored-whole", data => Town(data, 0.5f, isRestored: true), Moment.After(3)) { Size = (2160, 3840) },
        new("level", data => Level(data, 1),
            Moment.After(0.62f, "-arriving"), Moment.After(0.7f, "-dropping"), Moment.After(3, "-quiet"),
            new("-touched", robot => Hold(robot, "ItemObj-4_4")),
            new("-swapping", robot => Pull(robot, "ItemObj-5_4", 0.08f)), Moment.After(0.18f, "-popping"), Moment.After(0.4f, "-collecting")),
        new("level-slim", data => Level(data, 1), Moment.After(4)) { Size = (1080, 2400) },
        new("level-glint", data => Level(data, 1), Moment.After(4.4f)),
        new("level-task", data => Level(data, 24), [new Moment("-0", robot =>
            {
                // The cells must exist before they are looked up, so the level runs first.
                robot.Run(2);
                // Books start at row 4, column 4 with a count of 3 and at row 2, column 1 with a
                // count of 5. No time passes after the calls, so "-0" shows their start, and the
                // others follow 0.1, 0.4 and 0.8 seconds later.
                foreach (var (row, col, count) in ((int, int, int)[])[(4, 4, 3), (2, 1, 5)])
                    GameTaskManager.Instance.AddTaskBookByVec(GameManager.Instance.GetCellObj(new Point(row, col))!.Object.Position, count);
            }), Moment.After(0.1f, "-1"), Moment.After(0.3f, "-2"), Moment.After(0.4f, "-3")]),
        new("level-bars", data => Level(data, 15), Moment.After(2, ""), Moment.Tap("SettingButton", 0.5f, "-settings"), Moment.Tap("soundButton", 0.3f, "-muted"),
            new("-worried", robot =>
            {
                // This is the second tap on the button, two moments after the first. Then moves
                // are taken away one at a time until 5 are left, whatever number the level began
                // with; with 5 or fewer the loop does nothing.
                robot.Tap("SettingButton");
                while (GameUI.Instance.Move > 5) GameUI.Instance.DelMove();
                robot.Run(0.8f);
            }),
            new("-won", robot =>
            {
                // Wins without playing, from the board as the moments before left it. The picture
                // "-paid" comes 1.9 + 3 = 4.9 seconds after this call.
                GameGoalManager.Instance.DebugWin();
                robot.Run(1.9f);
            }),
            Moment.After(3, "-paid")),
        .. FlowPictures.All(),
        .. LevelWindowPictures.All(),
        .. HelperPictures.All(),
        .. AdPictures.All(),
        .. MonsterPictures.All(),
        new("level-wide", data => Level(data, 1), Moment.After(4)) { Size = (1440, 1920) },
    ];

    /// <summary>The cover between two scenes, with one of its tips.</summary>
    private static Moment Loading(int tip) => new("", robot =>
    {
        // The change of scene only begins here. The cover has to be found before a tip can be
        // chosen on it, hence the wait for a condition and not for a fixed time. Pictures count
        // tips from 1 and ShowTip from 0, so "loading-3" asks for 2.
        GameEntry.ChangeScene(ApplicationManager.GameScene);
        robot.RunUntil(() => Scenes.Find(ApplicationManager.LoadingScene) is not null, "the cover");
        Scenes.Find(ApplicationManager.LoadingScene)!.Root.GetInChildren<LoadingScene>()!.ShowTip(tip - 1);
        robot.Run(0.4f);
    });

    /// <summary>
    /// Switches the language once the stage is open and hands the same stage back, so that it can
    /// be wrapped around any call that opens one. The language is static and does not belong to the
    /// stage.
    /// </summary>
    private static Stage InChinese(Stage stage)
    {
        Texts.Language = Language.Chinese;
        return stage;
    }

    /// <param name="hasLesson">Poppy explains what is new. Otherwise the player knows it.</param>
    internal static Stage Level(string data, int level, bool hasLesson = false)
    {
        // The scene reads what is set before it, so Scenes.Open has to stay last: content first,
        // then Init, the lesson and the chosen level.
        var stage = GameStart.OpenEmpty(data);
        GameEntry.Init();
        // With the level itself as the last one learnt, its lesson counts as known; 0 leaves it to
        // be taught.
        GameTutorialManage.LearntLevel.Value = hasLesson ? 0 : level;
        Progress.SetSelectLevel(level);
        // Scenes.Open is called directly, without GameEntry.ChangeScene and its cover, so the name
        // of the scene is set by hand to match.
        ApplicationManager.SceneName = ApplicationManager.GameScene;
        Scenes.Open(ApplicationManager.GameScene);
        return stage;
    }

    /// <summary>The town without the interface over it.</summary>
    private static Stage Town(string data, float scale, bool isRestored = false)
    {
        // The buildings are restored inside Alone, after the content is open and before the town
        // is created from its template.
        var stage = Alone("Scenes/Home/Town", data, isRestored ? RestoredTown.Restore : null);
        // The camera that Alone has just made leads to the scene, so this cannot come earlier. A
        // scale of 0.5 serves the "-whole" pictures, which have twice the usual width and height.
        Camera.Main!.Object.Scene.Root.FindDeep("Town")!.LocalScale = new Vector2(scale);
        return stage;
    }

    /// <summary>
    /// Leaves the finger down on purpose of the next moment: Pull moves that same touch on, as from
    /// item 4_4 to 5_4 in "level".
    /// </summary>
    private static void Hold(Robot robot, string name)
    {
        robot.Press(robot.PlaceOf(robot.Find(name)!));
        robot.Run(0.15f);
    }

    /// <summary>Moves the finger that is down to another thing, and watches for a while.</summary>
    private static void Pull(Robot robot, string name, float seconds)
    {
        robot.Move(robot.PlaceOf(robot.Find(name)!));
        robot.Run(seconds);
    }

    private static IEnumerable<Picture> SingleTemplates()
    {
        // The list of templates is known once the content is open.
        GameStart.OpenEmpty(Path.GetTempPath());
        // Whole scenes, templates that need a level and those in NeverAlone are left out.
        // NeverAlone is compared with the full path, so "UI/Tab" excludes just that template and
        // none whose path merely begins so. ToList settles the choice now, while the content
        // opened above is current.
        return Templates.AllPaths()
            .Where(path => !path.StartsWith("Scenes/", StringComparison.Ordinal) && !FlowPictures.NeedsLevel(path) && !NeverAlone.Contains(path))
            .Select(path => new Picture("templates/" + path, data => Alone(path, data), Moment.After(0.6f)))
            .ToList();
    }

    internal static Stage Alone(string path, string data, Action? prepare = null)
    {
        // A path of exactly three parts under UI is a window if its last part names a class of the
        // game that derives from UIWindowBase. "UI/LoadingSmall" has two parts and so is drawn by
        // itself.
        if (path.Split('/') is ["UI", _, var name] && typeof(GameStart).Assembly.GetType("Game." + name)?.IsSubclassOf(typeof(UIWindowBase)) == true)
            return OverALevel(name, data);
        var stage = GameStart.OpenEmpty(data);
        prepare?.Invoke();
        Scenes.OpenEmpty("Gallery");
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Background = new SKColor(0x5f, 0x8f, 0xb8);
        var canvas = new SceneObject("canvas").Add<Canvas>();
        // The canvas is fitted to the camera before the template is created, so that an interface
        // template finds a parent that already has its size.
        canvas.FitTo = camera;
        canvas.Fit();
        // Only a known kind that belongs to the interface goes under the canvas. Others, including
        // a kind that ElementKind does not list, get no parent.
        var isInterface = ElementKind.All.TryGetValue(Templates.KindOf(path), out var kind) && kind.IsInterface;
        Templates.Create(path, isInterface ? canvas.Object : null);
        return stage;
    }

    // Windows show what the player has and does, so they need a game around them.
    private static Stage OverALevel(string window, string data)
    {
        var stage = Level(data, 1);
        // This robot only lets the level pass three seconds; Picture.Draw makes its own for the
        // same stage afterwards. The first moment therefore counts from the opening of the window.
        new Robot(stage).Run(3);
        UIManager.OpenUIWindow(window);
        return stage;
    }
}
