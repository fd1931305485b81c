/*
 * Drives the farm map of the home scene with a simulated finger, wheel and keys, and checks where
 * the map ends up and what it lets through. The constructor starts the scene and runs it for two
 * seconds before taking GameMapManager.Instance, because the manager belongs to the started scene.
 * Most tests then give an order to the map or the scene, let Robot.Run pass some time and look at
 * the result. Asserts placed before a Run check what has to happen within the call itself.
 */
namespace Game.Tests;

public sealed class MapTests : GameTest
{
    private readonly GameMapManager map;

    public MapTests()
    {
        Start("Home");
        Robot.Run(2);
        map = GameMapManager.Instance!;
    }

    [Fact]
    public void TheFingerPullsTheLandAsFarAsItsEdges()
    {
        // Six swipes of 600 by 400 ask for 3600 by 2400 in all, far more than the 540 and 925
        // expected below. The result therefore depends on the edges and not on the length of the
        // swipes.
        for (var i = 0; i < 6; i++) Robot.Swipe(new Vector2(300, 900), new Vector2(900, 1300));
        Robot.Run(3);
        Assert.Equal(new Vector2(540, -925), map.Object.LocalPosition);
    }

    [Fact]
    public void TheMapGoesWhereItIsSentAndWhoeverWaitsForItIsTold()
    {
        var told = new List<int>();
        map.SetMapMoveByVec(new Vector2(200, 100), callBack: () => told.Add(1));
        map.SetMapMoveByVec(new Vector2(-100, -50), callBack: () => told.Add(2));
        // No time has passed yet, so it is the second order itself that tells whoever waited for
        // the first. A waiter that was dropped here would hang for good.
        Assert.Equal([1], told);
        Robot.Run(1);
        Assert.Equal([1, 2], told);
        // The map shifts against the vector it is sent to: (-100, -50) leaves it at (100, 50).
        Assert.Equal(new Vector2(100, 50), map.Object.LocalPosition);
    }

    [Fact]
    public void TheLandIsHeardNowAndThenButNotThroughAWindow()
    {
        var listener = new Listener();
        Start("Home", listener);
        Robot.Run(120);
        Assert.Contains(listener.Heard, IsOfTheLand);

        UIManager.OpenUIWindow<BuildingListWindow>();
        // What was heard before the window opened must go, or the land sounds of the first two
        // minutes would fail the check.
        listener.Heard.Clear();
        Robot.Run(120);
        Assert.DoesNotContain(listener.Heard, IsOfTheLand);

        static bool IsOfTheLand(SoundStart start) => start.Name.StartsWith("Map/map_bg_sound", StringComparison.Ordinal);
    }

    [Fact]
    public void AnArrowPointsToWhereAGoodComesFromUntilTheNextTouch()
    {
        FarmBuildings.FindFarmBuilding("Good_1000");
        Robot.Run(4);
        Assert.True(map.FxArrow.IsActive);
        Assert.Contains(LandView.All, bed => Vector2.Distance(bed.Object.Position, map.FxArrow.Position) < 1);
        Robot.Tap(new Vector2(540, 1000));
        Assert.False(map.FxArrow.IsActive);
    }

    [Fact]
    public void ACropIsShownWhereItGrowsAndWhereItIsRipeIfThereIsSuchABed()
    {
        Progress.SelectLevel.Value = 15;
        // Good_1000 grows from crops_1. In the first case no bed has it, and the arrow falls back
        // to bed 1. In the second, beds 2 and 3 are both still growing it and the first of them
        // wins. In the third, bed 3 is ripe (5 is long past) and goes before bed 2.
        foreach (var (planted, bed) in ((string, int)[])[("2#crops_2#5", 1), ("1#crops_2#5,2#crops_1#9999999999,3#crops_1#9999999999", 2), ("1#crops_2#5,2#crops_1#9999999999,3#crops_1#5", 3)])
        {
            FarmLands.FarmLandData.Value = planted;
            FarmBuildings.FindFarmBuilding("Good_1000");
            Robot.Run(2);
            var shown = LandView.All.MinBy(view => Vector2.Distance(view.Object.Position, map.FxArrow.Position))!;
            Assert.Equal(bed, shown.ShowID);
        }
    }

    [Fact]
    public void TheWheelShowsAllTheLandThatFitsAndWhoeverWaitsForTheMapIsToldAllTheSame()
    {
        var told = 0;
        map.SetMapMoveByVec(new Vector2(0, 800), callBack: () => told++);
        // A tenth of a second leaves the move unfinished, so the wheel interrupts it and has to
        // tell the waiter, once.
        Robot.Run(0.1f);
        Turn(-1);
        Assert.Equal(1, told);
        // The larger ratio counts, so that the map still covers the view both ways: with 0.5
        // across and 0.6 down the scale would be 0.6.
        var fitting = map.Object.GetInParents<ScrollView>()!.Object.Rect!.Size / map.Object.Rect!.Size;
        Assert.Equal(MathF.Max(fitting.X, fitting.Y), map.Object.LocalScale.X, 0.0001f);

        map.SetIsGuide(true);
        Turn(1);
        // While a guide is on, the wheel does nothing and the scale stays below 1; the same turn
        // works once the guide is off.
        Assert.NotEqual(1, map.Object.LocalScale.X);
        map.SetIsGuide(false);
        Turn(1);
        Assert.Equal(1, map.Object.LocalScale.X);

        void Turn(float notches)
        {
            Stage.Handle(new InputEvent(InputKind.Wheel) { Position = new Vector2(540, 900), Wheel = notches });
            Robot.Run(1);
        }
    }

    [Fact]
    public void WhoeverIsTouchedWavesUnlessSomethingIsPresented()
    {
        var somebody = MapRoleManager.Instance!.Roles[0];
        map.SetIsGuide(true);
        Assert.NotEqual("greet", Touch());
        map.SetIsGuide(false);
        Assert.Equal("greet", Touch());

        string? Touch()
        {
            // Back to idle first, so that a greeting from an earlier touch can't pass for a new
            // one.
            somebody.View.Play("idle", true);
            map.SetMapMoveByVec(map.PointOf(somebody.Object), isAni: false);
            Robot.Tap(Robot.PlaceOf(somebody.Object) - new Vector2(0, 40));
            return somebody.View.Current;
        }
    }

    [Fact]
    public void WhatIsPresentedOnTheMapHasTheScreenForItself()
    {
        // The place is taken while the button is still shown, because the tap has to hit that spot
        // after the UI is hidden.
        var play = Robot.PlaceOf(Robot.Find("btnLevel")!);
        HomeScene.Instance!.HideUI();
        Robot.Run(1);
        Assert.False(HomeScene.CheckIsCanShowWindow());
        Robot.Tap(play);
        Robot.Run(1);
        Assert.False(Robot.Sees(nameof(GameStartWindow)));
        Robot.PressKey(Key.Escape);
        Assert.False(Robot.Sees(nameof(GameExitWindow)));

        // Three orders without a frame between them: the last one must win, whatever the earlier
        // ones have begun.
        HomeScene.Instance.ShowUI();
        HomeScene.Instance.HideUI();
        HomeScene.Instance.ShowUI();
        Robot.Run(1);
        Assert.True(HomeScene.CheckIsCanShowWindow());
        Robot.Tap("btnLevel");
        Robot.Run(1);
        Assert.True(Robot.Sees(nameof(GameStartWindow)));
    }
}
