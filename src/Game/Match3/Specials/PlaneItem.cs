/*
 * Fires a plane that hits at once instead of flying: Blast strikes the four side neighbours, then
 * one more piece drawn at random from those the unfinished goals can take.
 */
namespace Game;

/// <summary>A paper plane, which hits the cells around it and a piece that the level asks for.</summary>
public sealed class PlaneItem : BlastItem
{
    protected override string View => "PlaneItem/PlaneItemObj";
    protected override ExplodeType Hit => ExplodeType.Plane;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType) =>
        Init(key, itemObj, ItemType.Plane, 1, createItemType);

    protected override void Blast()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Plane_Take_Off);
        HitCell(currPoint.row + 1, currPoint.col);
        HitCell(currPoint.row - 1, currPoint.col);
        HitCell(currPoint.row, currPoint.col - 1);
        HitCell(currPoint.row, currPoint.col + 1);

        // Collected only after the four hits, so the checks see the board as those left it. Slots
        // of the array may be null.
        List<ItemObj> wanted = [];
        foreach (var item in GameManager.Instance.itemObjs)
            if (item is not null && item.IsTargetValid() && GameGoalManager.Instance.GetIsCanFlyTo(item)) wanted.Add(item);
        // With no piece wanted, the neighbours are all it hits.
        if (wanted.Count == 0) return;
        var (row, col) = Dice.Pick(wanted).point;
        HitCell(row, col);
    }
}
