/*
 * Plays one sound, then calls HitCell on every column of the row in currPoint, from 0 up to
 * iGridWidth - 1 and its own cell included, all within one call.
 */
namespace Game;

/// <summary>A rocket that clears its row.</summary>
public sealed class RocketHItem : SpecialItem
{
    protected override string View => "RocketItem/RocketHItemObj";
    protected override ExplodeType Hit => ExplodeType.RocketH;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType) =>
        Init(key, itemObj, ItemType.RocketH, 0.7f, createItemType);

    protected override void Blast()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Rocket_Explode);
        for (var col = 0; col < DataManage.iGridWidth; col++) HitCell(currPoint.row, col);
    }
}
