namespace Game;

/// <summary>Lets a button swell and shrink a little, and its glow come and go, for whoever hasn't noticed it yet. Under the finger it keeps still.</summary>
public sealed class Breathe : Component
{
    private const float InTime = 0.5f, OutTime = 0.7f, Small = 0.97f, Large = 1.04f;

    /// <summary>Lies over the button, if there is one.</summary>
    public Image? Glow;

    private Vector2 rest;
    private float time;

    protected override void Created() => rest = Object.LocalScale;

    protected override void Shown() => time = 0;

    protected override void Hidden()
    {
        Object.LocalScale = rest;
        if (Glow is not null) Glow.Alpha = 0;
    }

    protected override void Frame()
    {
        if (Get<Button>()?.IsGiving == true)
        {
            time = 0;
            return;
        }
        time = (time + Clock.Delta) % (InTime + OutTime);
        var breath = time < InTime ? Easing.At(Ease.InSine, time / InTime) : 1 - Easing.At(Ease.OutQuad, (time - InTime) / OutTime);
        Object.LocalScale = rest * float.Lerp(Small, Large, breath);
        if (Glow is not null) Glow.Alpha = breath;
    }
}
