/*
 * Plays the lessons that ship with the game, as an obedient pupil, as a careless finger and as
 * somebody who skips them. Open starts a level on a fresh board, Pupil.Listen tells whether the
 * lesson still wants something, and Pupil.Follow does it. Most tests then call AssertPlayable,
 * which proves with a real swipe that the lesson has let go of the board. What was learnt is kept
 * in LearntLevel, so a test that needs the same lesson twice has to reset it.
 */
namespace Game.Tests;

/// <summary>Poppy explains what is new, and never keeps anybody from playing.</summary>
public sealed class LessonTests : GameTest
{
    /// <summary>
    /// Bounds the random gestures, so that a lesson they never finish is still handed to the pupil.
    /// </summary>
    private const int MostGestures = 40;

    /// <summary>All that explain something.</summary>
    public static IEnumerable<int> Levels
    {
        get
        {
            var folder = new DirectoryInfo(Path.Combine(Resources.FindFolder(), "files", "Config", "Level"));
            // Beyond the end of the ladder nobody gets there yet.
            var last = int.Parse(File.ReadAllText(Path.Combine(folder.FullName, "last.txt")));
            // The number follows the two characters of "g_", so g_12.txt gives 12. A name without
            // a number there would throw while the cases are collected. Sorting comes after
            // parsing, which puts 9 before 12.
            return folder.GetFiles("g_*.txt").Select(static file => int.Parse(Path.GetFileNameWithoutExtension(file.Name)[2..])).Where(level => level <= last).Order();
        }
    }

    public static TheoryData<int> Lessons() => [.. Levels];

    /// <summary>
    /// Makes a new pupil at each access, so nothing is remembered between two calls but what the
    /// game itself holds.
    /// </summary>
    private Pupil Pupil => new(Robot);

    [Theory]
    [MemberData(nameof(Lessons))]
    public void WhoeverDoesAsTheHandShowsIsThroughAndPlaysOn(int level)
    {
        Open(level);
        Assert.True(Pupil.Listen());
        // Taken once the lesson runs and compared after it, this shows that tools used in a lesson
        // are not taken from the player's stock.
        var stock = Enum.GetValues<BoosterType>().Select(Stock.GetBoosterCountByType).ToArray();
        while (Pupil.Listen()) Pupil.Follow();
        Assert.Equal(stock, Enum.GetValues<BoosterType>().Select(Stock.GetBoosterCountByType));
        AssertPlayable();

        // The same level once more: a lesson that was followed to its end does not come back.
        Open(level);
        Assert.False(Pupil.Listen());
    }

    [Theory]
    [MemberData(nameof(Lessons))]
    public void BubbleAndHandStayInAWindowOfAnyShape(int level)
    {
        Open(level);
        while (Pupil.Listen())
        {
            Stage.AssertLessonIsInSight($"{GameTutorialManage.Instance.Step!.TutorialType}");
            Robot.Run(0.1f);
            // The lesson may have moved on or ended during the tenth of a second above, so the
            // pupil has to listen again before it acts.
            if (Pupil.Listen()) Pupil.Follow();
        }
    }

