/*
 * Supplies the view, the kind of hit and the blast for a single piece, and leaves the rest to
 * BlastItem.
 */
namespace Game;

/// <summary>Dynamite, which clears a square of five by five.</summary>
public sealed class TntItem : BlastItem
{
    private const int Reach = 2;

    protected override string View => "TntItem/TntItemObj";
    protected override ExplodeType Hit => ExplodeType.TNT;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType) =>
        Init(key, itemObj, ItemType.Tnt, 1, createItemType);

    /// <summary>
    /// Reach 2 gets the small view and its sound. The piece's own cell is taken out of the list of
    /// hits.
    /// </summary>
    protected override void Blast() => TntExplodeManager.Instance.CreateTnt(CurrPoint, Reach, ExplodeIndex, ignoreCenter: true, IsHaveWater);
}
