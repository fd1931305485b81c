/*
 * Turns a level into an animator trigger, 1 for off and others for on. ChangeState skips a state
 * it has just triggered; InitState forgets it.
 */
namespace Game;

/// <summary>A lamp that is lit or not.</summary>
public sealed class LampAni : ItemAniBase
{
    private string lastState = "";

    public void InitState(int level)
    {
        lastState = "";
        Animator.Trigger(level == 1 ? "Off_idle" : "On_idle");
    }

    public void ChangeState(int level)
    {
        var state = level == 1 ? "Off" : "On";
        if (state != lastState) Animator.Trigger(lastState = state);
    }
}
