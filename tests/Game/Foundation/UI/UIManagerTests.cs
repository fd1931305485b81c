namespace Game.Tests;

public sealed class UIManagerTests : WindowTest
{
    [Fact]
    public void AWindowIsMadeOnceAndOpenedAnewEachTime()
    {
        var window = UIManager.OpenUIWindow<FirstWindow>()!;
        Assert.Equal(["created", "open", "show"], window.Take());
        Assert.Null(UIManager.OpenUIWindow<FirstWindow>());

        window.OnClickClose();
        Assert.Equal(["close"], window.Take());
        Assert.Equal(0, UIManager.GetNormalUICount());
        Assert.Null(UIManager.GetUI<FirstWindow>());
        Robot.Run(1);
        Assert.False(window.Object.IsActive);

        Assert.Same(window, UIManager.OpenUIWindow<FirstWindow>());
        Assert.Equal(["open", "show"], window.Take());
        Assert.False(window.IsClosed);
        Robot.Run(1);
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
        Assert.Equal(UIWindowBase.WindowStatus.Pause, below.Status);
        Assert.False(below.Object.IsActive);
        Assert.Same(above, UIManager.UIStackManager.GetLastUI(UIType.Normal));

        below.Take();
        UIManager.CloseUIWindow(above, withAnimation);
        Assert.Equal(withAnimation, below.Object.IsActive);
        Assert.Equal(withAnimation ? ["show"] : [], below.Take());
    }

    [Fact]
    public void ASlowWayOutEndsBeforeTheWindowIsClosed()
    {
        var window = UIManager.OpenUIWindow<FirstWindow>()!;
        window.ExitTime = 0.5f;
        window.Take();
        UIManager.CloseUIWindow(window, true, closing => ((FirstWindow)closing).Calls.Add("callback"));
        Robot.Run(0.4f);
        Assert.Empty(window.Take());
        Assert.Throws<InvalidOperationException>(() => UIManager.CloseUIWindow(window, true));
        Robot.Run(0.2f);
        Assert.Equal(["callback", "close"], window.Take());
    }

    [Fact]
    public void AllWindowsCanBeClosedAtOnce()
    {
        var paused = UIManager.OpenUIWindow<FirstWindow>()!;
        var leaving = UIManager.OpenUIWindow<SecondWindow>()!;
        var another = UIManager.OpenUIWindow<FirstWindow>()!;
        Assert.NotSame(paused, another);
        another.OnClickClose();
        leaving.ExitTime = 1;
        leaving.OnClickClose();

        UIManager.CloseAllUI(false);
        Assert.Equal(0, UIManager.GetNormalUICount());
        Robot.Run(2);
        Assert.All((UIWindowBase[])[paused, leaving, another], window => Assert.False(window.Object.IsActive));
        Assert.All((UIWindowBase[])[paused, leaving, another], window => Assert.Equal(UIWindowBase.WindowStatus.Close, window.Status));
        Assert.Single(leaving.Calls, "close");
    }

    [Fact]
    public void ABrokenWindowCanStillBeClosed()
    {
        var window = UIManager.OpenUIWindow<BrokenWindow>()!;
        Assert.Equal(2, TakeTrouble().Length);
        window.OnClickClose();
        Assert.Equal(0, UIManager.GetNormalUICount());
    }

    [Fact]
    public void AWindowFollowsEventsUntilItIsClosed()
    {
        var window = UIManager.OpenUIWindow<FirstWindow>()!;
        window.AddEventListener(GameEventEnum.CoinChange);
        window.AddEventListener(GameEventEnum.CoinChange);
        window.Take();
        GlobalEvent.DispatchEvent(GameEventEnum.CoinChange);
        Assert.Equal(["refresh"], window.Take());
        window.OnClickClose();
        window.Take();
        GlobalEvent.DispatchEvent(GameEventEnum.CoinChange);
        Assert.Empty(window.Take());
    }
}
