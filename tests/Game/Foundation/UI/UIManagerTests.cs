/*
 * Tests the life of windows under UIManager: opening, pausing below another, closing with and
 * without animation, hiding, destroying and changing cameras. Most tests open recording windows
 * and compare the calls they noted with the expected order. Time moves on when the Robot runs, so
 * an assertion straight after a call shows what happens at once, and one after a run shows what
 * the animations leave behind. Windows that throw are tested too, and the errors they log must be
 * taken before the test ends.
 */
namespace Game.Tests;

public sealed class UIManagerTests : WindowTest
{
    [Fact]
    public void AWindowIsMadeOnceAndOpenedAnewEachTime()
    {
        var window = UIManager.OpenUIWindow<FirstWindow>()!;
        Assert.Equal(["created", "open", "show"], window.Take());
        // Opening a window that is already on top gives null and adds no second one.
        Assert.Null(UIManager.OpenUIWindow<FirstWindow>());

        window.OnClickClose();
        Assert.Equal(["close"], window.Take());
        // The window leaves the count and the lookup at once, while its object turns inactive only
        // when the exit animation is over.
        Assert.Equal(0, UIManager.GetNormalUICount());
        Assert.Null(UIManager.GetUI<FirstWindow>());
        Robot.Run(1);
        Assert.False(window.Object.IsActive);

        // The closed window is used again, which is why "created" is missing from the calls that
        // follow.
        Assert.Same(window, UIManager.OpenUIWindow<FirstWindow>());
        Assert.Equal(["open", "show"], window.Take());
        Assert.False(window.IsClosed);
        Robot.Run(1);
        // Checks that the second entry ends fully opaque and at full size, whatever the exit
        // animation did to both.
        Assert.Equal(1, window.UIRoot!.Get<FadeGroup>()!.Alpha);
        Assert.Equal(Vector2.One, window.UIRoot.LocalScale);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AWindowWaitsBelowAnother(bool withAnimation)
    {
        var below = UIManager.OpenUIWindow<FirstWindow>()!;
        var above = UIManager.OpenUIWindow<SecondWindow>()!;
        // A window that gets covered is paused and inactive but stays open.
        Assert.Equal(UIWindowBase.WindowStatus.Pause, below.Status);
        Assert.False(below.Object.IsActive);
        Assert.Same(above, UIManager.UIStackManager.GetLastUI(UIType.Normal));

        below.Take();
        UIManager.CloseUIWindow(above, withAnimation);
        // The two ways of closing differ for the window below: with animation it is active again
        // at once and gets OnShow, without it it stays inactive and hears nothing.
        Assert.Equal(withAnimation, below.Object.IsActive);
        Assert.Equal(withAnimation ? ["show"] : [], below.Take());
    }

    [Fact]
    public void OneWindowFadesIntoTheNextAndTheNextAnswersAtOnce()
    {
        // One window is pure red and the other pure blue, so the two colour channels of a single
        // pixel tell how much of each is visible.
        Write("UI/FirstWindow/FirstWindow", """<panel class="FirstWindow" anchor="fill"><image name="uiRoot" anchor="fill" colour="ff0000"/></panel>""");
        Write("UI/SecondWindow/SecondWindow", """<panel class="SecondWindow" anchor="fill"><image name="uiRoot" anchor="fill" colour="0000ff" catchesPointer="true"/></panel>""");
        UIManager.OpenUIWindow<FirstWindow>();
        Robot.Run(1);
        Assert.Equal((255, 0), Look());
        var next = UIManager.OpenUIWindow<SecondWindow>()!;
        // No time has passed since the opening, yet the blend has begun: mostly red with a little
        // blue.
        var (red, blue) = Look();
        Assert.True(red is > 200 and < 255 && blue is > 0 and < 60);
        // The new window must take the pointer although it is still almost transparent.
        Assert.Same(next.UIRoot, Pointers.At(Screen.Size / 2));

        next.OnClickClose();
        (red, blue) = Look();
        // Closing this early starts from the faint blue reached so far instead of jumping to full
        // blue.
        Assert.True(red > 200 && blue is > 0 and < 60);
        Robot.Run(0.2f);
        Assert.Equal((255, 0), Look());

        (int Red, int Blue) Look()
        {
            using var picture = Robot.Picture();
            var middle = picture.GetPixel(picture.Width / 2, picture.Height / 2);
            return (middle.Red, middle.Blue);
        }
    }

    [Fact]
    public void ASlowWayOutEndsBeforeTheWindowIsClosed()
    {
        // The way out lasts 0.5 seconds: after 0.4 nothing has been called, after 0.6 both the
        // callback and OnClose have, in that order.
        var window = UIManager.OpenUIWindow<FirstWindow>()!;
        window.ExitTime = 0.5f;
        window.Take();
        UIManager.CloseUIWindow(window, true, closing => ((FirstWindow)closing).Calls.Add("callback"));
        Robot.Run(0.4f);
        Assert.Empty(window.Take());
        // Closing a window that is already on its way out is refused with an exception.
        Assert.Throws<InvalidOperationException>(() => UIManager.CloseUIWindow(window, true));
        Robot.Run(0.2f);
        Assert.Equal(["callback", "close"], window.Take());
    }

    [Fact]
    public void AllWindowsCanBeClosedAtOnce()
    {
        var paused = UIManager.OpenUIWindow<FirstWindow>()!;
        var leaving = UIManager.OpenUIWindow<SecondWindow>()!;
        // The first FirstWindow is paused below another window, so this call makes a second
        // instance rather than giving null.
        var another = UIManager.OpenUIWindow<FirstWindow>()!;
        Assert.NotSame(paused, another);
        another.OnClickClose();
        // A way out of one second keeps this window in the middle of closing when CloseAllUI
        // arrives.
        leaving.ExitTime = 1;
        leaving.OnClickClose();

        UIManager.CloseAllUI(false);
        Assert.Equal(0, UIManager.GetNormalUICount());
        // Runs past that second, so that a leftover exit animation would have had time to close
        // the window again.
        Robot.Run(2);
        Assert.All((UIWindowBase[])[paused, leaving, another], window => Assert.False(window.Object.IsActive));
        Assert.All((UIWindowBase[])[paused, leaving, another], window => Assert.Equal(UIWindowBase.WindowStatus.Close, window.Status));
        // Passes only if "close" was noted exactly once, not by CloseAllUI and the animation both.
        Assert.Single(leaving.Calls, "close");
    }

    [Fact]
    public void OthersCanFollowTheLifeOfWindows()
    {
        List<string> steps = [];
        // A listener that throws must not stop the opening or the other listeners; its error is
        // logged and taken at the end.
        UISystemEvent.RegisterEvent(nameof(SecondWindow), UIEvent.OnOpen, static _ => throw new InvalidOperationException("nosy"));
        foreach (var step in Enum.GetValues<UIEvent>())
            UISystemEvent.RegisterEvent(nameof(FirstWindow), step, _ => steps.Add($"{step}"[2..]));
        // Listeners for all windows run before those for one window, so the key FirstWindow0 comes
        // ahead of "Open" in the expected steps.
        UISystemEvent.RegisterAllUIEvent(UIEvent.OnOpen, window => steps.Add(window.UIEventKey));

        var first = UIManager.OpenUIWindow<FirstWindow>()!;
        UIManager.OpenUIWindow<SecondWindow>()!.OnClickClose();
        first.OnClickClose();
        UIManager.DestroyAllUI();

        // The leading "On" is cut from the event names. The second pair of enter steps belongs to
        // the first window coming back after SecondWindow closed; that window adds just its key,
        // as the other listeners follow FirstWindow alone.
        Assert.Equal(
            "Init FirstWindow0 Open StartEnterAnim CompleteEnterAnim StartPauseAnim CompletePauseAnim SecondWindow0 " +
            "StartEnterAnim CompleteEnterAnim StartExitAnim CompleteExitAnim Close Destroy", string.Join(' ', steps));
        Assert.Contains("nosy", Assert.Single(TakeTrouble()));
    }

    [Fact]
    public void AHiddenWindowStaysOpenAndADestroyedOneIsMadeAnew()
    {
        var first = UIManager.OpenUIWindow<FirstWindow>()!;
        UIManager.HideOtherUI(nameof(SecondWindow));
        Assert.False(first.Object.IsActive);
        // Showing brings back the hidden instance, so hiding did not close it.
        Assert.Same(first, UIManager.ShowUI(nameof(FirstWindow)));
        Assert.True(first.Object.IsActive);

        UIManager.OpenUIWindow<SecondWindow>();
        var second = UIManager.OpenUIWindow<FirstWindow>()!;
        Assert.Same(second, UIManager.GetUIWindowByEventKey("FirstWindow1"));
        UIManager.DestroyUI(first);
        // Number 0 is free again after the destroying, but while number 1 lives the next window
        // gets 2, so keys do not repeat.
        Assert.Equal(2, UIManager.CreateUIWindow<FirstWindow>().UIID);

        UIManager.DestroyAllUI();
        Assert.Equal(0, UIManager.GetNormalUICount());
        Assert.True(second.IsDestroyed);
        // Once all windows are destroyed, counting starts at 0 again.
        Assert.Equal(0, UIManager.OpenUIWindow<FirstWindow>()!.UIID);
    }

    [Fact]
    public void AWindowCanGoBeforeAnotherCamera()
    {
        var manager = File.ReadAllLines(Path.Combine(DataFolder, "UI/UIManager.xml"));
        // Builds a manager with two cameras: all lines but the closing tag, then all but the
        // opening tag with the camera renamed. The result has the body twice inside one root
        // element.
        Write("UI/UIManager", string.Concat([.. manager[..^1], string.Concat(manager[1..]).Replace("\"Windows\"", "\"Above\"")]));
        var window = UIManager.OpenUIWindow<FirstWindow>()!;
        Assert.Equal(["Windows", "Above"], UIManager.GetCameraNames());

        UIManager.ChangeUICamera(window, "Above");
        // The nearest camera data above the window in the tree shows which camera it now hangs
        // under.
        Assert.Same(UIManager.GetCamera("Above").View, window.Object.GetInParents<UICameraData>()!.Object);
        UIManager.ResetUICamera(window);
        Assert.Same(UIManager.Instance.UICamera.View, window.Object.GetInParents<UICameraData>()!.Object);
        Assert.Throws<ArgumentException>(() => UIManager.ChangeUICamera(window, "Below"));
    }

    [Fact]
    public void ABrokenWindowCanStillBeClosed()
    {
        var window = UIManager.OpenUIWindow<BrokenWindow>()!;
        // Both exceptions, from OnOpen and from the entry animation, are logged instead of
        // reaching the caller, who still gets the window.
        Assert.Equal(2, TakeTrouble().Length);
        window.OnClickClose();
        Assert.Equal(0, UIManager.GetNormalUICount());
    }

    [Fact]
    public void AWindowFollowsEventsUntilItIsClosed()
    {
        var window = UIManager.OpenUIWindow<FirstWindow>()!;
        window.AddEventListener(GameEventEnum.CoinChange);
        // Listening twice to the same event must still give a single refresh.
        window.AddEventListener(GameEventEnum.CoinChange);
        window.Take();
        GlobalEvent.DispatchEvent(GameEventEnum.CoinChange);
        Assert.Equal(["refresh"], window.Take());
        window.OnClickClose();
        // Discards the "close" entry, so that the list is empty unless the event still gets
        // through.
        window.Take();
        GlobalEvent.DispatchEvent(GameEventEnum.CoinChange);
        Assert.Empty(window.Take());
    }
}