    [Theory]
    [MemberData(nameof(Lessons))]
    public void WhateverAFingerDoesTheLessonGoesOnAndSoDoesTheLevel(int level)
    {
        // Seeded with the level, so a failing case repeats the same gestures. Another call to dice
        // anywhere in the loop changes all that come after it.
        var dice = new Random(level);
        Open(level);
        Robot.RunUntil(static () => GameTutorialManage.Instance.IsTutorialing, "the lesson");
        for (var gesture = 0; gesture < MostGestures && GameTutorialManage.Instance.IsTutorialing; gesture++)
        {
            var from = Anywhere();
            if (dice.Next(2) == 0) Robot.Tap(from);
            else Robot.Swipe(from, dice.Next(3) == 0 ? Anywhere() : from + new Vector2(dice.Next(-130, 130), dice.Next(-130, 130)), dice.Next(1, 12) / 60f);
            // Waits between 0 and 39 frames, so gestures also fall into the middle of animations.
            Robot.Run(dice.Next(40) / 60f);
        }
        while (Pupil.Listen()) Pupil.Follow();
        AssertPlayable();

        // Most of all where something is to be touched
        Vector2 Anywhere()
        {
            var lit = GameTutorialManage.Instance.Step?.Marked.ToArray() ?? [];
            // With nothing lit, any point of the 1080 by 1920 screen will do. Otherwise half of
            // the points are drawn that way and half lie on a lit cell.
            if (lit.Length == 0 || dice.Next(2) == 0) return new Vector2(dice.Next(1080), dice.Next(1920));
            return Robot.PlaceOf(GameManager.Instance.GetCellObj(lit[dice.Next(lit.Length)])!.Object);
        }
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(9, true)]
    [InlineData(19, true)]
    public void WhoeverKnowsItAlreadyEndsItAtAnyStep(int level, bool isToolTaken)
    {
        foreach (var byKey in (bool[])[false, true])
        {
            Open(level);
            // Skipping counts as learning, so without this reset here and at the end of the loop
            // the second round would find no lesson.
            GameTutorialManage.LearntLevel.Value = 0;
            Pupil.Listen();
            // Takes the tool into the hand first, so that ending the lesson also has to put it
            // back.
            if (isToolTaken) Pupil.Follow();
            // The broom brings a panel of its own over Poppy.
            if (byKey || level == 19) Robot.PressKey(Key.Escape);
            else Robot.Tap("btnSkip");
            Robot.Run(0.3f);
            Assert.False(GameTutorialManage.Instance.IsTutorialing || BoosterManager.Instance.IsBoosterSelected());
            AssertPlayable();
            GameTutorialManage.LearntLevel.Value = 0;
        }
    }

    /// <summary>The finger taps the tool twice, and then somewhere in the line that Poppy means.</summary>
    [Theory]
    [InlineData(14, 0, 4)]
    [InlineData(17, 8, 1)]
    public void AToolMayBeUsedAnywhereInTheLineThatIsMeant(int level, int row, int col)
    {
        Open(level);
        // The step is held in a variable because Follow moves the lesson on, and the tap below
        // still needs the tool of the step just done. The loop stops at the step that wants a
        // touch on the board.
        while (Pupil.Listen() && GameTutorialManage.Instance.Step is { IsTouch: false } step)
        {
            Pupil.Follow();
            if (!step.IsTip) Robot.Tap(Robot.PlaceOf(GameUI.Instance.Boosters[step.Booster - BoosterType.Booster1].Object));
        }
        var marked = GameTutorialManage.Instance.Step!.Find(ItemTutorialType.Tap)!.Value;
        Robot.Tap(Robot.PlaceOf(GameManager.Instance.GetCellObj(new Point(row, col))!.Object));
        Robot.Run(3);
        // An empty cell gives null, which passes as well: it matters only that the crate at the
        // mark is gone, though the tap fell on another cell.
        Assert.NotEqual(GoalType.Box, GameManager.Instance.GetItem(marked)?.GoalType);
    }

    /// <summary>A finger taps what Poppy says, beside the board and the tool once more, and slips from the mark.</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(14)]
    [InlineData(17)]
    [InlineData(19)]
    public void AToolThatPoppyLendsStaysInTheHandUntilItIsTried(int level)
    {
        Open(level);
        while (Pupil.Listen() && GameTutorialManage.Instance.Step is { IsTouch: false }) Pupil.Follow();
        var tool = BoosterManager.Instance.SelectedBooster;
        var button = Robot.PlaceOf(GameUI.Instance.Boosters[tool - BoosterType.Booster1].Object);
        // Where no bubble is shown, the middle of the screen is tapped instead.
        var words = Robot.Find("tutorialTextParent") is { } bubble ? Robot.PlaceOf(bubble) : new Vector2(540, 960);
        foreach (var place in (Vector2[])[words, new(540, 1700), button])
        {
            Robot.Run(0.5f);
            Robot.Tap(place);
            Assert.True(GameTutorialManage.Instance.IsTutorialing && BoosterManager.Instance.IsSelectBooster(tool), $"after a tap at {place}");
        }
        // A step without a Tap mark has nothing to slip from and goes straight to Follow.
        if (GameTutorialManage.Instance.Step!.Find(ItemTutorialType.Tap) is { } marked)
            Robot.Swipe(Robot.PlaceOf(GameManager.Instance.GetCellObj(marked)!.Object), new Vector2(540, 1700));
        Pupil.Follow();
        // The free use is spent only now, so neither the stray taps nor the swipe may have used
        // the tool.
        Assert.Equal((0, tool), (GameTutorialManage.Instance.GetBoosterFreeCount(tool), BoosterManager.Instance.UsingBooster));
        AssertPlayable();
    }

