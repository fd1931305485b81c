/*
 * Tests single widgets, such as bars, zoomed maps, animated buttons, sliding parts and bubbles,
 * mostly without a window around them. Make writes a piece of markup as a template, creates it in
 * the normal window layer and returns the object, on which a test then acts by code or by pointer.
 * The Robot runs the time that an animation needs before the result is compared.
 */
namespace Game.Tests;

public sealed class WidgetTests : WindowTest
{
    /// <summary>
    /// The full bar is 400 wide, so 3 of 8 gives 150. A value of 9 is capped to 8, the share 12.5%
    /// is cut to 12%, and a maximum of 0 gives an empty bar instead of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(false, 3, 8, 150, "3/8")]
    [InlineData(false, 9, 8, 400, "8/8")]
    [InlineData(true, 1, 8, 50, "12%")]
    [InlineData(true, 5, 0, 0, "0%")]
    public void ABarShowsItsValue(bool asPercentage, float value, float maximum, float width, string text)
    {
        var bar = Make("<image class=\"ProgressBar\"><image name=\"bar\" size=\"400 30\"/><text name=\"perTxtTMP\"/></image>").Get<ProgressBar>()!;
        var reached = 0;
        bar.InitData(asPercentage, () => reached++);
        bar.SetMaxValue(maximum, isReset: true);
        bar.SetValue(value, isAni: true);
        Robot.Run(0.6f);
        // The callback runs once in all rows, even for bars that are not full, so it marks the end
        // of the animation. GetIsCom tells whether the maximum was reached, which also holds for 5
        // of 0.
        Assert.Equal((1, value >= maximum), (reached, bar.GetIsCom()));
        Assert.Equal(width, bar.Bar.Size.X);
        Assert.Equal(text, bar.PerTxtTMP!.Value);
    }

    [Fact]
    public void AMapIsSeenAsAWholeOrFromNearBy()
    {
        // The view is 1000 wide and the content 1250, so the smallest scale is 1000 / 1250 = 0.8,
        // at which the whole width fits.
        const string Map = "<scroll class=\"ContentZoomController\" size=\"1000 1000\" wheelStep=\"0\" horizontal=\"true\"><panel size=\"1250 2000\"/></scroll>";
        var view = Make(Map);
        var content = view.Children[0];
        Turn(1);
        Assert.Equal(2, content.LocalScale.X);
        view.Get<ScrollView>()!.Place = Vector2.Zero;
        Turn(-1);
        Assert.Equal(0.8f, content.LocalScale.X);
        // At 0.8 the content is 1600 high in a view of 1000. Of the 600 that stick out, half lies
        // on either side, so 300 is the edge of the scrolling range.
        Assert.Equal(new Vector2(0, 300), content.Rect!.AnchoredPosition);

        // The next visit begins as the last one ended.
        var next = Make(Map);
        Robot.Run(0.1f);
        Assert.Equal(0.8f, next.Children[0].LocalScale.X);

        void Turn(float notches)
        {
            Stage.Handle(new InputEvent(InputKind.Wheel) { Position = Robot.PlaceOf(view), Wheel = notches });
            Robot.Run(0.5f);
        }
    }

    [Fact]
    public void AButtonBreathesUntilItIsPressed()
    {
        var button = Make("<touch class=\"ButtonAnimation Breathe\" size=\"400 400\"><image name=\"glow\"/></touch>");
        Robot.Run(0.5f);
        // Half a second in, the button is at its largest and the glow fully visible; at 1.1
        // seconds it has shrunk below its normal size.
        Assert.Equal((1.04f, 1), (button.Swell, button.Get<Breathe>()!.Glow!.Alpha));
        Robot.Run(0.6f);
        Assert.InRange(button.Swell, 0.97f, 0.98f);
        // Pressed and not released, so the range below is that of a button held down.
        Robot.Press(Robot.PlaceOf(button));
        Robot.Run(1);
        Assert.InRange(button.Swell, 0.87f, 0.94f);
    }

    [Fact]
    public void AButtonWithAnimatedArtChangesHowItDrawsAttention()
    {
        var button = Make("""
            <touch class="ButtonAnimation" size="400 400"><panel name="animation" class="Skeleton"><animation name="stand" length="1"/><animation name="jump" length="1"/></panel></touch>
            """).Get<ButtonAnimation>()!;
        // One button goes through the rows in turn, so a row also checks that nothing of the
        // previous one is left, such as the breathing. Anim plays "jump" even without a name,
        // while Static stays with "stand" even when given one.
        foreach (var (type, animation, played, isBreathing) in new[]
        {
            (BtnType.Breathe, "jump", "jump", true), (BtnType.Anim, "", "jump", false), (BtnType.Static, "", "stand", false), (BtnType.Static, "jump", "stand", false),
            (BtnType.None, "jump", "jump", false)
        })
        {
            button.SetType(type, animation);
            Robot.Run(0.5f);
            Assert.Equal((played, isBreathing), (button.Animation!.Current, button.Object.Swell > 1.03f));
        }

        var plain = Make("<touch class=\"ButtonAnimation\" size=\"400 400\"/>").Get<ButtonAnimation>()!;
        // This button has no animated art, so breathing with a named animation falls back to
        // Static.
        plain.SetType(BtnType.Breathe, "jump");
        Assert.Equal(BtnType.Static, plain.BtnType);
    }

