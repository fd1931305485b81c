/*
 * Sways the body and toggles the eyelids by the clock each frame, while Cheer squashes and
 * stretches the component's own object.
 */
namespace Game;

/// <summary>The farmer beside the goals, who blinks now and then and cheers when something was collected.</summary>
public sealed class Mascot : Component
{
    private const float BlinkTime = 0.12f;
    private const float BreathTime = 3.2f;

    public SceneObject body = null!;
    public SceneObject eyelids = null!;

    private double nextBlink = 1.5;
    private double cheerUntil;

    public void Cheer()
    {
        // Calls during a cheer are dropped: its steps take 0.08 + 0.13 + 0.35 = 0.56 seconds, so
        // they end within the 0.6.
        if (Clock.Now < cheerUntil) return;
        cheerUntil = Clock.Now + 0.6;
        new Sequence(Object)
            .Append(Object.ScaleTo(new Vector2(1.07f, 0.92f), 0.08f))
            .Append(Object.ScaleTo(new Vector2(0.95f, 1.09f), 0.13f).Ease(Ease.OutQuad))
            .Append(Object.ScaleTo(1, 0.35f).Ease(Ease.OutBack));
    }

    protected override void Frame()
    {
        // A quarter through a breath, at 0.8 seconds, the sine is 1: width 0.994, height 1.012.
        var breath = (float)Math.Sin(Clock.Now / BreathTime * Math.Tau);
        body.LocalScale = new Vector2(1 - 0.006f * breath, 1 + 0.012f * breath);
        body.Turn = breath * 0.8f;
        if (Clock.Now >= nextBlink) Blink();
    }

    private void Blink()
    {
        eyelids.SetActive(!eyelids.ActiveSelf);
        // Lids just shown stay briefly; once hidden, they wait a random time.
        nextBlink = Clock.Now + (eyelids.ActiveSelf ? BlinkTime : Dice.Range(1.8f, 4.5f));
    }
}
