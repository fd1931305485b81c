using Soak;

namespace Gallery;

/// <summary>Ways through the game that a player may take, with a finger.</summary>
internal static class Tours
{
    public static IEnumerable<Film> All() =>
    [
        Film.Of("tour/tabs", static data => Home(data, 60), static robot =>
        {
            robot.AwaitHome();
            robot.Run(1.5f);
            ReturnHome(robot);
            foreach (var tab in (int[])[0, 1, 2, 3, 4, 0, 4, 1, 3, 2])
            {
                robot.Tap(robot.PlaceOf(Tab(tab)));
                robot.Run(1.2f);
            }
        }),
        .. Enumerable.Range(0, 5).Select(static page => Film.Of($"tour/page-{page}", static data => Home(data, 60), robot => TryButtons(robot, page))),
    ];

    private static Stage Home(string data, int level)
    {
        GameStart.OpenEmpty(data);
        Shortcut.ToLevel(level);
        Wallet.AddCoin(4200, notify: false);
        Wallet.AddStar(160, notify: false);
        var server = new OwnServer(data);
        server.TravelTo(new DateTimeOffset(2027, 3, 6, 18, 0, 0, default));
        return GameStart.Open(data, server, ApplicationManager.HomeScene, server.Find);
    }

    private static SceneObject Tab(int page)
    {
        List<BottomButton> tabs = [];
        HomeSceneBottom.Instance!.Object.CollectInChildren(tabs);
        return tabs.Find(tab => tab.Index == page)!.Object;
    }

    /// <summary>Presses each button of a page once, and goes back to the page.</summary>
    private static void TryButtons(Robot robot, int page)
    {
        robot.AwaitHome();
        robot.Run(1.5f);
        HashSet<string> tried = [];
        while (true)
        {
            ReturnHome(robot);
            if (page != HomeSceneBottom.HomePage) robot.Tap(robot.PlaceOf(Tab(page)));
            robot.Run(0.8f);
            if (Buttons(robot).FirstOrDefault(button => button.GetInParents<BottomButton>() is null && tried.Add(NameOf(button))) is not { } next) return;
            robot.Tap(robot.PlaceOf(next));
            robot.Run(1.2f);
        }
    }

    private static string NameOf(SceneObject button) => $"{button.Parent?.Name}/{button.Name}";

    private static IEnumerable<SceneObject> Buttons(Robot robot)
    {
        List<Button> buttons = [];
        foreach (var scene in Scenes.All) scene.Root.CollectInChildren(buttons);
        return buttons.Select(static button => button.Object).Where(button => robot.PlaceOf(button) is { X: > 0 and < 1080, Y: > 0 and < 1920 } place && Pointers.At(place) is { } hit && IsWithin(hit, button));
    }

    private static bool IsWithin(SceneObject? at, SceneObject outer)
    {
        while (at is not null && at != outer) at = at.Parent;
        return at is not null;
    }

    private static void ReturnHome(Robot robot)
    {
        for (var tries = 0; tries < 60 && !Sight.IsTown; tries++)
        {
            if (Sight.Window is { } window && !window.IsCanCloseByBackKey() && window.Object.FindDeep("btnClose") is { IsActive: true } close) robot.Tap(robot.PlaceOf(close));
            else if (Sight.Window is { } other && !other.IsCanCloseByBackKey() || tries % 8 == 7) robot.Tap(new Vector2(540, 960));
            else robot.PressKey(Key.Escape);
            robot.Run(0.6f);
        }
    }
}
