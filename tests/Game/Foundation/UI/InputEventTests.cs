/*
 * Tests how clicks and other gestures in a window become events and reach their listeners. The
 * constructor writes a small SecondWindow with two buttons, a touch area and a list, and opens it.
 * The tests then add listeners through the window or InputManager, act with Robot, and compare
 * what was heard. Listeners are kept by a key of window, object, parameter and gesture, so buttons
 * can share them, and they end with their window.
 */
namespace Game.Tests;

public sealed class InputEventTests : WindowTest
{
    private readonly List<string> heard = [];
    private readonly SecondWindow window;

    public InputEventTests()
    {
        // Written before the window is opened, which reads it. Only "close" has a handler of its
        // own, and the content of the list is 2000 high in a frame of 400, so that there is
        // something to scroll.
        Write("UI/SecondWindow/SecondWindow",
            """
            <panel class="SecondWindow">
              <button name="close" at="0 600" size="200 200" click="OnClickClose"/>
              <button name="buy" at="0 300" size="200 200"/>
              <touch name="pad" size="200 200"/>
              <scroll name="list" at="0 -500" size="400 400"><panel anchor="top-wide" pivot="0.5 1" size="0 2000"/></scroll>
            </panel>
            """);
        window = UIManager.OpenUIWindow<SecondWindow>()!;
        Robot.Run(0.5f);
    }

    [Fact]
    public void AClickReachesTheListenersOfItsKeyThenAllOthersWhoeverFails()
    {
        // Added first but heard last: listeners of the key come first, then those of the gesture,
        // then this one.
        InputManager.OnEveryEventDispatch += input => heard.Add(input.EventKey);
        InputManager.AddAllEventListener(InputUIEventType.Click, _ => heard.Add("click"));
        InputManager.AddAllEventListener(InputUIEventType.Drag, _ => heard.Add("drag"));
        window.AddOnClickListener("close", _ => throw new InvalidOperationException("no way"));
        // Hears that the window is closed, so the handler from the template ran before the
        // listeners. The listener that throws stands before it and must not keep it from its turn.
        window.AddOnClickListener("close", _ => heard.Add($"closed: {window.IsClosed}"));

        Click("close");

        Assert.Equal(["closed: True", "click", "SecondWindow0.close..Click"], heard);
        Assert.Contains("no way", Assert.Single(TakeTrouble()));
    }

    [Fact]
    public void ButtonsOfOneKeyShareTheirListenersUntilThoseAreTakenBack()
    {
        // A named function, because removing a listener needs the same method that was added.
        void First(InputUIEvent input) => heard.Add("first " + input.Param);
        var other = window.GetObject("buy").Copy();
        (other.Name, other.Rect!.AnchoredPosition) = ("other", new Vector2(300, 300));
        window.AddOnClickListener("buy", First, "7");
        // Enters the copy under the key of "buy" with the same parameter, so a click on either
        // button reaches both listeners.
        window.AddOnClickListenerByCreate(other.Get<Button>()!, "buy", input => heard.Add("second " + input.Param), "7");

        Click("buy");
        Click("other");
        Assert.Equal(["first 7", "second 7", "first 7", "second 7"], heard);

        heard.Clear();
        window.RemoveOnClickListener("buy", First, "7");
        // Taking back a listener that is no longer there is an error, so each removal needs its
        // own addition.
        Assert.Throws<ArgumentException>(() => window.RemoveOnClickListener("buy", First, "7"));
        Click("buy");
        Click("close");
        // Opened again after closing. The listener added for the copy must not have survived that,
        // so nothing is heard from either button.
        UIManager.OpenUIWindow<SecondWindow>();
        Click("other");
        Assert.Empty(heard);
    }

    [Fact]
    public void NothingComesOfAClickWhileEventsAreOff()
    {
        window.AddOnClickListener("close", _ => heard.Add("click"), "7");
        // Stops the button's own handler as well as the listeners, which is why the window is
        // still open afterwards.
        InputUIEventProxy.IsActive = false;

        Click("close");

        Assert.True(window.IsOpen);
        Assert.Empty(heard);
    }

    [Fact]
    public void OtherGesturesAreEventsToo()
    {
        var places = new Dictionary<InputUIEventType, Vector2>();
        // Listens to each type of gesture, so that an unexpected one would be noticed too.
        // Scrolling comes from the list, the others from the pad.
        foreach (var type in Enum.GetValues<InputUIEventType>())
            window.AddInputListener(type, type == InputUIEventType.Scroll ? "list" : "pad", input => places[input.Type] = input.Position);
        InputManager.OnEveryEventDispatch += input => heard.Add($"{input.Type}");
        var (pad, list) = (Robot.PlaceOf(window.GetObject("pad")), Robot.PlaceOf(window.GetObject("list")));
        var way = new Vector2(0, -80);

        Robot.Press(pad);
        // Long enough for a long press. The release then gives PressUp but no Click.
        Robot.Run(2.5f);
        Robot.Release(pad);
        Assert.Equal(["PressDown", "LongPress", "PressUp"], heard);

        heard.Clear();
        Robot.Swipe(pad, pad + way);
        Robot.Swipe(list, list + way);
        // Drag and Scroll repeat while the finger moves, so repeats are dropped, and so are the
        // presses that go with each swipe.
        Assert.Equal(["BeginDrag", "Drag", "EndDrag", "Scroll"], heard.Distinct().Where(static type => !type.StartsWith("Press")));
        Assert.Equal(pad + way, places[InputUIEventType.Drag]);
        Assert.NotEqual(Vector2.Zero, places[InputUIEventType.Scroll]);
    }

    private void Click(string button)
    {
        Robot.Tap(button);
        // A button clicks only when it has sprung back, so the result can't be checked right after
        // the tap.
        Robot.Run(0.3f);
    }
}
