/*
 * Handles a fixed crate whose layers are the level that its ItemObj already has, as Init sets
 * none. ColorBoxItem shares its hits and its end, but replaces Init without calling this one, so a
 * new step here must be repeated there.
 */
namespace Game;

/// <summary>A crate that never moves and takes as many hits as it has layers.</summary>
public class BoxItem : ObstacleItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.Box);
        ShowView("BoxItem/BoxItemObj");
        Anim?.ShowLevel(itemObj.GetLevel());
    }

    public override bool IsCanSwap() => false;
    public override bool IsStaticItem() => true;
    public override int GetGoalCount(GoalType goal) => goal == GoalType.Box ? 1 : 0;
    public override bool IsCanExplodeWithSideExplode() => true;
    /// <summary>
    /// The name is built from the level at the time of the call, so each layer has its own effect.
    /// </summary>
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}BoxItem/FX/fx_box_explode{ItemObj.GetLevel()}", 1);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, ItemObj.GetLevel());

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(level);
        AudioPlayManager.PlaySFX2D(AudioKey.Box_Layer_Break);
    }

    protected override void End()
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(0);
        Report();
        AudioPlayManager.PlaySFX2D(AudioKey.Box_Break);
        // No delay is given, unlike in CoinItem, which passes ShrinkTime.
        ItemObj.ExplodeEnd(0, true);
    }
}