    [Fact]
    public void ATipStaysForASecondAndOnlyWhatIsLitAnswers()
    {
        Open(1);
        Pupil.Listen();
        var place = GameTutorialManage.Instance.Step!.Find(ItemTutorialType.Swap1)!.Value;
        Assert.True(GameTutorialManage.Instance.IsCanMove(place));
        // In a step that asks for a swap the marked piece may be moved but not tapped, and the
        // piece above it may not even be moved.
        Assert.False(GameTutorialManage.Instance.IsCanMove(place.Step(FindDir.Up)) || GameTutorialManage.Instance.IsCanTap(place));
        Pupil.Follow();
        Pupil.Listen();
        // This tap comes too early and leaves the tip standing. The same tap a second later ends
        // the lesson.
        Robot.Tap(new Vector2(540, 1500));
        Assert.Equal(TutorialType.ShowTarget, GameTutorialManage.Instance.Step?.TutorialType);
        Robot.Run(1);
        Robot.Tap(new Vector2(540, 1500));
        Assert.False(GameTutorialManage.Instance.IsTutorialing);
    }

    [Fact]
    public void WhoeverLeavesInTheMiddleFindsTheLessonAgain()
    {
        Open(9);
        Pupil.Listen();
        Open(9);
        Assert.True(Pupil.Listen());
    }

    [Fact]
    public void ALevelOnTrialShowsItsLessonEachTime()
    {
        Start(ApplicationManager.HomeScene);
        for (var visit = 0; visit < 2; visit++)
        {
            // Goes through the home screen and a change of scene instead of Open, and leaves
            // LearntLevel alone, so the second visit shows that a level on trial ignores what was
            // learnt.
            Progress.SetSelectLevel(80008);
            GameEntry.ChangeScene(ApplicationManager.GameScene);
            Robot.RunUntil(static () => !GameEntry.IsLoadingScene && GameManager.Instance.Exists(), "the level");
            Assert.True(Pupil.Listen());
            Pupil.Follow();
            Assert.False(Pupil.Listen());
            // Forgets the board of this visit, so that the next one begins afresh.
            LevelDataManage.GameAllItemData.Value = "";
        }
    }

    [Fact]
    public void WhatThePlayerBroughtWaitsForTheEndOfTheLesson()
    {
        Open(13);
        LevelEntry.TakeItemList.Add(ItemType.Tnt);
        Robot.Run(3);
        // The piece was added before these three seconds, so only the running lesson can hold it
        // back.
        Assert.Equal(0, CountTnt());
        GameTutorialManage.Skip();
        Robot.Run(2);
        Assert.Equal(1, CountTnt());

        static int CountTnt() => GameManager.Instance.ItemObjs.Cast<ItemObj?>().Count(static item => item?.GetItemType() == ItemType.Tnt);
    }

    private void Open(int level)
    {
        // A saved board would be taken up again in place of a new one, so it has to go before the
        // scene starts.
        LevelDataManage.GameAllItemData.Value = "";
        Progress.SelectLevel.Value = level;
        Start(ApplicationManager.GameScene);
    }

    /// <summary>All buttons answer, and a swipe that matches costs a move.</summary>
    private void AssertPlayable()
    {
        // Where pieces were mixed, some may match a moment later.
        for (var looks = 0; looks < 2; looks++)
        {
            Robot.Run(0.3f);
            Robot.RunUntil(static () => !GameStateManager.Instance.CheckState() && !ShuffleManager.Instance.IsShuffling && !BoosterManager.Instance.IsBoosterSelected(), "a quiet board");
        }
        Assert.All(GameUI.Instance.Boosters, static booster => Assert.Equal(BtnState.Normal, booster.Button.BtnState));
        var moves = GameUI.Instance.Move;
        var finder = new SwapFinder();
        finder.CheckSwapData();
        // Fails if the board offers no match at all. A hint without InPoint or OutPoint is played
        // by swapping its first two shape points.
        var hint = finder.Found[0];
        Robot.Swipe(PlaceOf(hint.InPoint ?? hint.ShapePoints[0]), PlaceOf(hint.OutPoint ?? hint.ShapePoints[1]));
        Robot.Run(0.5f);
        Assert.Equal(moves - 1, GameUI.Instance.Move);

        Vector2 PlaceOf(Point point) => Robot.PlaceOf(GameManager.Instance.GetCellObj(point)!.Object);
    }
}
