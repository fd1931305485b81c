/*
 * Plays through the interface's controls as a player would: toggles, sliders, buttons, lists,
 * scroll bars and text fields. Fingers come from the base class, and each of their events also
 * runs one step of the loop, while Run lets motions go on between them. Typed text goes through a
 * Robot or straight to the field. Where the order or number of events matters, handlers write them
 * into the story, which the test then compares as a whole.
 */
namespace Engine.Tests;

public sealed class ControlTests : InterfaceTest
{
    private readonly List<string> story = [];

    [Fact]
    public void InAGroupTheOldToggleReportsOffBeforeTheNewOneReportsOn()
    {
        var group = Make("group", Vector2.Zero, new Vector2(900, 200));
        group.Add<ToggleGroup>();
        var (a, b) = (Switch("a", -200), Switch("b", 200));
        a.IsOn = true;
        // Drops what switching a on has reported, so that only the tap's events are compared.
        story.Clear();

        Tap(200, 0);
        Assert.Equal(["a False", "b True"], story);
        // A second tap on the toggle that is on must leave it on, so the group isn't left without
        // a choice.
        Tap(200, 0);
        Assert.True(b.IsOn);

        Toggle Switch(string name, float x)
        {
            var obj = Make(name, new Vector2(x, 0), new Vector2(100, 100), group);
            obj.Add<Image>().CatchesPointer = true;
            var toggle = obj.Add<Toggle>();
            toggle.Changed += on => story.Add($"{name} {on}");
            return toggle;
        }
    }

    [Fact]
    public void ASliderFollowsTheFingerAndStaysWithinItsEnds()
    {
        var obj = Make("slider", Vector2.Zero, new Vector2(400, 60));
        obj.Add<TouchArea>();
        var bar = Make("bar", Vector2.Zero, Vector2.Zero, obj).Rect!;
        var slider = obj.Add<Slider>();
        slider.Fill = bar;
        slider.Changed += value => story.Add($"{value:0.00}");
        // The slider reaches from -200 to 200, so -100 is a quarter of the way: value 0.25 and a
        // fill of 100 out of 400 pixels.
        Press(-100, 0);
        Assert.Equal(100, bar.Size.X, 0.01f);
        Move(100, 300);
        // Far outside the control, the finger still leads the slider, and the value is held at 1.
        Lift(900, 300);
        Assert.Equal(["0.25", "0.75", "1.00"], story);
    }

