/*
 * Gives grouped pieces a common setup: derived classes pass in type, look and starting level, and
 * Init applies them. InitRefresh then draws the outline, asking IsMember about cells around the
 * piece.
 */
namespace Game;

/// <summary>Pieces of one cell each that belong together: one outline goes around all of a group.</summary>
public abstract class ClusterItem(ItemType type, string look, int level) : ObstacleItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, type);
        itemObj.SetLevel(level);
        ShowView(look);
        ShowState();
        InitSaveBoardData();
    }

    public override void InitRefresh() => AnimPoolObject?.Object.GetInChildren<CustomShape>()?.Refresh(ItemObj.Point, IsMember);

    public override bool IsCanSwap() => false;
    public override bool IsStaticItem() => true;
    public override bool IsCanCross() => false;
    public override bool IsCanExplodeWithSideExplode() => true;
    public override string GetItemDataStr() => LevelText();

    /// <summary>
    /// Type and group must both match, since kinds may use the same group number. An empty cell is
    /// no member.
    /// </summary>
    protected bool IsMember(Point point) => GameManager.Instance.GetItem(point) is { } other && other.Item.ItemType == ItemType && other.Item.GroupID == GroupID;
}
