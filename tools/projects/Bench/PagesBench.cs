using Gallery;
using SkiaSharp;

namespace Bench;

/// <summary>The busiest screens around the levels. What can be scrolled is, as fast as a wheel turns.</summary>
internal static class PagesBench
{
    private const int Seconds = 4;

    /// <summary>Pictures from one notch of the wheel to the next, and notches until it turns the other way.</summary>
    private const int Pause = 6, Notches = 10;

    private static readonly (string Name, Action Open)[] Pages =
    [
        ("farm", static () => GameMapManager.Instance!.SetMapMoveTo(GameMapManager.Instance.FindGood<LandView>(static land => land.ShowID == 5)!.Object)),
        ("pets", OpenPets),
        ("goods", static () => UIManager.OpenUIWindow<StoreWindow>()),
        ("sea", static () => UIManager.OpenUIWindow<ChampionAwardWindow>()),
        ("pass", static () => UIManager.OpenUIWindow<TownPassWindow>()),
    ];

    /// <summary>As a player sees them: the time that one picture in fifty exceeds.</summary>
    public static Result ThroughWindow(string data)
    {
        const string Name = "a picture of the busiest pages in the real window";
        try
        {
            var times = Pages.Select(page => (page.Name, Time: Show(Reach(data, page.Open)))).ToArray();
            return new Result(Name, times.Max(static page => page.Time), Program.Smooth, "ms", string.Join(", ", times.Select(static page => $"{page.Name} {page.Time:0.0}")));
        }
        catch (DesktopException)
        {
            return new Result(Name, null, Program.Smooth, "ms", "needs a display");
        }
    }

    /// <summary>Countdowns write new letters once a second, and whoever stops walking is kept as a picture. All other frames make nothing.</summary>
    public static Result Allocation(string data)
    {
        using var surface = SKSurface.Create(FrameBench.Size);
        var counts = Pages.Select(page => (page.Name, Count: Count(Reach(data, page.Open)))).ToArray();
        return new Result("frames in 2 seconds of those pages that allocate", counts.Max(static page => page.Count), 15, "", string.Join(", ", counts.Select(static page => $"{page.Name} {page.Count}")));

        int Count(Stage stage)
        {
            for (var i = 0; i < 600; i++) FrameBench.Frame(stage, surface);
            return Enumerable.Range(0, 120).Count(_ =>
            {
                var before = GC.GetAllocatedBytesForCurrentThread();
                FrameBench.Frame(stage, surface);
                return GC.GetAllocatedBytesForCurrentThread() > before;
            });
        }
    }

    private static Stage Reach(string data, Action open)
    {
        var stage = RestoredTown.Open(Path.Combine(data, Path.GetRandomFileName()), Prepare);
        var robot = new Robot(stage);
        // Some things open by themselves once others are closed.
        robot.Run(2);
        robot.ClosePopUps();
        open();
        robot.Run(2);
        return stage;
    }

    private static double Show(Stage stage)
    {
        var times = new List<double>();
        var hasOpened = false;
        using var window = new DesktopWindow("bench");
        window.PictureShown += time =>
        {
            times.Add(time.TotalMilliseconds);
            // What opens is drawn for the first time, which is another matter.
            if (times.Count == Pause * Notches && !hasOpened)
            {
                times.Clear();
                hasOpened = true;
            }
            if (times.Count % Pause == 0) stage.Handle(new InputEvent(InputKind.Wheel) { Position = Screen.Size / 2, Wheel = times.Count / Pause / Notches % 2 == 0 ? -1 : 1 });
        };
        window.Run(stage, Seconds);
        return SpecialBench.MostlyBelow(times);
    }

    /// <summary>Everything grows, is stored and was won.</summary>
    private static void Prepare()
    {
        Shortcut.ToLevel(500);
        TasksManager.IsShowTaskWindow.Value = FarmVipBuyWindow.AutoShowFarmVIP.Value = true;
        var now = TimeServices.Instance.GetTimeStampSeconds();
        FarmLands.FarmLandData.Value = string.Join(',', SeedsRow.Rows.Take(FarmLands.Count).Select((seed, at) => $"{at + 1}#{seed.ID}#{(at % 2 == 0 ? now : now - 86400)}"));
        FarmLands.FarmLandUnlock.Value = string.Join(',', Enumerable.Range(1, FarmLands.Count));
        StoreManager.Instance.AddGoodByList([.. GoodListsRow.Rows.Select(static good => new GoodCountObj(good.ID, 1))]);
        (ActivitiesChampionAward.ChampionShowCount.Value, ActivitiesChampionAward.ChampionCount.Value) = (110, 110);
        var pass = ActivitiesTownPass.Instance.GetTownPass();
        (pass.ShowCount.Value, pass.TotalCount.Value) = (85, 85);
    }

    private static void OpenPets()
    {
        PetsBench.Fill();
        HomeScene.Instance!.ChangePage(HomeSceneBottom.PetsPage, init: true);
    }
}
