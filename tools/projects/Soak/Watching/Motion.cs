namespace Soak;

/// <summary>
/// Sees what tells the player to wait: something moves towards an end, or appears, or a line or a sign asks for it. What breathes, sways,
/// turns and walks about does so whether the screen can be used or not, and tells nothing.
/// </summary>
internal sealed class Motion(Robot robot)
{
    private const string WaitingSign = "start-spinner";

    /// <summary>Units of the world, and parts of the opacity, that nobody sees.</summary>
    private const float Unseen = 0.02f;

    /// <summary>Units to the other place at which a drawing is measured, since it may grow or turn where it stands.</summary>
    private const float Reach = 100;

    /// <summary>Seconds after which the last look is too old to be compared.</summary>
    private const double Fresh = 0.2;

    private Dictionary<Component, Pose> before = [], now = [];
    private double lookedAt;
    private bool isExplained;

    private readonly record struct Pose(Vector2 Place, Vector2 Corner, float Alpha);

    /// <summary>Whether there is such a sign now, or anything has moved since the last look.</summary>
    public bool Explains()
    {
        (before, now) = (now, before);
        now.Clear();
        // Of all that drives about only a delivery is worth watching.
        isExplained = IsWritten() || CarView.IsWatched || Clock.RealNow - lookedAt > Fresh;
        lookedAt = Clock.RealNow;
        foreach (var scene in Scenes.All) Look(scene.Root, scene.Root);
        return isExplained;
    }

    /// <summary>A tip stands between two scenes, the name of the game at the start, and what is to be done on the veil.</summary>
    private static bool IsWritten() => GameEntry.IsCovered || HomeScene.Instance?.TxtMask.Object.IsActive == true;

    /// <param name="frame">Never rests, so that only what moves on it counts.</param>
    private void Look(SceneObject at, SceneObject frame)
    {
        foreach (var component in at.Components)
        {
            if (component is Spin && at.Get<Image>()?.Sprite?.Name == WaitingSign) isExplained = true;
            if (component is FadeGroup { Alpha: <= 0 } || IsAlive(component)) return;
            if (component is Breathe or Sway or Drift or Spin) frame = at;
        }
        foreach (var component in at.Components)
            if (component is Renderer and not (TouchArea or TutorialVeil) or FadeGroup or Camera) Compare(component, frame);
        foreach (var child in at.Children)
            if (child.IsActive) Look(child, frame);
    }

    /// <summary>All its parts move for ever.</summary>
    private static bool IsAlive(Component component) => component is MapMoveBaseView or GameRoleAni or WanderingShine or FidgetAni or AnimationPlayer { IsLooping: true };

    private void Compare(Component drawn, SceneObject frame)
    {
        var alpha = drawn switch { ITinted tinted => tinted.Colour.Alpha / 255f, FadeGroup group => group.Alpha, Camera camera => camera.Alpha, _ => 1 };
        if (alpha <= Unseen) return;
        var pose = now[drawn] = new Pose(PlaceOf(Vector2.Zero), PlaceOf(new Vector2(Reach)), alpha);
        isExplained = isExplained || (drawn is Particles { Loops: false, Count: > 0 } || HasChanged(drawn, pose)) && IsOnScreen(drawn.Object);

        Vector2 PlaceOf(Vector2 point) => frame.ToLocal(drawn.Object.ToWorld(point));
    }

    private bool HasChanged(Component drawn, Pose pose) =>
        !before.TryGetValue(drawn, out var old) || MathF.Abs(old.Alpha - pose.Alpha) > Unseen
        || Vector2.Distance(old.Place, pose.Place) > Unseen || Vector2.Distance(old.Corner, pose.Corner) > Unseen * Reach;

    private bool IsOnScreen(SceneObject thing) => robot.PlaceOf(thing) is var place && place == Vector2.Clamp(place, Vector2.Zero, Screen.Size);
}
