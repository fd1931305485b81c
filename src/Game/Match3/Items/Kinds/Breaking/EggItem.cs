/*
 * Breaks on its first hit, because WaitExplode calls End directly and no level is looked at.
 */
namespace Game;

/// <summary>An egg, which any hit breaks.</summary>
public sealed class EggItem : ObstacleItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        // Its type is Cake, so code that looks for eggs by ItemType must ask for that.
        Take(key, itemObj, ItemType.Cake);
        ShowView("EggItem/EggItemObj");
    }

    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsCanCross() => false;
    public override void WaitExplode(ExplodeData data) => End();
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Root + "EggItem/FX/fx_egg_explode", 1.3f);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, 0);

    protected override void End()
    {
        // Effect and goal report come before ExplodeEnd, which ends the piece without delay.
        PlayExplodeFX(ExplodeType.Simple);
        Report();
        ItemObj.ExplodeEnd(0, true);
        AudioPlayManager.PlaySFX2D(AudioKey.Egg_break);
    }
}
