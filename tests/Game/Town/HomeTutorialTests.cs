/*
 * Plays the tutorial chapter by chapter with a Newcomer, who hears out the talks and does as the
 * hand shows, and also with players who tap at random, leave, skip or come back too late. Begin
 * stores what a player has at the start of a chapter, opens the home scene and waits for the first
 * step; StepsOf lists the steps that belong to it. Most theories run once for each chapter.
 * Progress lies in HomeTutorialKey and the other stored values, so a new Start("Home") stands for
 * closing the game and coming back. AssertFree is the common end: no hand is left and a level can
 * be opened.
 */
namespace Game.Tests;

/// <summary>The tutorial leads through town and farm, and never keeps anybody from anything.</summary>
public sealed class HomeTutorialTests : GameTest
{
    /// <summary>
    /// Bounds the random play, so that a chapter which is never finished that way still goes on to
    /// the orderly end below.
    /// </summary>
    private const int MostGestures = 150;

    /// <summary>
    /// A new Newcomer is made at each use, so a test can't rely on one remembering what an earlier
    /// one did.
    /// </summary>
    private Newcomer Player => new(Robot);

    /// <summary>Each chapter by its first step.</summary>
    public static TheoryData<string> Chapters()
    {
        // xUnit asks for the chapters before it builds a test instance, so the game's data must be
        // opened here.
        GameStart.OpenEmpty(Path.GetTempPath());
        return [.. Beginnings().Select(static row => row.ID)];
    }

    [Theory]
    [MemberData(nameof(Chapters))]
    public void WhoeverDoesAsTheHandShowsSeesEachStepOnceAndIsFree(string chapter)
    {
        var steps = StepsOf(chapter);
        Begin(chapter);
        List<string> seen = [];
        // Listen tells whether there is still something to do. The step is noted before Follow,
        // which may already lead to the next one.
        while (Player.Listen())
        {
            if (HomeTutorialManage.Instance!.CurrGuideObj is { } step && !seen.Contains(step.ID)) seen.Add(step.ID);
            Player.Follow();
        }
        // A step with neither a target nor a talk passes without being seen, so it isn't expected.
        // The order counts too.
        Assert.Equal(steps.Where(static step => step.Target != GuideTarget.None || step.TalkID != 0).Select(static step => step.ID), seen);
        AssertFree();
        Start("Home");
        Robot.Run(3);
        Assert.Null(HomeTutorialManage.Instance!.CurrGuideObj);
    }

    [Theory]
    [MemberData(nameof(Chapters))]
    public void BubbleAndHandStayInAWindowOfAnyShape(string chapter)
    {
        Begin(chapter);
        while (Player.Listen())
        {
            if (Player.Hand is not null) Stage.AssertLessonIsInSight(HomeTutorialManage.HomeTutorialKey.Value);
            Robot.Run(0.5f);
            // Half a second later the chapter may have moved on or ended, so Listen is asked again
            // before following.
            if (Player.Listen()) Player.Follow();
        }
    }

    [Theory]
    [MemberData(nameof(Chapters))]
    public void WhoeverLeavesTheGameAtEachStepGoesOnThereAndGetsWhatItBringsOnce(string chapter)
    {
        Begin(chapter);
        HashSet<string> left = [];
        while (Player.Listen())
        {
            // Add is true only the first time, so the game is left once at each step, and the step
            // is followed when it comes up again. The last step, which has no next one, is only
            // followed.
            if (HomeTutorialManage.Instance!.CurrGuideObj is { Next: not "" } step && left.Add(step.ID))
            {
                // Coming back must neither take away nor bring again what a step gives. The
                // chapter may go on at the same step or a later one, but not an earlier one.
                var owned = (Wallet.Star.Value, StoreManager.FarmStoreData.Value);
                Start("Home");
                Player.Listen();
                Assert.Equal(owned, (Wallet.Star.Value, StoreManager.FarmStoreData.Value));
                Assert.Contains(HomeTutorialManage.Instance!.CurrGuideObj, StepsOf(step.ID));
            }
            else Player.Follow();
        }
        AssertFree();
    }

