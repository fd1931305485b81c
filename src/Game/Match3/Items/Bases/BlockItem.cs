namespace Game;

/// <summary>A large piece of 2 x 2 or 3 x 3 cells. They are numbered row by row from the upper left one, which is the main part.</summary>
public abstract class BlockItem(ItemType type, string look, int hits, int units = 1, int side = 2) : LargeItem(type, look, hits, units)
{
    /// <summary>From the main part to the middle of the block.</summary>
    private readonly Vector2 middle = new Vector2(side - 1, 1 - side) * (DataManage.GridVectorSize / 2);

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        base.Init(row, col, key, itemObj, createItemType);
        if (AnimPoolObject is not null) AnimPoolObject.Object.LocalPosition = middle;
    }

    public override Vector2 GetViewPosition() => IsMain || MainItem is null ? ItemObj.Object.LocalPosition + middle : MainItem.GetViewPosition();

    protected override ItemObj? FindMain() => PartAt(ItemObj.Point.Row + ItemIndex / side, ItemObj.Point.Col - ItemIndex % side, 0);

    protected override IEnumerable<ItemObj> Parts()
    {
        var (row, col) = ItemObj.Point;
        for (var index = 0; index < side * side; index++)
            if (PartAt(row - index / side, col + index % side, index) is { } part) yield return part;
    }

    private ItemObj? PartAt(int row, int col, int index) =>
        GameManager.Instance.GetItem(new Point(row, col)) is { } part && part.Item.ItemType == ItemType && part.Item.ItemIndex == index ? part : null;
}
