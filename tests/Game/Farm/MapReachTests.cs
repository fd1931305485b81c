/*
 * Checks on a farm full of buildings, crops and event buttons that whatever can be tapped on the
 * map really receives the tap. ComeToBusyFarm prepares the saved data, opens the home scene and
 * returns a robot for a screen of the wanted height, which the tests use from then on. They move
 * or zoom the map, open a panel or point to a building, and let the animation finish. AssertIsFree
 * then asks what lies on top at the corners of the control.
 */
namespace Game.Tests;

/// <summary>On the map nothing that can be tapped hides behind the buttons of the screen, in whatever window and on the busiest day.</summary>
public sealed class MapReachTests : GameTest
{
    /// <summary>Where a thing may be on the screen when it is tapped, from its middle.</summary>
    private static readonly Vector2[] Places = [Vector2.Zero, new(-430, 560), new(430, 560), new(-430, -440), new(430, -440)];

    private static GameMapManager Map => GameMapManager.Instance!;

    [Theory]
    [InlineData(1920)]
    [InlineData(2160)]
    [InlineData(2400)]
    public void PanelsOpenWhereAllOfThemCanBeTapped(int height)
    {
        var robot = ComeToBusyFarm(height);
        foreach (var pen in Map.Goods.OfType<PoulView>()) Try(pen, pen.InfoUI.Object, pen.OnTapSelf);
        foreach (var bed in Map.Goods.OfType<LandView>()) Try(bed, bed.IconTime, bed.OnTapSelf);

        void Try(GoodBaseView good, SceneObject panel, Action open)
        {
            foreach (var place in Places)
            {
                // Shifts the map so that the thing lies at the chosen offset from the middle, at
                // once and without animation.
                Map.SetMapMoveByVec(Map.PointOf(good.Object) - place, isAni: false);
                robot.Run(0.1f);
                open();
                robot.Run(0.7f);
                List<ButtonAnimation> buttons = [];
                panel.CollectInChildren(buttons);
                // Without buttons the loop below would check nothing and still pass.
                Assert.NotEmpty(buttons);
                foreach (var button in buttons) AssertIsFree(robot, button.Object, $"{button.Object.Name} of {good.Object.Name} at {place}");
                // A panel left open could cover the next one.
                PopUpPanel.CloseAll();
            }
        }
    }

    [Fact]
    public void PanelsAreReadFromNearByWhoeverSawAllOfTheMap()
    {
        var robot = ComeToBusyFarm(1920);
        var zoom = Map.Object.GetInParents<ScrollView>()!.Get<ContentZoomController>()!;
        Try(Map.FindGood<PoulView>(static _ => true)!, static pen => pen.InfoUI.Object, static pen => pen.OnTapSelf());
        // The bed with the highest number is the other sample, next to a pen.
        Try(Map.FindGood<LandView>(static bed => bed.ShowID == FarmLands.Count)!, static bed => bed.IconTime, static bed => bed.OnTapSelf());

        void Try<T>(T good, Func<T, SceneObject> panel, Action<T> open) where T : GoodBaseView
        {
            // Zooms out all the way at once. The scale is checked first, since the return to
            // exactly 1 would mean little if the map had never been small.
            zoom.ApplyZoom(-1, isAni: false);
            Assert.InRange(Map.Object.LocalScale.X, 0, 0.9f);
            open(good);
            robot.Run(1.5f);
            Assert.Equal(1, Map.Object.LocalScale.X);
            AssertIsFree(robot, panel(good), good.Object.Name);
            PopUpPanel.CloseAll();
        }
    }

    /// <summary>Nobody wrestles with a map that comes near by itself.</summary>
    [Theory]
    [InlineData("finger")]
    [InlineData("wheel")]
    [InlineData("guide")]
    public void AMapThatComesNearGivesWay(string to)
    {
        var robot = ComeToBusyFarm(1920);
        var zoom = Map.Object.GetInParents<ScrollView>()!.Get<ContentZoomController>()!;
        zoom.ApplyZoom(-1, isAni: false);
        Map.FindGood<PoulView>(static _ => true)!.OnTapSelf();
        // The tap on the pen makes the map come nearer, and after a tenth of a second that is
        // still under way when the next thing interferes.
        robot.Run(0.1f);
        switch (to)
        {
            case "finger":
                robot.Press(new Vector2(540, 960));
                robot.Move(new Vector2(600, 900));
                break;
            case "wheel":
                zoom.ApplyZoom(-1, isAni: true);
                robot.Run(0.35f);
                break;
            case "guide":
                Map.SetMapMoveTo(Map.FindGood<BuildStoreView>(static _ => true)!.Object);
                robot.Run(0.55f);
                break;
        }
        // Taken when the interfering movement is done. If the approach were only paused and went
        // on afterwards, place or size would differ a second later.
        var (place, size) = (Map.Object.LocalPosition, Map.Object.LocalScale);
        robot.Run(1);
        Assert.Equal((place, size), (Map.Object.LocalPosition, Map.Object.LocalScale));
    }

