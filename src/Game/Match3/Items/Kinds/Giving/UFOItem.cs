/*
 * Supplies the look and sound of a saucer to GivingItem, whose WaitExplode asks IsHarmedBy first,
 * so simple explosions yield nothing.
 */
namespace Game;

/// <summary>A saucer that lets out a visitor with each blast.</summary>
public sealed class UFOItem : GivingItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.UFO);
        InitView("UFOItem/UFOItemObj");
    }

    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Root + "UFOItem/FX/fx_ufo_explode", 1);

    /// <summary>
    /// MouseFlyView throws no mouse into a column that holds a piece answering false here.
    /// </summary>
    public override bool IsExplodeEnd() => false;
    protected override bool IsHarmedBy(ExplodeData data) => data.ExplodeType != ExplodeType.Simple;

    protected override void Give()
    {
        Anim?.Shake();
        AudioPlayManager.PlaySFX2D(AudioKey.UFO_beam);
    }
}
