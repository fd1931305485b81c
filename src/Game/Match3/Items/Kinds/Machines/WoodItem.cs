namespace Game;

/// <summary>A plank in a crusher. All hits help.</summary>
public sealed class WoodItem() : PlankItem(ItemType.Wood, nameof(WoodItem), "wood")
{
    protected override AudioKey BiteSound => AudioKey.Wood_crusher_loop;
    protected override AudioKey RestSound => AudioKey.Wood_crusher_loop_end;
}
