namespace Game;

/// <summary>Dynamite and a rocket that spin into each other.</summary>
public sealed class ComboFxRocketTnt : PoolObject
{
    public SpriteRenderer Target = null!;
    public SpriteRenderer TargetShadow = null!;
    public SpriteRenderer Dragged = null!;
    public SpriteRenderer DraggedShadow = null!;

    public void InitData(ComboData combo)
    {
        Dress(combo.TargetItem, Target, TargetShadow);
        Dress(combo.SelectItem, Dragged, DraggedShadow);
        Get<Animator>()!.Play(combo.SwapType switch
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
