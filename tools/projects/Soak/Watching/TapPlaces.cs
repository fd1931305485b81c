namespace Soak;

/// <summary>Knows where a tap is accepted now.</summary>
internal sealed class TapPlaces(Robot robot)
{
    private readonly List<IPointerClick> controls = [];
    private Component? last;

    private static Vector2 Middle => Screen.Size / 2;

    /// <summary>What lies over the middle of the screen.</summary>
    public string Cover => Pointers.At(Middle) is { } cover ? $"{cover.Name} of {cover.Parent?.Name}" : "nothing";

    /// <summary>Whether the board takes moves, or a tap is still accepted where it was last.</summary>
    public bool IsLastOpen() => IsBoardOpen() || last is not null && IsOpen(last);

    /// <summary>Looks at all that could be tapped.</summary>
    public bool FindOpen()
    {
        controls.Clear();
        foreach (var scene in Scenes.All) scene.Root.CollectInChildren(controls);
        last = controls.OfType<Component>().FirstOrDefault(IsOpen);
        return last is not null;
    }

    private static bool IsBoardOpen() =>
        Sight.IsInLevel && UIManager.GetNormalUICount() == 0 && !GameStateManager.Instance.IsStopOperation() && !LevelTouchListener.Instance.IsTouchDisabled()
        && GameTutorialManage.Instance is { IsTutorialing: false } or { Step: not null };

    private bool IsOpen(Component control) =>
        !control.IsDestroyed && control is { Enabled: true, Object.IsActive: true } && Answers(control) && robot.PlaceOf(control.Object) is var place
        && place == Vector2.Clamp(place, Vector2.Zero, Screen.Size) && Pointers.At(place)?.IsWithin(control.Object) == true;

    public static bool Answers(Component control) => control switch
    {
        Button { IsDeaf: true } => false,
        MapTouch => control.Get<ScrollView>() is { Enabled: true },
        // The veil over the home screen says so when it wants a tap.
        _ when control.Object == HomeScene.Instance?.MaskImage.Object => false,
        // Whoever looks at a board that doesn't move has no use for the buttons below it.
        _ when Sight.IsInLevel && Pointers.At(Middle) is null => false,
        _ when control.Object.GetInParents<UIWindowBase>() is { } window => window.IsOpen && (control.Object != window.BgMask || window.IsCanCloseByBackKey()),
        _ => true
    };
}
