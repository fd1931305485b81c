/*
 * Checks that a click is passed on by its event key and not by the button it came from. The
 * clicked button belongs to the listener that throws; `second` sits on another button and hears
 * the click through the shared key.
 */
namespace Game.Tests;

public sealed class InputEventTests : GameTest
{
    private readonly Button button = new SceneObject("Button").Add<Button>();
    private readonly List<string> heard = [];

    [Fact]
    public void AllWhoListenForANameHearItsClicks()
    {
        var failing = new InputButtonClickRegisterInfo(button, "Quit0", "Yes", null, _ => throw new InvalidOperationException("first"));
        var second = new InputButtonClickRegisterInfo(new SceneObject("Other").Add<Button>(), "Quit0", "Yes", null, click => heard.Add(click.EventKey));
        var other = new InputButtonClickRegisterInfo(new SceneObject("Other").Add<Button>(), "Quit0", "Yes", "2", click => heard.Add(click.EventKey));
        failing.AddListener();
        second.AddListener();
        other.AddListener();

        Click();
        // The null parameter leaves an empty piece between two dots, so the listener with "2" has
        // another key.
        Assert.Equal(["Quit0.Yes..Click"], heard);
        Assert.Single(TakeTrouble());

        // With its listener gone the clicked button raises nothing more, and `second` stays at one
        // entry.
        failing.RemoveListener();
        Click();
        Assert.Single(heard);
    }

    private void Click() => button.PointerClick(null!);
}
