/*
 * Plays a town made from sample tables, in which a second area can be unlocked and built up and
 * animals can be kept. Come writes the tables into a temporary directory, sets level, stars and
 * finished steps, and starts the home scene on that directory. Calling it again within a test acts
 * as a restart, which shows what was saved. AddHen builds on it for the tests that need one
 * animal, and Dispose removes the directory.
 */
namespace Game.Tests;

/// <summary>The town as it is with a second area, a monster in it, and animals.</summary>
public sealed class SampleTownTests : GameTest
{
    /// <summary>
    /// The test framework makes a new instance for each test, so no two tests share these tables.
    /// </summary>
    private readonly DirectoryInfo tables = Directory.CreateTempSubdirectory();

    [Fact]
    public void BehindTheTownAnotherAreaWaitsInTheDark()
    {
        Come(stars: 60, finished: AreaBuildingRow.Rows.Select(static step => step.Index));
        var area = GameMapManager.Instance!.FindArea(2)!;
        Assert.True(area.IsLocked);
        // The whole of it can be looked at.
        var map = GameMapManager.Instance.Object;
        Assert.Equal((new Vector2(-1080, -1300), new Vector2(3240, 1660)), (map.Rect!.Min, map.Rect.Max));
        GameMapManager.Instance.SetMapMoveTo(area.Object);
        Robot.Run(1);
        Assert.Equal(540, Robot.PlaceOf(area.Object).X, 1f);
        // Nobody can walk in an area that is locked; its nodes join the lanes once it is opened.
        Assert.DoesNotContain(GameMapManager.Instance.Lanes, node => node.Area == area);
        // Wherever the monster hops, the padlock doesn't cover it.
        var monster = area.Object.GetInChildren<AreaMonsterView>()!;
        for (var second = 0; second < 30; second++)
        {
            Robot.Run(1);
            // Asks what a finger would hit close to the monster's origin: it must be part of the
            // monster, not something lying above it.
            Assert.Same(monster, Pointers.At(Robot.PlaceOf(monster.Object) - new Vector2(0, 20))?.GetInParents<AreaMonsterView>());
        }

        Robot.Tap("taskBuildIcon");
        Robot.Run(1);
        Robot.Tap("btnUnlock");
        Assert.Equal(100, Wallet.Coin.Value);
        Robot.RunUntil(() => Robot.Sees(nameof(AnimalTalkWindow)), "the monster's farewell");
        Robot.Run(1);
        // It leaves also when it isn't heard to the end.
        UIManager.CloseAllUI(isPlayAnim: false);
        Assert.False(area.IsLocked);
        Assert.Contains(GameMapManager.Instance.Lanes, node => node.Area == area);

        // Thicket, garden, seat.
        foreach (var left in (int[])[50, 30, 0])
        {
            // The list opens by itself only after something was built.
            if (left > 0)
            {
                // In the first two passes five seconds go by without the list, and the icon has to
                // be tapped. In the last pass the list comes by itself.
                Robot.Run(5);
                Assert.Null(UIManager.GetUI<AreaTasksWindow>());
                Robot.Tap("taskBuildIcon");
            }
            // The condition also acts: Hear moves an open talk on by a line and gives false, so
            // the list counts only when nobody is talking and it has opened fully.
            Robot.RunUntil(static () => Hear() && UIManager.GetUI<AreaTasksWindow>() is { Status: UIWindowBase.WindowStatus.Open }, "the list of steps", 60);
            Robot.Tap(Robot.PlaceOf(UIManager.GetUI<AreaTasksWindow>()!.ListCell.Btn));
            Assert.Equal(left, Wallet.Star.Value);
            Robot.RunUntil(static () => UIManager.GetUI<AreaTasksWindow>() is null, "the way to the map");
        }
        Assert.Equal((600, true), (Wallet.Coin.Value, AreaBuildings.CheckAllAreasBuildEnd()));
        Robot.RunUntil(() => Robot.Sees(nameof(AreaCompleteWindow)), "the cheering", 30);

        // All of it is there again, and the first area as well.
        Come(stars: 0, finished: null);
        Assert.False(GameMapManager.Instance!.FindArea(2)!.IsLocked);
        // Once an area is restored its ruins are hidden, and whatever else belongs to it is shown.
        Assert.All(GameMapManager.Instance.Goods.OfType<AreaGoodView>(), static good => Assert.Equal(good.GoodType != GoodViewType.Ruins, good.GoodIsShow));
    }

