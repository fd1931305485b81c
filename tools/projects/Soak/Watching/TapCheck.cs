namespace Soak;

/// <summary>Follows each press that begins on a free button, and complains when the button doesn't answer, whatever else moves.</summary>
internal sealed class TapCheck(Action<string> complain)
{
    /// <summary>Seconds after the finger was lifted in which every button has answered.</summary>
    private const double Patience = 0.3;

    /// <summary>Units of the world by which a button moves that stays where it is.</summary>
    private const float Trembling = 0.1f;

    private Button? pressed;
    private Vector2 place;
    private SceneObject? underFinger;
    private string sight = "";
    private bool wasBusy, hadReward, isAnswered, wasGone;
    private double liftedAt;

    /// <summary>To be called before anything changes in a step: the finger meant what was there.</summary>
    public void SeePress()
    {
        var finger = Pointers.First;
        if (!finger.WentDown) return;
        End();
        // Only one button at a time gives under a finger, and whoever taps a gliding list only stops it. So does a double tap on what has just changed.
        if (wasBusy || !finger.MeansClick || Haste.IsNoted(finger) || Haste.IsLate(finger) || Pointers.Known.Count(static pointer => pointer.IsDown) > 1) return;
        if (FindControl(Pointers.At(finger.Start)) is not Button button || !TapPlaces.Answers(button)) return;
        (pressed, place, sight, hadReward, isAnswered, liftedAt) = (button, button.Object.Position, Sight.Name, IsRewardShown, false, double.PositiveInfinity);
        button.Click += Answer;
    }

    /// <summary>To be called at the end of each step.</summary>
    public void SeeAnswer()
    {
        wasBusy = ButtonAnimation.IsAnyBusy;
        if (pressed is null) return;
        var finger = Pointers.First;
        if (finger.WentUp) (liftedAt, underFinger, wasGone) = (Clock.RealNow, Pointers.At(finger.Position), !pressed.Object.IsActive);
        var isLost = !isAnswered && Clock.RealNow - liftedAt > Patience;
        if (isLost && !IsExplained(pressed.Object)) complain($"no answer to a tap on {pressed.Object.Name} of {pressed.Object.Parent?.Name} in {sight}: the finger was lifted from {underFinger?.Name ?? "nothing"} of {underFinger?.Parent?.Name}");
        if (isLost || isAnswered || finger.IsDragging) End();
    }

    private static bool IsRewardShown => RewardManager.Instance?.CheckHaveReward() == true;

    /// <summary>The button went or moved away, if only until an answer came, or something else came: a window, a page, a reward or a lesson.</summary>
    private bool IsExplained(SceneObject button) =>
        wasGone || !button.IsActive || Vector2.Distance(button.Position, place) > Trembling || Sight.Name != sight || !hadReward && IsRewardShown
        || underFinger?.Get<TutorialVeil>() is not null || HasWindowGrown(button) || IsOvertaken(button);

    /// <summary>The finger came down beside a window that was still on its way in, and was lifted from it.</summary>
    private bool HasWindowGrown(SceneObject button) =>
        button.GetInParents<UIWindowBase>() is { UIRoot: { } root } window && button == window.BgMask && underFinger?.IsWithin(root) == true;

    /// <summary>The finger was lifted from another row of the same list, which is on its way to its place.</summary>
    private bool IsOvertaken(SceneObject button) => FindControl(underFinger) is Button row && row.Object != button && row.Object.Name == button.Name;

    private static Component? FindControl(SceneObject? at)
    {
        for (; at is not null; at = at.Parent)
            if (at.Components.FirstOrDefault(static component => component is IPointerClick && component.Enabled) is { } control) return control;
        return null;
    }

    private void Answer() => isAnswered = true;

    private void End()
    {
        if (pressed is not null) pressed.Click -= Answer;
        pressed = null;
    }
}