    [Theory]
    [MemberData(nameof(Chapters))]
    public void WhateverAFingerDoesTheChapterComesToItsEndAndThePlayerIsFree(string chapter)
    {
        // The seed comes from the chapter's name, so a failure can be repeated with the same
        // gestures. Guide_901 has 9 letters and ends in 1, whose code is 49, which makes 58.
        var dice = new Random(chapter.Length + chapter[^1]);
        Begin(chapter);
        for (var gesture = 0; gesture < MostGestures; gesture++)
        {
            // Of 20 throws, 8 tap where the hand points, 7 tap anywhere, 3 swipe, one presses
            // Escape and one starts anew. Without a hand the first 8 fall through to the taps
            // anywhere, which then make 15.
            switch (dice.Next(20))
            {
                case < 8 when Player.Hand is { } hand: Robot.Tap(Robot.PlaceOf(hand)); break;
                case < 15: Robot.Tap(Anywhere()); break;
                case < 18: Robot.Swipe(Anywhere(), Anywhere()); break;
                case 18: Robot.PressKey(Key.Escape); break;
                default: Start("Home"); break;
            }
            // Waits from 0 to 59 frames, so that gestures also meet movements that are half done.
            Robot.Run(dice.Next(60) / 60f);
            // A gesture may have ended the game or opened a level, but the chapter can only go on
            // at home.
            if (Stage.HasEnded || ApplicationManager.SceneName != ApplicationManager.HomeScene) Start("Home");
        }
        // Windows opened by chance are closed and the view returns to town, so that the Newcomer
        // can find the hand again.
        UIManager.CloseAllUI(isPlayAnim: false);
        HomeSceneBottom.GoToTown();
        Player.FollowToTheEnd();
        AssertFree();

        Vector2 Anywhere() => new(dice.Next(1080), dice.Next(1920));
    }

    /// <summary>Or a chapter would stay open for ever, and all that waits for its end.</summary>
    [Theory]
    [MemberData(nameof(Chapters))]
    public void WhoeverWantsToPlayOnAtOnceIsNotGoneBeforeTheHandIsThere(string chapter)
    {
        Begin(chapter);
        while (HomeTutorialManage.Instance!.CurrGuideObj is { } step)
        {
            // The player taps the level button whenever it is on the screen and neither a hand nor
            // an answer is there. While the button lies below the edge, there is nothing to do but
            // wait.
            var play = Robot.PlaceOf(HomeSceneHomeTab.Instance!.BtnLevel);
            if (Player.Hand is not null || Robot.Sees("optionCell")) Player.Follow();
            else if (play.Y < Screen.Size.Y) Robot.Tap(play);
            else Robot.Run(0.1f);
            // Only a step that points at the level button itself may lead to the start window. The
            // step is the one from before the tap, since the tap may have moved the tutorial on.
            Assert.True(step.Target == GuideTarget.Play || UIManager.GetUI<GameStartWindow>() is null, $"left at {step.ID}");
        }
    }

    [Fact]
    public void NoStepWaitsForTheEndOfATalkThatWasClosed()
    {
        Begin("Guide_1001");
        Robot.RunUntil(static () => UIManager.GetUI<RoleTalkWindow>() is not null, "the talk");
        // The talk is closed from outside and not by an answer, so the step must notice by itself
        // that it is gone.
        UIManager.CloseAllUI(isPlayAnim: false);
        Robot.RunUntil(static () => HomeTutorialManage.Instance!.CurrGuideObj!.ID == "Guide_1002", "the next step");
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(0, true)]
    [InlineData(500, false)]
    [InlineData(500, true)]
    public void WhoeverComesBackToAStepThatCantBeDoneAnyMoreIsLedPastIt(int stars, bool isBuilt)
    {
        // Every step is tried as the place where the player comes back, with stars or without and
        // with the buildings up or missing. The values are stored anew each time, since the step
        // before may have changed them.
        foreach (var step in GuidesRow.Rows)
        {
            HomeTutorialManage.HomeTutorialKey.Value = step.ID;
            Progress.SelectLevel.Value = 5;
            Wallet.Star.Value = stars;
            FarmPouls.FarmPoulData.Value = FarmLands.FarmLandData.Value = StoreManager.FarmStoreData.Value = "";
            FarmBuildings.FarmBuildingComStr.Value = isBuilt ? "Building_200,Building_300" : "";
            Start("Home");
            // Each of the others has its own turn.
            while (Player.Listen() && HomeTutorialManage.Instance!.CurrGuideObj == step) Player.Follow();
        }
        // Only the step that came last in the table is followed beyond its own turn, to the end of
        // its chapter.
        Player.FollowToTheEnd();
        AssertFree();
    }

