namespace Soak;

/// <summary>Taps what can be seen, and pulls lists and the land until it can.</summary>
internal sealed class Finger(Robot robot, Sights met)
{
    private const string GreenButton = "button-green";

    /// <summary>Looks at the screen, four a second, in which nothing has come of anything.</summary>
    private const int Patience = 240;

    /// <summary>Pixels that a pull covers at most, and that it takes until anything moves.</summary>
    private const float Reach = 700, Threshold = 14;

    /// <summary>Pixels to each side that have to be free as well: the button beside it may be larger when the finger is lifted, and the thing itself smaller.</summary>
    private const float Room = 16;

    /// <summary>Pixels from the middle of a thing to where else it may be tapped.</summary>
    private static readonly Vector2[] Asides = [new(0, 0), new(-50, 0), new(50, 0), new(0, -50), new(0, 50), new(-100, 0), new(100, 0), new(0, -100), new(0, 100)];

    private static readonly Vector2[] Around = [new(0, 0), new(-Room, 0), new(Room, 0), new(0, -Room), new(0, Room)];

    private static UIWindowBase? Top => UIManager.UIStackManager.GetLastUI(UIType.Normal);

    /// <summary>Taps a button, or whatever of a thing on the land answers.</summary>
    public void Tap(SceneObject thing)
    {
        for (var tries = 0; tries < 20; tries++)
        {
            if (FindPlace(thing) is { } place)
            {
                robot.Tap(place);
                // A price that has just come up takes no tap before somebody can have read it.
                robot.Run(0.5f);
                met.LookAround();
                return;
            }
            // A visitor who walked by took the last tap for himself.
            if (Top is { } other && !thing.IsWithin(other.Object)) Close(other);
            if (Pointers.At(robot.PlaceOf(thing))?.GetInParents<PopUpPanel>() is not null) robot.Swipe(new Vector2(900, 1200), new Vector2(800, 1200));
            PullIntoView(thing);
            // Somebody may stand in front of it.
            robot.Run(0.5f);
        }
        throw new InvalidOperationException($"{thing.Name} can't be tapped at {robot.PlaceOf(thing)}: {Pointers.At(robot.PlaceOf(thing))?.Name ?? "nothing"} is there");
    }

    public void TapGreen(UIWindowBase window) => Tap(GreenOf(window) ?? throw new InvalidOperationException($"{window.UIName} has no green button"));

    /// <summary>Taps something and waits for the window that it opens. Who walks may just get behind somebody else's bubble.</summary>
    public T Open<T>(SceneObject thing) where T : UIWindowBase
    {
        for (var tries = 0; tries < 3 && Top is not T; tries++) Tap(thing);
        return Await<T>();
    }

    public T Await<T>() where T : UIWindowBase
    {
        robot.RunUntil(static () => Top is T { Status: UIWindowBase.WindowStatus.Open }, typeof(T).Name);
        return (T)Top!;
    }

    public void Close(UIWindowBase window)
    {
        Tap(window.Object.FindDeep("btnClose")!);
        robot.RunUntil(() => !window.IsOpen, $"the end of {window.UIName}");
    }

    /// <summary>Reads and closes what has opened by itself, until nothing more comes.</summary>
    public void Settle()
    {
        var quiet = 0;
        for (var looks = 0; looks < Patience; looks++)
        {
            robot.Run(0.25f);
            met.LookAround();
            quiet = HomeScene.Instance is { IsInitEnd: true } && HomeScene.CheckIsCanShowWindow() ? quiet + 1 : 0;
            if (quiet == 4) return;
            if (quiet > 0 || looks % 4 != 3) continue;
            if (robot.Sees("optionCell")) robot.Tap("optionCell");
            else if (Top?.IsCanCloseByBackKey() == true) robot.PressKey(Key.Escape);
            else if (Top?.Object.FindDeep("btnClose") is { IsActive: true } close) robot.Tap(robot.PlaceOf(close));
            else if (Top is { } window && GreenOf(window) is { } green) robot.Tap(robot.PlaceOf(green));
            else robot.Tap(new Vector2(540, 960));
        }
        throw new TimeoutException($"nothing leads home from {Top?.UIName ?? "here"}");
    }

    private static SceneObject? GreenOf(UIWindowBase window)
    {
        List<ButtonAnimation> buttons = [];
        window.Object.CollectInChildren(buttons);
        return buttons.FindLast(static button => button.Get<Image>()?.Sprite?.Name == GreenButton)?.Object;
    }

    /// <summary>Somewhere on a thing where nothing else would take the tap.</summary>
    private Vector2? FindPlace(SceneObject thing)
    {
        List<Button> buttons = [];
        if (thing.Get<Button>() is { } own) buttons.Add(own);
        else thing.CollectInChildren(buttons);
        foreach (var button in buttons)
        {
            var middle = robot.PlaceOf(button.Object);
            foreach (var aside in Asides)
                if (middle + aside is { X: > 0 and < 1080, Y: > 0 and < 1920 } place && Around.All(step => Pointers.At(place + step)?.IsWithin(button.Object) == true)) return place;
        }
        return null;
    }

    private void PullIntoView(SceneObject thing)
    {
        if (thing.GetInParents<ScrollView>() is not { Content: { } content } scroll) return;
        var middle = robot.PlaceOf(scroll.Object);
        var way = middle - robot.PlaceOf(thing);
        // Beyond its edge a list only comes back.
        var here = content.Object.LocalPosition;
        way = (scroll.Nearest(here + way * new Vector2(1, -1)) - here) * new Vector2(1, -1);
        way *= new Vector2(scroll.Horizontal ? 1 : 0, scroll.Vertical ? 1 : 0);
        if (way.Length() < 2) return;
        way *= MathF.Min(Reach, way.Length() + Threshold) / way.Length();
        var start = middle - way / 2;
        robot.Press(start);
        for (var step = 1; step <= 12; step++) robot.Move(start + way * step / 12);
        // So that it doesn't glide on.
        robot.Run(0.2f);
        robot.Release(start + way);
    }
}
