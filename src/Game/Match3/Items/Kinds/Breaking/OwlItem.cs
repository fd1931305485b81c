/*
 * Sets up a stone owl and plays its sights and sounds as it is worn down. How many layers it has
 * comes from the level already on the ItemObj, since Init only reads that level and doesn't set
 * one. LoseLayer answers a hit that leaves the owl standing, and End the one that finishes it.
 */
namespace Game;

/// <summary>An owl of stone. Only blasts harm it, not matches beside it.</summary>
public sealed class OwlItem : ObstacleItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.Owl);
        ShowView("OwlItem/OwlItemObj");
        Anim?.ShowLevel(itemObj.GetLevel());
    }

    public override bool IsCanSwap() => false;
    public override bool IsStaticItem() => true;
    public override int GetGoalCount(GoalType goal) => goal == GoalType.Owl ? 1 : 0;
    /// <summary>
    /// The level is read at the moment of the call, so each stage needs an effect of its own
    /// number.
    /// </summary>
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}OwlItem/FX/fx_owl_explode{ItemObj.GetLevel()}", 1.3f);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, ItemObj.GetLevel());

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        AudioPlayManager.PlaySFX2D(AudioKey.Owl_crack, $"_v{Dice.Range(1, 5)}");
        Anim?.ChangeAniByLevel(level);
    }

    protected override void End()
    {
        ShrinkAway();
        PlayExplodeFX(ExplodeType.Simple);
        AudioPlayManager.PlaySFX2D(AudioKey.Owl_break);
    }
}
