/*
 * Init passes on ItemType.RocketH, for which CreateRocket takes the row; the delay and launch come
 * from RocketItem.
 */
namespace Game;

/// <summary>A rocket that clears its row.</summary>
public sealed class RocketHItem : RocketItem
{
    protected override string View => "RocketItem/RocketHItemObj";
    protected override ExplodeType Hit => ExplodeType.RocketH;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType) =>
        Init(key, itemObj, ItemType.RocketH, 0.7f, createItemType);
}
