namespace Game;

/// <summary>A beam of stone in a crusher, which only blasts set going.</summary>
public sealed class StoneCrushItem() : PlankItem(ItemType.SC, nameof(StoneCrushItem), "stonecrush")
{
    protected override AudioKey BiteSound => AudioKey.Chain_hit;
    protected override AudioKey RestSound => AudioKey.Chain_Stop;

    protected override void Hit(ExplodeData data)
    {
        if (data.ExplodeType != ExplodeType.Simple)
        {
            base.Hit(data);
            return;
        }
        ItemObj.ItemState = ItemState.Normal;
        ShowTapAnim(true);
    }
}
