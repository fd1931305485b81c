using Soak;

namespace Gallery;

/// <summary>Finds its way among the pages and windows at home.</summary>
internal static class PageTour
{
    /// <summary>Looks in which the way home has to be found.</summary>
    private const int Patience = 90;

    private static readonly Vector2 Middle = new(540, 960);

    public static void Turn(Robot robot, int page)
    {
        List<BottomButton> tabs = [];
        HomeSceneBottom.Instance!.Object.CollectInChildren(tabs);
        robot.Tap(robot.PlaceOf(tabs.Find(tab => tab.Index == page)!.Object));
    }

    /// <summary>Presses each button of a page once, and comes back to the page.</summary>
    public static void TryButtons(Robot robot, int page)
    {
        HashSet<string> tried = [];
        while (true)
        {
            GoHome(robot);
            if (page != HomeSceneBottom.HomePage) Turn(robot, page);
            robot.Run(0.8f);
            if (Buttons(robot).FirstOrDefault(button => button.GetInParents<BottomButton>() is null && tried.Add(NameOf(button))) is not { } next) return;
            robot.Tap(robot.PlaceOf(next));
            robot.Run(1.2f);
        }
    }

    /// <summary>Answers and closes what is open, until nothing lies over the town.</summary>
    public static void GoHome(Robot robot)
    {
        for (var looks = 0; looks < Patience && !Sight.IsTown; looks++)
        {
            if (Sight.Window is not { } window || window.IsCanCloseByBackKey()) robot.PressKey(Key.Escape);
            else if (window.Object.FindDeep("btnClose") is { IsActive: true } close) robot.Tap(robot.PlaceOf(close));
            else robot.Tap(Middle);
            robot.Run(0.6f);
            if (looks % 8 == 7) robot.Tap(Middle);
        }
    }

    private static string NameOf(SceneObject button) => $"{button.Parent?.Name}/{button.Name}";

    /// <summary>Those that nothing covers.</summary>
    private static IEnumerable<SceneObject> Buttons(Robot robot)
    {
        List<Button> buttons = [];
        foreach (var scene in Scenes.All) scene.Root.CollectInChildren(buttons);
        return buttons.Select(static button => button.Object)
            .Where(button => robot.PlaceOf(button) is { X: > 0 and < Screen.DesignWidth, Y: > 0 and < Screen.DesignHeight } place && Pointers.At(place)?.IsWithin(button) == true);
    }
}
