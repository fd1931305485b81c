namespace Game;

/// <summary>A capsule that shows its shut side or its open one.</summary>
public sealed class GashaponAni : ItemAniBase
{
    private string lastState = "";

    public void InitState(int level)
    {
        lastState = "";
        PlayAniByName(level == 1 ? "item_ani_close_idle" : "item_ani_open_idle");
    }

    public void ChangeState(int level)
    {
        var state = level == 1 ? "Off" : "On";
        if (state != lastState) Animator.Trigger(lastState = state);
    }

    public void PlayTapAni(int level) => Animator.Trigger(level == 1 ? "close_click" : "open_click");
}
