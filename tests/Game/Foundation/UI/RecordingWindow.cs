/*
 * Supplies the windows that the UI tests open. Two of them add a word to a list at each step of
 * their life, and tests compare that list with the order they expect. Take hands the list over and
 * empties it, so an assertion sees just the calls since the previous one. A third window throws
 * instead, both on opening and after its entry animation.
 */
namespace Game.Tests;

/// <summary>Writes down what the window manager asks of it.</summary>
public abstract class RecordingWindow : UIWindowBase
{
    public readonly List<string> Calls = [];

    /// <summary>Seconds that its way out takes.</summary>
    public float ExitTime { get; set; }

    public string[] Take()
    {
        // Copied before the clearing, since the same list object goes on collecting afterwards.
        string[] taken = [.. Calls];
        Calls.Clear();
        return taken;
    }

    protected override void Created()
    {
        base.Created();
        Calls.Add("created");
    }

    public override void OnOpen() => Calls.Add("open");
    public override void OnShow() => Calls.Add("show");
    public override void OnRefresh() => Calls.Add("refresh");
    /// <summary>
    /// Tells a window closed in plain view from one whose object was already inactive when the call
    /// came.
    /// </summary>
    public override void OnClose() => Calls.Add(Object.IsActive ? "close" : "close hidden");

    public override Steps ExitAnim()
    {
        // Zero or less skips this wait, leaving just the base animation.
        if (ExitTime > 0) yield return ExitTime;
        yield return Wait.For(base.ExitAnim());
    }
}

public sealed class FirstWindow : RecordingWindow;
public sealed class SecondWindow : RecordingWindow;

public sealed class BrokenWindow : UIWindowBase
{
    public override void OnOpen() => throw new InvalidOperationException("broken");

    public override Steps EnterAnim()
    {
        yield return Wait.For(base.EnterAnim());
        throw new InvalidOperationException("broken too");
    }
}
