/*
 * Carries out one random action at a time through the computer's robot and leaves a note of it in
 * the diary. Stumble rolls the dice, and the taps on buttons go through ChooseButton, which weighs
 * what is on screen by a liking and by how often the diary has it as tried. Tap adds to that
 * count, so the choice shifts towards what was tapped less. Where no button can be reached,
 * TapButton taps anywhere instead.
 */
namespace Soak;

/// <summary>Taps without a plan, but with a liking for green buttons and for those it has seldom tried.</summary>
internal sealed class StrayFinger(Computer computer, Diary diary, Random dice)
{
    private const string GreenButton = "button-green";

    /// <summary>So many buttons are looked at for one that nothing covers.</summary>
    private const int Looks = 12;

    /// <summary>
    /// Set only by Tap, so TapAgain repeats the last tap on a chosen thing and not one from
    /// TapAnywhere.
    /// </summary>
    private Vector2 lastPlace;

    private Robot Robot => computer.Robot;

    public void Stumble()
    {
        // The first case that fits wins. With a field in focus, half the rolls type and GoOn is
        // never reached; without one, 0 to 34 go on and 35 to 75 tap a button.
        switch (dice.Next(100))
        {
            case < 50 when Pointers.Focus is not null: Type(); break;
            case < 35: GoOn(); break;
            case < 76: TapButton(); break;
            case < 81: TapWithTwoFingers(); break;
            case < 89: TapAnywhere(); break;
            case < 96: Swipe(); break;
            default: GoBack(); break;
        }
    }

    /// <summary>Taps a green button, if there is one.</summary>
    public void GoOn() => TapButton(static thing => thing.Get<Image>()?.Sprite?.Name == GreenButton ? 1000 : 1);

    public void TapButton() => TapButton(static thing => thing.Name == "btnClose" || thing.GetInParents<BottomButton>() is not null ? 0.3 : 1);

    public void Tap(SceneObject thing)
    {
        diary.Note(Topic.Tried, NameOf(thing));
        Robot.Tap(lastPlace = Robot.PlaceOf(thing));
    }

    /// <summary>Nothing covers it.</summary>
    public bool Reaches(SceneObject thing) => Pointers.At(Robot.PlaceOf(thing))?.IsWithin(thing) == true;

    public void TapAgain()
    {
        diary.Write("the same tap again");
        Robot.Tap(lastPlace);
    }

    public void TapAnywhere()
    {
        diary.Write("a tap");
        Robot.Tap(AnyPlace());
    }

    public void GoBack()
    {
        diary.Write($"the back key in {Sight.Name}");
        Robot.PressKey(Key.Escape);
    }

    private void TapButton(Func<SceneObject, double> liking)
    {
        if (ChooseButton(liking) is { } button) Tap(button);
        else TapAnywhere();
    }

    /// <summary>It does for a search, a name and a message.</summary>
    private void Type()
    {
        diary.Write("typing");
        // Next leaves out its upper bound, so 4 to 8 letters are typed, from "Drif" to the whole
        // name.
        Robot.Type(TeamMate.TeamName[..dice.Next(4, TeamMate.TeamName.Length + 1)]);
        Robot.PressKey(Key.Enter);
    }

    private void TapWithTwoFingers()
    {
        if (ChooseButton(static _ => 1) is not { } button) return;
        diary.Write($"another finger on {NameOf(button)}");
        var place = Robot.PlaceOf(button);
        // Pointer 1 stays down while TapButton makes its own tap, and has to be lifted afterwards
        // or it would remain pressed.
        computer.Stage.Handle(new InputEvent(InputKind.PointerDown) { Pointer = 1, Position = place });
        TapButton();
        computer.Stage.Handle(new InputEvent(InputKind.PointerUp) { Pointer = 1, Position = place });
    }

    private void Swipe()
    {
        diary.Write("a swipe");
        Robot.Swipe(AnyPlace(), AnyPlace());
    }

    /// <summary>
    /// The lowest score wins: a random exponential draw, times the root of one more than the tries,
    /// divided by the liking. So three tries halve a button's weight, and a liking of 0.3 cuts it
    /// to under a third. Null comes back when there is nothing to tap or the first twelve are all
    /// covered.
    /// </summary>
    private SceneObject? ChooseButton(Func<SceneObject, double> liking)
    {
        List<Button> buttons = [];
        List<InputField> fields = [];
        var roots = Sight.Window is { } window ? [window.Object] : Scenes.All.Select(static scene => scene.Root);
        foreach (var root in roots)
        {
            root.CollectInChildren(buttons);
            root.CollectInChildren(fields);
        }
        // The town lies below all pages.
        var isTownCovered = HomeSceneBottom.Instance is { SelectBtnIndex: not HomeSceneBottom.HomePage };
        var things = buttons.Concat<Component>(fields).Select(static part => part.Object)
            .Where(thing => !(isTownCovered && thing.IsWithin(HomeScene.Instance!.TownCanvas)) && Robot.PlaceOf(thing) is { X: > 0 and < 1080, Y: > 0 and < 1920 });
        // All rows of a list together have the chance of one button.
        return things.GroupBy(NameOf).Select(alike => alike.ElementAt(dice.Next(alike.Count())))
            .OrderBy(thing => -Math.Log(1 - dice.NextDouble()) * Math.Sqrt(1 + diary[Topic.Tried, NameOf(thing)]) / liking(thing))
            .Take(Looks).FirstOrDefault(Reaches);
    }

    private static string NameOf(SceneObject thing) => $"{thing.Name} of {thing.Parent?.Name} ({thing.Get<Image>()?.Sprite?.Name}) in {Sight.Name}";

    private Vector2 AnyPlace() => new(dice.Next(1080), dice.Next(1920));
}
