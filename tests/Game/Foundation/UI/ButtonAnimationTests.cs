/*
 * Tests when a ButtonAnimation accepts a press and when its click happens. The constructor opens a
 * window, counts the clicks of its button and keeps the place of its middle, at which the tests
 * then tap. A press shrinks the button, and the click follows the release only when it has sprung
 * back, so a test must run some frames before it counts. The later tests are about timing: presses
 * are ignored just after something comes up, longer if the button is costly and the taps stay in
 * one place.
 */
namespace Game.Tests;

public sealed class ButtonAnimationTests : WindowTest
{
    private readonly FirstWindow window;
    private readonly ButtonAnimation button;
    private readonly Vector2 middle;
    private int clicks;

    public ButtonAnimationTests()
    {
        window = UIManager.OpenUIWindow<FirstWindow>()!;
        // The place is measured once, so the window gets half a second to open before that.
        Robot.Run(0.5f);
        button = (ButtonAnimation)Robot.Find("FirstWindowButton")!.Get<Button>()!;
        button.Click += () => clicks++;
        middle = Robot.PlaceOf(button.Object);
    }

    /// <param name="speed">Of the game. A finger is as quick as ever.</param>
    [Theory]
    [InlineData(1)]
    [InlineData(0.2f)]
    public void AButtonActsWhenItHasSprungBack(float speed)
    {
        Robot.Press(middle);
        Robot.Run(0.2f);
        Assert.Equal(0.9f, button.Object.Swell, 0.001f);
        Assert.True(ButtonAnimation.IsAnyHeld);
        Robot.Release(middle);
        Assert.False(ButtonAnimation.IsAnyHeld);
        Assert.Equal(0, clicks);
        // Slowed only after the release. The same 0.12 seconds have to be enough at a fifth of the
        // speed, so the springing back can't run on the game's clock.
        Clock.Scale = speed;
        Robot.Run(0.12f);
        Assert.Equal(1, clicks);
        Assert.True(window.IsClosed);
    }