    /// <summary>A tap on a ripe bed, or on hens with eggs, would only say that there is no room.</summary>
    [Theory]
    [MemberData(nameof(Chapters))]
    public void NobodyIsSentToWhatAFullWarehouseWontTake(string chapter)
    {
        foreach (var step in StepsOf(chapter))
        {
            HomeTutorialManage.HomeTutorialKey.Value = step.ID;
            (Progress.SelectLevel.Value, Wallet.Star.Value) = (40, 500);
            FarmBuildings.FarmBuildingComStr.Value = "Building_200,Building_300";
            FarmPouls.FarmPoulData.Value = "Building_200#0:1|1:0";
            FarmLands.FarmLandData.Value = "1#crops_1#1,2#crops_1#1";
            // 9 more than the warehouse holds, whatever its size, so there is no room for a
            // harvest or eggs.
            StoreManager.FarmStoreData.Value = $"Good_1000#{StoreManager.Instance.GetStoreTotalCount() + 9}";
            Start("Home");
            Player.FollowToTheEnd();
            // The window that says there is no room must not be open when the chapter is done.
            Assert.Null(UIManager.GetUI<StoreFullWindow>());
        }
    }

    [Fact]
    public void ATapBesideThePanelOfThePenLeavesItOpenWhileItIsExplained()
    {
        Begin("Guide_1051");
        var taps = 0;
        while (Player.Listen())
        {
            // The tap lands beside the panel, which would close it at any other time. Here the
            // step points at something inside it, so it has to stay.
            if (HomeTutorialManage.Instance!.CurrGuideObj is { Target: GuideTarget.Animal or GuideTarget.Feed })
            {
                Robot.Tap(new Vector2(60, 1500));
                Assert.True(Robot.Sees("infoUI"));
                taps++;
            }
            Player.Follow();
        }
        // Counting the taps proves that the check above was really made. After the chapter the
        // same tap closes the panel.
        Assert.Equal(3, taps);
        Robot.Tap(new Vector2(60, 1500));
        Assert.False(Robot.Sees("infoUI"));
    }

    /// <summary>The tutorial looks at the screen every sixth frame, and must not do so once it is gone.</summary>
    [Fact]
    public void WhoeverLeavesForALevelIsNotFollowed()
    {
        // Leaves one frame later each time, after 1 second and 0 to 5 frames, so that the change
        // of scene meets each point between two looks of the tutorial.
        for (var frame = 0; frame < 6; frame++)
        {
            Begin("Guide_901");
            while (HomeTutorialManage.Instance!.CurrGuideObj!.Target != GuideTarget.Restoration)
            {
                Player.Listen();
                Player.Follow();
            }
            Robot.Run(1 + frame / 60f);
            GameEntry.ChangeScene(ApplicationManager.GameScene);
            Robot.RunUntil(static () => ApplicationManager.SceneName == ApplicationManager.GameScene && !GameEntry.IsLoadingScene, "the level");
            // The tutorial must be gone with its scene, and a look that comes too late would fail
            // on what no longer exists.
            Assert.Null(HomeTutorialManage.Instance);
        }
    }

    [Fact]
    public void WhoeverLooksAtTheHandForLongMissesNothing()
    {
        HomeTutorialManage.HomeTutorialKey.Value = "Guide_1056";
        FarmBuildings.FarmBuildingComStr.Value += ",Building_200";
        (Progress.SelectLevel.Value, Wallet.Star.Value) = (4, 100);
        Start("Home");
        // Ends when two hens are in the pen. Until then Listen must stay true, although the player
        // lets each step stand for 3 seconds before acting.
        while (FarmPouls.Instance.FindPoulObjById("Building_200").List.Count < 2)
        {
            Assert.True(Player.Listen());
            Robot.Run(3);
            Player.Follow();
        }
    }

    /// <summary>The steps of the town wait for the stars that were won for them.</summary>
    [Fact]
    public void TheFirstHarvestLandsBeforeTheNextLessonAndItsSeedCostsThePlayerNothing()
    {
        // Bed 1 passes through three stages: it holds a crop until the harvest, stands empty, and
        // is sown again. The 10 stars given here must be untouched at the end.
        Begin("Guide_1001", stars: 10);
        while (FarmLands.Instance.FindLandObjById(1) is not null)
        {
            Player.Listen();
            Player.Follow();
        }
        // While the harvest still flies no hand may show. The steps are about a frame long, so
        // that a hand which appears too early is caught.
        while (FlyingGood.IsAnyUnderWay)
        {
            Assert.Null(Player.Hand);
            Robot.Run(0.02f);
        }
        while (FarmLands.Instance.FindLandObjById(1) is null)
        {
            Player.Listen();
            Player.Follow();
        }
        Assert.Equal(10, Wallet.Star.Value);
    }