    [Fact]
    public void AnimalsComeToStayAndLeave()
    {
        Come(stars: 0, finished: null);
        var hen = AnimalsRow.Rows[0];
        Assert.True(AnimalManager.Instance!.AddBuyAnimal(hen));
        // The same kind can be bought twice, and each purchase is an animal of its own.
        Assert.True(AnimalManager.Instance.AddBuyAnimal(hen));
        Robot.Run(2);
        Come(stars: 0, finished: null);
        Assert.Equal(2, AnimalManager.Instance!.Animals.Count);
        var before = AnimalManager.Instance.Animals[0].Object.LocalPosition;
        Robot.Run(40);
        Assert.NotEqual(before, AnimalManager.Instance.Animals[0].Object.LocalPosition);
        // Removing by ID takes one animal of that kind away, not both; an unknown ID gives false.
        Assert.True(AnimalManager.Instance.RemoveAnimalByID(hen.ID));
        Assert.Equal(1, AnimalManager.CountOf(hen.ID));
        Assert.False(AnimalManager.Instance.RemoveAnimalByID(99));
    }

    [Fact]
    public void AnimalsStayAtHomeWhileTheMapShowsAStrangersFarm()
    {
        var hen = AddHen();
        GameMapManager.Instance!.InitPetSearchFarmData(new UserInfo { Level = 40 });
        Assert.False(hen.Object.IsActive);
        GameMapManager.Instance.CleanPetSearchFarmData();
        Assert.True(hen.Object.IsActive);
    }

    [Fact]
    public void AnimalsRunNowAndThenAndEatInWholeBites()
    {
        var hen = AddHen();
        var (seen, bites) = (new HashSet<string>(), 0);
        // Counts a bite when its animation has run to the end, so a bite broken off isn't counted.
        hen.View.Completed += ani => bites += ani == "eatingA" ? 1 : 0;
        for (var second = 0; second < 900; second++)
        {
            Robot.Run(1);
            seen.Add(hen.View.Current);
            if (hen.View.Current is "walk" or "run") Assert.Equal(hen.View.Current == "run" ? 0.75f : 0.5f, hen.Speed, 0.081f);
            // A meal is judged once it is over: while the hen eats, or when it hasn't eaten since
            // the last check, there is nothing to measure.
            if (hen.View.Current == "eatingA" || bites == 0) continue;
            // Whole bites have to fill at least 8 seconds. If one took 3 seconds, three would be
            // needed, which makes 9.
            Assert.True(bites * hen.View.LengthOf("eatingA") >= 8);
            bites = 0;
        }
        Assert.Equal(["eatingA", "feed", "idle", "run", "walk"], seen.Order());
    }

    [Fact]
    public void AnAnimalIsNewFromItsLevelOnUntilTheSeedsWereLookedAt()
    {
        Come(stars: 0, finished: null);
        Assert.Equal([("Hen", 1, 100), ("Sheep", 10, 500)], AnimalManager.GetAnimalsList().Select(static row => (row.Name, row.Level, row.Coin)));
        Assert.True(AnimalManager.GetHaveNewAnimal());
        UIManager.OpenUIWindow<SeedListWindow>();
        // Opening the list of seeds is enough to take the mark away. It comes back at level 10,
        // where the sheep begins.
        Assert.False(AnimalManager.GetHaveNewAnimal());
        Progress.SelectLevel.Value = 10;
        Assert.True(AnimalManager.GetHaveNewAnimal());
    }

    public override void Dispose()
    {
        // The game is shut down first, so that the directory isn't taken from under it.
        base.Dispose();
        tables.Delete(true);
    }

    private static bool Hear()
    {
        // Moves on by one line for each call, and gives true only when no talk was open to begin
        // with.
        if (UIManager.GetUI<RoleTalkWindow>() is not { } talk) return true;
        talk.OnTapContinue();
        return false;
    }

    private AnimalBaseView AddHen()
    {
        Come(stars: 0, finished: null);
        AnimalManager.Instance!.AddBuyAnimal(AnimalsRow.Rows[0]);
        Robot.Run(2);
        return AnimalManager.Instance.Animals[0];
    }

    private void Come(int stars, IEnumerable<int>? finished)
    {
        SampleTown.WriteTo(tables.FullName);
        (Progress.SelectLevel.Value, Wallet.Star.Value) = (5, stars);
        // The steps are listed here, ahead of the start on the sample tables. Steps that come with
        // those tables are therefore not among them and remain to be built.
        if (finished is not null) AreaBuildings.AreaComStr.Value = string.Join(',', finished);
        Start(ApplicationManager.HomeScene, new DeveloperOutside(tables.FullName));
        Robot.Run(1.5f);
    }
}
