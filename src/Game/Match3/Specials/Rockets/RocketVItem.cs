/*
 * Init passes on ItemType.RocketV, the only type for which CreateRocket takes the column instead
 * of the row.
 */
namespace Game;

/// <summary>A rocket that clears its column.</summary>
public sealed class RocketVItem : RocketItem
{
    protected override string View => "RocketItem/RocketVItemObj";
    protected override ExplodeType Hit => ExplodeType.RocketV;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType) =>
        Init(key, itemObj, ItemType.RocketV, 0.7f, createItemType);
}