    [Fact]
    public void WhoeverKnowsItAlreadyEndsAChapterAndGetsWhatItWouldHaveBrought()
    {
        Begin("Guide_1051");
        Player.Listen();
        // The talk is heard out first, until there is a hand.
        while (Player.Hand is null)
        {
            Player.Follow();
            Player.Listen();
        }
        Assert.Equal(80, Wallet.Star.Value);
        Robot.Tap("btnSkip");
        Robot.Run(0.3f);
        // Skipping brings at once what the remaining steps would have given: 100 stars on top of
        // the 80, and 2 of Good_1300.
        Assert.Equal((180, 2), (Wallet.Star.Value, StoreManager.Instance.CountOf("Good_1300")));
        AssertFree();
    }

    [Fact]
    public void WhatWasDoneBeforeOrCantBePaidIsPassedOver()
    {
        // The first step of the town is built already and there are no stars for another, so the
        // first hand must belong to Guide_903 and not to an earlier step.
        AreaBuildings.AreaComStr.Value += ",1";
        Begin("Guide_901", stars: 0);
        while (Player.Listen() && Player.Hand is null) Player.Follow();
        Assert.Equal("Guide_903", HomeTutorialManage.Instance!.CurrGuideObj!.ID);
    }

    /// <summary>Whoever passed over the hens has nobody to feed, and need not wait while one step after the other finds that out.</summary>
    [Fact]
    public void NobodyHearsOfTheMillOrWaitsForItBeforeThereAreHens()
    {
        Begin("Guide_1101", hasHens: false);
        // Half a second must be enough to pass over the whole chapter, though Begin has just seen
        // its first step.
        Robot.Run(0.5f);
        Assert.Null(HomeTutorialManage.Instance!.CurrGuideObj);
        AssertFree();
    }

    /// <summary>
    /// Only the first step of a chapter carries a level, which tells when the chapter may begin.
    /// </summary>
    private static IEnumerable<GuidesRow> Beginnings() => GuidesRow.Rows.Where(static row => row.Level > 0);

    /// <summary>
    /// Follows Next from row to row until Find has nothing more. It may start in the middle of a
    /// chapter and then gives the rest. A chain that led back to itself would never end.
    /// </summary>
    private static List<GuidesRow> StepsOf(string chapter)
    {
        List<GuidesRow> steps = [];
        for (var step = GuidesRow.Find(chapter); step is not null; step = GuidesRow.Find(step.Next)) steps.Add(step);
        return steps;
    }

    /// <summary>Brings a player to the beginning of a chapter, who has done everything before.</summary>
    private void Begin(string chapter, int? stars = null, bool hasHens = true)
    {
        // Relies on the order of the table: the row just before the chapter counts as the last one
        // done. The first chapter has none before it, so the key stays empty.
        var before = GuidesRow.Rows.TakeWhile(row => row.ID != chapter).LastOrDefault();
        HomeTutorialManage.HomeTutorialKey.Value = before?.ID ?? "";
        var level = GuidesRow.Get(chapter).Level;
        Progress.SelectLevel.Value = level;
        // Unless told otherwise, the player has 10 stars for each level won: at level 5 that is
        // 40.
        Wallet.Star.Value = stars ?? 10 * (level - 1);
        if (level > 4) FarmBuildings.FarmBuildingComStr.Value += ",Building_200";
        if (level > 4 && hasHens) FarmPouls.FarmPoulData.Value = "Building_200#0:0|1:0";
        Start("Home");
        // The tutorial needs some time after the start to find the chapter, so the test begins
        // only when its first step is the current one.
        Robot.RunUntil(() => HomeTutorialManage.Instance?.CurrGuideObj?.ID == chapter, "the chapter");
    }

    /// <summary>Nothing lies over the home screen, and the next level can be played.</summary>
    private void AssertFree()
    {
        HomeSceneBottom.GoToTown();
        // Then comes what had to wait.
        Robot.Run(4);
        // Other windows may open by themselves once the tutorial is over, and they would lie over
        // the level button.
        Robot.ClosePopUps();
        Assert.Null(Player.Hand);
        Robot.Tap("btnLevel");
        Robot.Run(1);
        Assert.True(Robot.Sees(nameof(GameStartWindow)));
    }
}