    [Theory]
    [InlineData(1920)]
    [InlineData(2400)]
    public void WhoeverIsLedToABuildingSeesWhatIsReadyThere(int height)
    {
        var robot = ComeToBusyFarm(height);
        foreach (var building in Map.Goods.OfType<BuildProduceView>().Where(static one => one is not BuildHatcheryView))
        {
            Map.PointOut(building);
            robot.Run(0.7f);
            AssertIsFree(robot, building.BuildingUI.Object.FindDeep("goods")!, building.BuildingID);
        }
    }

    [Theory]
    [InlineData(1920)]
    [InlineData(2400)]
    public void WhoeverComesHomeSeesWhatIsReadyInMillAndBakery(int height)
    {
        var robot = ComeToBusyFarm(height, goods: 3);
        // There the map stands when no new bed has to be shown.
        Map.SetMapMoveByVec(Vector2.Zero, isAni: false);
        robot.Run(0.1f);
        foreach (var building in Map.Goods.OfType<BuildProduceView>().Where(static one => one.GoodID is 300 or 301))
            AssertIsFree(robot, building.BuildingUI.Object.FindDeep("goods")!, building.BuildingID);
    }

    [Fact]
    public void NothingThatWaitsHidesABed()
    {
        var robot = ComeToBusyFarm(1920, goods: 3);
        // Whoever walks by is soon gone.
        MapRoleManager.Instance!.Object.SetActive(false);
        foreach (var bed in Map.Goods.OfType<LandView>())
        {
            Map.SetMapMoveByVec(Map.PointOf(bed.Object), isAni: false);
            robot.Run(0.1f);
            // The topmost thing at the middle of the bed must be the bed or a part of it. If
            // nothing is hit the result is null, which fails as well.
            var hit = Pointers.At(robot.PlaceOf(bed.Object));
            Assert.True(hit?.IsWithin(bed.Object), $"{hit?.Name ?? "nothing"} lies over {bed.Object.Name}");
        }
    }

    /// <summary>
    /// Saved values are written before the home scene opens, because it builds the map from them.
    /// The goods are finished only afterwards, so that each building with an output has that many
    /// ready to collect. Tests must use the returned robot, as it is the one that knows the chosen
    /// height.
    /// </summary>
    private Robot ComeToBusyFarm(int height, int goods = 1)
    {
        Progress.SelectLevel.Value = Progress.MaxLevel;
        FarmBuildings.FarmBuildingComStr.Value = string.Join(',', BuildingListsRow.Rows.Select(static row => row.ID));
        var now = TimeServices.Instance.GetTimeStampSeconds();
        // One animal eats already, and others are hungry or still to be bought.
        FarmPouls.FarmPoulData.Value = string.Join(',', BuildingListsRow.Rows.Where(static row => row.Type == FarmBuildingType.Poul).Select(row => $"{row.ID}#0:{now}|1:-1"));
        // The last seed, sown this very second, so every bed has something growing.
        FarmLands.FarmLandData.Value = string.Join(',', Enumerable.Range(1, FarmLands.Count).Select(land => $"{land}#{SeedsRow.Rows[^1].ID}#{now}"));
        foreach (var button in FakeEvent.OpenHome(DataFolder, 12)) button.IsWanted = true;
        var robot = new Robot(Stage, 1080, height);
        robot.ClosePopUps();
        foreach (var row in BuildingListsRow.Rows.Where(static row => row.OutPut is not null && row.Type == FarmBuildingType.Building))
        {
            var building = FarmBuildings.GetBuildingData(row.ID);
            for (var i = 0; i < goods; i++) building.Finish(building.AddGoodObj(row.OutPut![0].GoodId));
        }
        robot.Run(0.5f);
        var sides = HomeSceneHomeTab.Instance!.EventButtons;
        // Makes sure that the screen is as crowded as the tests assume; with fewer buttons at the
        // sides they would prove less.
        Assert.Equal((4, 4), (sides.LeftSide.Buttons.Count, sides.RightSide.Buttons.Count));
        return robot;
    }

    private static void AssertIsFree(Robot robot, SceneObject control, string what)
    {
        var (rect, middle) = (control.Rect!, robot.PlaceOf(control));
        var camera = robot.CameraOf(control);
        // Takes the four corners to the screen one by one, since a control may be covered at one
        // end only.
        foreach (var corner in (Vector2[])[rect.Min, rect.Max, new(rect.Min.X, rect.Max.Y), new(rect.Max.X, rect.Min.Y)])
        {
            // A little inside: corners are round.
            var pixel = Vector2.Lerp(middle, camera.ToScreen(control.ToWorld(corner)), 0.9f);
            var hit = Pointers.At(pixel);
            // Climbs from the thing that was hit through its parents. Reaching the control means
            // that it or a part of it gets the tap; running out of parents, or hitting nothing at
            // all, means failure.
            for (var at = hit; at != control; at = at.Parent)
                if (at is null) Assert.Fail($"{hit?.Name ?? "nothing"} lies at {pixel}, over {what}");
        }
    }
}