    [Theory]
    [InlineData("it pops up")]
    [InlineData("it pops up once more")]
    [InlineData("its motions are ended")]
    [InlineData("it is hidden for a moment")]
    [InlineData("an animation lets it grow")]
    [InlineData("it vanishes")]
    public void AButtonComesToRestAtItsOwnSizeWhateverHappensWhileAFingerIsOnIt(string what)
    {
        var obj = Make("button", Vector2.Zero, new Vector2(400, 400));
        obj.Add<Image>().CatchesPointer = true;
        obj.Add<Button>();
        // One corner in world space tells both place and size, so it serves as the measure of rest
        // for every case below.
        var corner = obj.ToWorld(Vector2.One);
        // Whoever presses lets go before, while or after the button has given way.
        foreach (var held in new[] { 0, 0.05f, 0.3f })
        {
            if (what.StartsWith("it pops up")) obj.PopFrom(0.3f, 0.25f);
            if (what == "an animation lets it grow")
            {
                obj.LocalScale = new Vector2(0.3f);
                obj.ScaleTo(1, 0.3f);
            }
            Press(0, 0);
            Run(held);
            if (what == "it pops up once more") obj.PopFrom(0.3f, 0.25f);
            if (what == "its motions are ended") Tween.Kill(obj);
            if (what == "it is hidden for a moment") obj.SetActive(false);
            if (what == "it vanishes") obj.PopAway(0.15f);
            Lift(0, 0);
            // Ends the motion that letting go has started too, so the button has to find its size
            // without any tween running on.
            if (what == "its motions are ended") Tween.Kill(obj);
            // Brings the hidden button back. A vanishing one is still on its way out or already
            // gone; only if it is still shrinking does it go on to hide itself during the next
            // run.
            obj.SetActive(true);
            Run(0.5f);
            Assert.Equal((corner, what != "it vanishes"), (obj.ToWorld(Vector2.One), obj.ActiveSelf));
            obj.SetActive(true);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AListIsPulledThrownAndComesBackFromItsEnds(bool elastic)
    {
        var (scroll, content) = MakeScroll(1000);
        scroll.Elastic = elastic;
        Run(0.1f);
        Assert.Equal(1, scroll.Place.Y);

        Press(0, 0);
        Move(0, 100);
        Assert.Equal(86, content.AnchoredPosition.Y, 0.01f);
        Lift(0, 100);
        var letGo = content.AnchoredPosition.Y;
        Run(0.3f);
        Assert.True(content.AnchoredPosition.Y > letGo + 20, "it should glide on");

        scroll.Place = new Vector2(0, 1);
        Press(0, 0);
        Move(0, -200);
        // An elastic list gives way beyond its end but by less than the finger's 200 pixels. A
        // stiff one stays at 0. Both must rest at 0 afterwards.
        Assert.InRange(content.AnchoredPosition.Y, elastic ? -199 : 0, elastic ? -50 : 0);
        Lift(0, -200);
        Run(2);
        Assert.Equal(0, content.AnchoredPosition.Y, 0.01f);

        scroll.Place = Vector2.Zero;
        // Place is 1 at the top and 0 at the bottom, where content of 1000 in a view of 400 has
        // moved up by 600.
        Assert.Equal(600, content.AnchoredPosition.Y, 0.01f);
        Assert.Equal(0, scroll.Place.Y, 0.01f);
    }

    [Fact]
    public void CatchingAGlidingListDoesNotClickItsRow()
    {
        var (_, content) = MakeScroll(9000);
        content.Object.Add<TouchArea>();
        content.Object.Add<Button>().Click += () => story.Add("click");
        Press(0, 0);
        Move(0, 50);
        Move(0, 150);
        Lift(0, 150);
        // The list still glides from the throw, so this tap only catches it. The same tap on the
        // resting list below is a click.
        Tap(0, 0);
        Run(0.1f);
        Assert.Empty(story);
        Tap(0, 0);
        Run(0.1f);
        Assert.Equal(["click"], story);
    }

    [Fact]
    public void TheWheelStopsAtTheEndAndShortContentRestsAtTheTop()
    {
        var (scroll, content) = MakeScroll(1000);
        for (var i = 0; i < 9; i++)
        {
            Stage.Handle(new InputEvent(InputKind.Wheel) { Position = Pixel(0, 0), Wheel = -1 });
            Run(0.5f);
        }
        Assert.Equal(600, content.AnchoredPosition.Y, 0.6f);

        // Content shorter than the view has nowhere to scroll, so it must come back from 600 to
        // the top.
        content.SizeDelta = new Vector2(300, 100);
        Run(2);
        Assert.Equal(0, content.AnchoredPosition.Y, 0.01f);
        Assert.Equal(1, scroll.Place.Y);
    }

    [Fact]
    public void ASpunWheelGoesAsFarAsItsNotchesOneByOne()
    {
        var (scroll, content) = MakeScroll(5000);
        for (var i = 0; i < 5; i++)
        {
            Stage.Handle(new InputEvent(InputKind.Wheel) { Position = Pixel(0, 0), Wheel = -1 });
            // Only one step passes between notches, so each comes while the motion of the last is
            // under way. What is left of that motion must be added, not dropped.
            Loop.Step();
        }
        Run(1);
        Assert.Equal(5 * scroll.WheelStep, content.AnchoredPosition.Y, 1f);
    }

    [Fact]
    public void AScrollBarShowsTheViewAndIsPulled()
    {
        var (scroll, content) = MakeScroll(1600);
        var track = Make("track", new Vector2(200, 0), new Vector2(20, 400));
        track.Add<TouchArea>();
        var bar = track.Add<ScrollBar>();
        (bar.View, bar.Handle) = (scroll, Make("handle", Vector2.Zero, new Vector2(20, 20), track).Rect!);
        Run(0.1f);
        // The view shows 400 of 1600, so the handle takes a quarter of the 400 track, which is
        // 100. At the top its middle is 200 - 50 = 150.
        Assert.Equal((100, 150), (bar.Handle.Size.Y, bar.Handle.Object.LocalPosition.Y));

        Press(200, 170);
        // The handle can travel 400 - 100 = 300 and is pulled by 150. Half the way is half of the
        // content's 1200.
        Move(200, 20);
        Assert.Equal(600, content.AnchoredPosition.Y, 1f);
        Lift(200, -900);
        Assert.Equal(1200, content.AnchoredPosition.Y, 1f);
        // A tap on the track takes the handle's middle there, here to half way.
        Tap(200, 0);
        Assert.Equal(600, content.AnchoredPosition.Y, 1f);

        content.SizeDelta = new Vector2(300, 100);
        Run(1);
        Assert.False(bar.Handle.Object.IsActive);
    }

    [Fact]
    public void ALongPressIsNoClick()
    {
        var obj = Make("button", Vector2.Zero, new Vector2(200, 200));
        obj.Add<TouchArea>();
        obj.Add<Button>().Click += () => story.Add("click");
        obj.Add<LongPress>().Held += () => story.Add("held");
        Press(0, 0);
        Run(0.9f);
        // Held for 0.9 s it is still a click. After 3 s it counts as held, and letting go adds no
        // click.
        Lift(0, 0);
        Run(0.5f);
        Assert.Equal(["click"], story);
        Press(0, 0);
        Run(3);
        Lift(0, 0);
        Assert.Equal(["click", "held"], story);
        Press(0, 0);
        Move(200, 0);
        // The finger has slid off the button, so however long it stays down, it must not count as
        // held.
        Move(300, 0);
        Run(3);
        Assert.Equal(["click", "held"], story);
    }

    [Fact]
    public void WritingGoesInWhereThePlayerPoints()
    {
        var obj = Make("name", Vector2.Zero, new Vector2(400, 80));
        obj.Add<Image>().CatchesPointer = true;
        var field = obj.Add<InputField>();
        field.MaxLength = 8;
        field.Submitted += value => story.Add(value);
        var robot = new Robot(Stage);
        robot.Type("lost");
        Assert.Equal("", field.Value);

        Tap(0, 0);
        Assert.NotNull(Stage.WritingPlace);
        robot.Type("abc\ndef");
        // Points before the first letter, so the next character goes to the front. The line break
        // typed before has become a space.
        Tap(-170, 0);
        robot.Type("你");
        Assert.Equal("你abc def", field.Value);
        robot.Type("too much");
        // The value already has 8 characters, the limit, so nothing more gets in.
        Assert.Equal("你abc def", field.Value);

        // The cursor stands behind the first character. Delete takes a, Right and Backspace take
        // b, and End, Left and Backspace take e.
        Type(Key.Delete, Key.Right, Key.Backspace, Key.End, Key.Left, Key.Backspace);
        Assert.Equal("你c df", field.Value);
        Type(Key.SelectAll, Key.Cut);
        Assert.Equal("", field.Value);
        Type(Key.Paste, Key.Paste);
        // Five characters pasted twice would make 10, so the second paste is cut after three.
        Assert.Equal("你c df你c ", field.Value);
        Type(Key.Home);
        Type(Key.Delete, Key.Delete, Key.Delete, Key.Delete);
        // Each of these characters takes two UTF-16 units. Four units are left, so two of the
        // three fit, and Backspace must remove a whole pair.
        robot.Type("𠂇𠂇𠂇");
        Type(Key.Backspace, Key.Left, Key.Right);
        Assert.Equal("𠂇f你c ", field.Value);

        // No font has these.
        robot.Type("⭐\uFE0F");
        Assert.Equal("𠂇f你c ", field.Value);

        Type(Key.Enter);
        Assert.Equal(["𠂇f你c "], story);
        Assert.Null(Stage.WritingPlace);

        void Type(params Key[] keys)
        {
            foreach (var key in keys) robot.PressKey(key);
        }
    }

    [Theory]
    [InlineData("A line that is longer than the field   ")]
    [InlineData("一二三四五六七八九十一二三四五六七八九十。")]
    public void TheCursorStaysInViewBehindWhateverALongLineEndsIn(string line)
    {
        var field = Make("name", Vector2.Zero, new Vector2(400, 80)).Add<InputField>();
        field.Focus();
        field.Type(line);
        var text = field.Object.GetInChildren<Text>()!;
        var area = text.Object.Parent!;
        // Measures the place behind the last character in the coordinates of the visible area. It
        // must lie within it even if the line ends in spaces or a wide full stop.
        Assert.InRange(area.ToLocal(text.Object.ToWorld(text.PlaceOf(line.Length))).X, 0, area.Rect!.Max.X);
    }

    [Fact]
    public void TheBackKeyLeavesATextFieldBeforeItReachesTheGame()
    {
        var field = Make("name", Vector2.Zero, new Vector2(400, 80)).Add<InputField>();
        field.Focus();
        var robot = new Robot(Stage);
        robot.PressKey(Key.Escape);
        // The first press only ends the writing; the game gets to see the second.
        Assert.False(Pointers.WentBack || field.HasFocus);
        robot.PressKey(Key.Escape);
        Assert.True(Pointers.WentBack);
    }

    /// <summary>
    /// Makes a view 300 by 400 with content hung from its top edge, so AnchoredPosition.Y is 0 at
    /// the top and grows as the list scrolls down. The content exists before the ScrollView is
    /// added.
    /// </summary>
    private (ScrollView, RectTransform) MakeScroll(float height)
    {
        var obj = Make("scroll", Vector2.Zero, new Vector2(300, 400));
        obj.Add<TouchArea>();
        var content = Make("content", Vector2.Zero, new Vector2(300, height), obj).Rect!;
        content.Pivot = content.AnchorMin = content.AnchorMax = new Vector2(0.5f, 1);
        content.AnchoredPosition = Vector2.Zero;
        return (obj.Add<ScrollView>(), content);
    }
}