    [Fact]
    public void PartsOfAWindowSlideInAndOut()
    {
        Write("UI/FirstWindow/FirstWindow", """
            <panel class="FirstWindow"><panel name="uiRoot" size="800 800"><image name="left" class="SlidePart" from="Left" at="30 0"/><image name="late" class="SlidePart" from="Up" delay="0.5"/></panel></panel>
            """);
        Templates.Open(DataFolder);
        var window = UIManager.OpenUIWindow<FirstWindow>()!;
        // Parts start 1000 away from their place on the side they come from: 30 - 1000 = -970 for
        // the left one. They must be there before any time has passed, or they would flash at
        // their final place.
        Assert.Equal((new Vector2(-970, 0), new Vector2(0, 1000)), (PlaceOf("left"), PlaceOf("late")));
        Robot.Run(0.45f);
        // The range reaches beyond the final 30, so a slight overshoot is allowed.
        Assert.InRange(PlaceOf("left").X, 20, 45);
        Robot.Run(1);
        Assert.Equal((new Vector2(30, 0), Vector2.Zero), (PlaceOf("left"), PlaceOf("late")));
        window.OnClickClose();
        Robot.Run(0.2f);
        Assert.True(PlaceOf("left").X < -300);
        Robot.Run(0.4f);
        Assert.False(window.Object.IsActive);

        Vector2 PlaceOf(string part) => window.Object.FindDeep(part)!.Rect!.AnchoredPosition;
    }

    [Fact]
    public void ABubblePointsAtWhatWasTappedUntilTheNextPress()
    {
        // Uses the game's own frame, so the numbers below depend on that file.
        Write("UI/Balloon.frame", File.ReadAllText(Path.Combine(Resources.Folder, "templates/UI/Balloon.frame.xml")));
        var view = Make("<panel anchor=\"fill\"><touch name=\"high\" at=\"500 850\"/><touch name=\"low\" at=\"0 -850\"/><frame path=\"UI/Balloon\" size=\"400 200\"/></panel>");
        var balloon = view.GetInChildren<Balloon>()!;
        foreach (var name in (string[])["high", "low"]) view.Find(name)!.Add<ButtonAnimation>().Click += () => balloon.PointAt(view.Find(name)!);
        Tap("high");
        // The bubble's middle lies 184 from the tapped part towards the centre of the screen: 850
        // - 184 = 666, below the high one and above the low one. Sideways it moves in from 500 to
        // 320.
        Assert.Equal(new Vector2(320, 666), Middle());
        Tap("low");
        Assert.Equal(new Vector2(0, -666), Middle());
        Tap("low");
        Assert.False(balloon.IsShown);
        // Whoever taps twice wants the same.
        foreach (var isShown in (bool[])[true, false, true])
        {
            // No time runs between the two taps, so they count as one and the bubble changes its
            // state once per pair.
            for (var tap = 0; tap < 2; tap++) Robot.Tap("low");
            Assert.Equal(isShown, balloon.IsShown);
            Robot.Run(0.4f);
        }
        Robot.Tap(new Vector2(100, 900));
        Assert.False(balloon.IsShown);

        void Tap(string name)
        {
            Robot.Tap(name);
            Robot.Run(0.4f);
        }

        Vector2 Middle()
        {
            var rect = balloon.Body;
            // The body's middle goes through world coordinates into those of the balloon's object,
            // and rounding removes small float errors.
            var middle = balloon.Object.ToLocal(rect.Object.ToWorld((rect.Min + rect.Max) / 2));
            return new Vector2(MathF.Round(middle.X), MathF.Round(middle.Y));
        }
    }

    private SceneObject Make(string element)
    {
        Write("Widget", $"<panel anchor=\"fill\">{element}</panel>");
        Templates.Open(DataFolder);
        // Creates the layers first, since no window has been opened and the parent is looked up by
        // name in the next line.
        UIManager.Init();
        return Templates.Create("Widget", Robot.Find("normalLayerParent"))!.Children[0];
    }
}
