namespace Game;

/// <summary>Dynamite and a rocket that spin into each other.</summary>
public sealed class ComboFxRocketTnt : PoolObject
{
    public SpriteRenderer target = null!;
    public SpriteRenderer targetShadow = null!;
    public SpriteRenderer dragged = null!;
    public SpriteRenderer draggedShadow = null!;

    public void InitData(ComboData combo)
    {
        Dress(combo.targetItem, target, targetShadow);
        Dress(combo.selectItem, dragged, draggedShadow);
        Get<Animator>()!.Play(combo.swapType switch
        {
            SwapType.BottomToTop => "Skill_rotate_up",
            SwapType.TopToBottom => "Skill_rotate_down",
            SwapType.RightToLeft => "Skill_rotate_left",
            _ => "Skill_rotate_right"
        });
    }

    /// <summary>Shows a piece by its pictures in the table of pieces.</summary>
    internal static void Dress(ItemObj item, SpriteRenderer image, SpriteRenderer shadow)
    {
        var row = ItemsRow.Get(item.GetKey());
        image.Sprite = Sprites.Find(row.ResName);
        shadow.Sprite = Sprites.Find(row.ResShadowName);
    }
}
