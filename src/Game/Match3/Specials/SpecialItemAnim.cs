namespace Game;

/// <summary>Plays the animations of a special piece. One that is under way is never cut.</summary>
public sealed class SpecialItemAnim : Component
{
    private const string Idle = "item_ani_idle";

    private ItemObj? itemObj;

    public Animator Animator => Get<Animator>()!;

    public void SetItemObj(ItemObj item) => itemObj = item;

    public void ChangeAnim(ItemAnimState state)
    {
        if (itemObj is not null && itemObj.IsSpecialItem() && Animator.Current != Idle) return;
        if (state != ItemAnimState.Explode) Animator.Trigger(state.ToString());
    }
}
