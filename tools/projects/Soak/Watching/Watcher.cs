namespace Soak;

/// <summary>
/// Looks at the screen beside whoever plays, and complains when a button doesn't answer, or when for over a second no tap is accepted and nothing
/// that moves or is written explains it.
/// </summary>
internal sealed class Watcher : Component
{
    private const double Patience = 1;

    /// <summary>Steps of the game between two looks.</summary>
    private const int LookEvery = 6;

    private Robot robot = null!;
    private TapPlaces places = null!;
    private Motion motion = null!;
    private TapCheck taps = null!;
    private Action<string> complain = null!;
    private double deadSince;
    private int steps;

    /// <summary>Watches until the game is closed.</summary>
    public static void Join(Robot robot, Action<string> complain)
    {
        var watcher = new SceneObject("[Watcher]", Scenes.Persistent.Root).Add<Watcher>();
        (watcher.robot, watcher.places, watcher.motion, watcher.complain) = (robot, new TapPlaces(robot), new Motion(robot), complain);
        watcher.taps = new TapCheck(complain);
        watcher.deadSince = Clock.RealNow;
    }

    protected override void Frame() => taps.SeePress();

    protected override void LateFrame()
    {
        taps.SeeAnswer();
        if (++steps % LookEvery != 0) return;
        // The quickest answer comes first, and the slowest last.
        if (places.IsLastOpen() || motion.Explains() || places.FindOpen()) deadSince = Clock.RealNow;
        else if (Clock.RealNow - deadSince > Patience)
        {
            Complain();
            deadSince = double.PositiveInfinity;
        }
    }

    private void Complain()
    {
        var picture = Path.Combine(Path.GetTempPath(), $"dead-{Outside.Current.Seed}.png");
        robot.SavePicture(picture);
        var reason = Sight.IsInLevel ? $"{GameStateManager.Instance.GameState}, {BoardCheck.Busy()}" : $"{places.Cover} lies over it";
        complain($"for a second {Sight.Name} neither moves nor takes a tap at level {Progress.SelectLevel.Value}: {reason}\nsee {picture}");
    }
}
