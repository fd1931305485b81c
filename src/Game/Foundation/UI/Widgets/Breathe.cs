namespace Game;

/// <summary>Lets a button swell and shrink a little, and its glow come and go, for whoever hasn't noticed it yet. Under the finger it keeps still.</summary>
public sealed class Breathe : Component
{
    private const float InTime = 0.5f, OutTime = 0.7f, Small = 0.97f, Large = 1.04f;

    /// <summary>Lies over the button, if there is one.</summary>
    public Image? Glow;

    private float time, size = 1;

    protected override void Shown() => time = 0;

    protected override void Hidden()
    {
        Object.Swell = size = 1;
        if (Glow is not null) Glow.Alpha = 0;
    }

    protected override void Frame()
    {
        // A press or a pop has the size to itself until it is at rest again.
        if (Object.Swell != size)
        {
            (time, size) = (0, 1);
            return;
        }
        time = (time + Clock.Delta) % (InTime + OutTime);
        var breath = time < InTime ? Easing.At(Ease.InSine, time / InTime) : 1 - Easing.At(Ease.OutQuad, (time - InTime) / OutTime);
        Object.Swell = size = float.Lerp(Small, Large, breath);
        if (Glow is not null) Glow.Alpha = breath;
    }
}
