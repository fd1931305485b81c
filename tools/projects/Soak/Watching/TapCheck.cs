namespace Soak;

/// <summary>Follows each press that begins on a free button, and complains when the button doesn't answer, whatever else moves.</summary>
internal sealed class TapCheck(Action<string> complain)
{
    /// <summary>Seconds after the finger was lifted in which every button has answered.</summary>
    private const double Patience = 0.3;

    private Button? pressed;
    private SceneObject? underFinger;
    private string sight = "";
    private bool wasBusy, isAnswered;
    private double liftedAt;

    /// <summary>To be called before anything changes in a step: the finger meant what was there.</summary>
    public void SeePress()
    {
        var finger = Pointers.First;
        if (!finger.WentDown) return;
        End();
        // Only one button at a time gives under a finger, and whoever taps a gliding list only stops it.
        if (wasBusy || !finger.MeansClick || Pointers.Known.Count(static pointer => pointer.IsDown) > 1) return;
        if (FindControl(Pointers.At(finger.Start)) is not Button button || !TapPlaces.Answers(button)) return;
        (pressed, sight, isAnswered, liftedAt) = (button, Sight.Name, false, double.PositiveInfinity);
        button.Click += Answer;
    }

    /// <summary>To be called at the end of each step.</summary>
    public void SeeAnswer()
    {
        wasBusy = ButtonAnimation.IsAnyBusy;
        if (pressed is null) return;
        var finger = Pointers.First;
        if (finger.WentUp) (liftedAt, underFinger) = (Clock.RealNow, Pointers.At(finger.Position));
        var isLost = !isAnswered && Clock.RealNow - liftedAt > Patience;
        if (isLost && !IsExplained(pressed.Object, finger)) complain($"no answer to a tap on {pressed.Object.Name} of {pressed.Object.Parent?.Name} in {sight}: the finger was lifted from {underFinger?.Name ?? "nothing"} of {underFinger?.Parent?.Name}");
        if (isLost || isAnswered || finger.IsDragging) End();
    }

    /// <summary>The button went, or another window or page came, or a lesson.</summary>
    private bool IsExplained(SceneObject button, Pointer finger)
    {
        var place = button.ToLocal(finger.World);
        return !button.IsActive || button.Rect is { } rect && place != Vector2.Clamp(place, rect.Min, rect.Max) || Sight.Name != sight || underFinger?.Get<TutorialVeil>() is not null;
    }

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