    [Fact]
    public void OnlyOneButtonIsHeldAtATime()
    {
        var other = button.Object.Copy().Get<ButtonAnimation>()!;
        other.Object.Rect!.AnchoredPosition = new Vector2(0, 420);
        Robot.Press(Robot.PlaceOf(other.Object));
        // A second finger, told apart by its pointer number, while the first still holds the copy.
        // The button must neither shrink nor click.
        Stage.Handle(new InputEvent(InputKind.PointerDown) { Position = middle, Pointer = 1 });
        Robot.Run(0.2f);
        Stage.Handle(new InputEvent(InputKind.PointerUp) { Position = middle, Pointer = 1 });
        Robot.Run(0.2f);
        Assert.Equal(1, button.Object.Swell);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void ADisabledButtonIsDeafAndLetsGo()
    {
        Robot.Press(middle);
        // Disabling in the middle of a press also lets go of the button, so the release that
        // follows belongs to nothing and doesn't click.
        window.DisabledAllBtn();
        Assert.False(ButtonAnimation.IsAnyHeld);
        Robot.Release(middle);
        Robot.Tap(middle);
        Assert.Equal(0, clicks);

        window.EnableAllBtn();
        Robot.Tap(middle);
        Robot.Run(0.1f);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void WhatIsCostlyTakesNoPressInTheMomentInWhichItComesUp()
    {
        window.Object.SetActive(false);
        // Set while the window is hidden, because the deaf time begins when the button comes up.
        button.IsCostly = true;
        window.Object.SetActive(true);
        Assert.True(button.IsDeaf);
        Robot.Press(middle);
        Robot.Run(0.65f);
        Assert.Equal((1, false), (button.Object.Swell, ButtonAnimation.IsAnyHeld));
        // It could be heard by now, but this press began too early.
        Assert.False(button.IsDeaf);
        // A press that began in the deaf time stays without effect to its end. Only a new tap
        // counts.
        Robot.Release(middle);
        Robot.Run(0.2f);
        Assert.Equal(0, clicks);
        Robot.Tap(middle);
        Robot.Run(0.1f);
        Assert.Equal(1, clicks);
    }

    /// <summary>They haven't read what came up. A second later it is plain that they mean it.</summary>
    /// <param name="away">Pixels from the first tap to the others.</param>
    /// <param name="heard">The tap that is heard, counted from 1.</param>
    [Theory]
    [InlineData(0.1f, 0.3f, 0, 4)]
    [InlineData(0.3f, 0.5f, 0, 3)]
    [InlineData(0.3f, 0.5f, 60, 2)]
    [InlineData(0.3f, 0.7f, 0, 2)]
    [InlineData(0.5f, 0.5f, 0, 1)]
    public void WhoGoesOnTappingInOnePlaceBuysNothingForAWhile(float first, float between, float away, int heard)
    {
        // With 0.1 and 0.3, the taps fall 0.1, 0.4, 0.7 and 1.0 seconds after the button came up,
        // and the fourth is heard. A single tap at 0.5 is heard at once, but one at 0.8 isn't if
        // it follows another in the same place. If the first was 60 pixels away, it is.
        window.Object.SetActive(false);
        button.IsCostly = true;
        window.Object.SetActive(true);
        Robot.Run(first);
        var taps = 0;
        // Ends with the first click, so taps is then the number of the tap that was heard. The
        // limit of 9 keeps a button that never hears from looping for ever.
        while (clicks == 0 && taps++ < 9)
        {
            var place = middle + new Vector2(taps == 1 ? away : 0, 0);
            Robot.Press(place);
            Robot.Release(place);
            Robot.Run(between);
        }
        Assert.Equal(heard, taps);
    }

    /// <summary>The second half of a double tap was meant for what lay there before.</summary>
    /// <param name="away">Pixels between the taps.</param>
    [Theory]
    [InlineData(true, 0.2f, 0, 0)]
    [InlineData(true, 0.2f, 60, 1)]
    [InlineData(true, 0.5f, 0, 1)]
    [InlineData(false, 0.2f, 0, 1)]
    public void ADoubleTapDoesNotPressWhatComesUpBetweenItsHalves(bool comesUp, float between, float away, int heard)
    {
        window.Object.SetActive(false);
        // If the window isn't to come up between the taps, it is shown here already, and showing
        // it again below changes nothing.
        if (!comesUp) window.Object.SetActive(true);
        Robot.Run(0.1f);
        // With the window already open, the first tap goes 200 pixels aside so that it doesn't
        // click the button itself.
        var first = middle + new Vector2(away, comesUp ? 0 : 200);
        Robot.Press(first);
        Robot.Release(first);
        window.Object.SetActive(true);
        Robot.Run(between);
        Robot.Tap(middle);
        Robot.Run(0.1f);
        Assert.Equal(heard, clicks);
    }

    /// <summary>Nor what lay behind a window that the first half closed, though that was there all the time.</summary>
    /// <param name="between">Seconds from one tap to the next.</param>
    [Theory]
    [InlineData(0.3f, 0)]
    [InlineData(0.5f, 1)]
    public void ADoubleTapThatClosesAWindowDoesNotPressWhatLiesBehind(float between, int heard)
    {
        var behind = new SceneObject("behind", window.Object.Parent!);
        behind.AddRect().SetSize(new Vector2(800));
        behind.Add<TouchArea>();
        // Puts it first among its siblings and so beneath the window. It is large enough to cover
        // the place of the taps, but gets them only when the window is gone.
        behind.SiblingIndex = 0;
        var taps = 0;
        behind.Add<Button>().Click += () => taps++;
        for (var tap = 0; tap < 2; tap++)
        {
            Robot.Press(middle);
            Robot.Release(middle);
            Robot.Run(between);
        }
        // The first tap always clicks the window's button. The second is lost after 0.3 seconds
        // and reaches what lies behind after 0.5.
        Assert.Equal((1, heard), (clicks, taps));
    }

    [Fact]
    public void NothingIsClickedInAWindowThatHasClosed()
    {
        Robot.Press(middle);
        Robot.Release(middle);
        // Falls between the release and the springing back. The click that is still due must be
        // dropped with the window.
        UIManager.CloseAllUI(true);
        Robot.Run(0.5f);
        Assert.Equal(0, clicks);
    }
}
