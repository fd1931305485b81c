namespace Game;

/// <summary>A little animal that doesn't sit still for long.</summary>
public sealed class FidgetAni : ItemAniBase
{
    private double next = Clock.Now + Dice.Range(0.1f, 5);

    protected override void Frame()
    {
        if (Clock.Now < next) return;
        next = Clock.Now + Dice.Range(2f, 8);
        if (Animator.IsOver) Animator.Play(Dice.Range(0, 2) == 0 ? "Static_1" : "Static_2");
    }
}
