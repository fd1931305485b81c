/*
 * Hits arrive through the inherited WaitExplode, which asks IsHarmedBy and then calls LoseLayer
 * above level 0 or End at 0; the colour taken in Init decides both the look and that test.
 */
namespace Game;

/// <summary>A crate in the colour of a piece. Of the matches beside it only those of that colour count.</summary>
public sealed class ColorBoxItem : ObstacleItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.ColorBox);
        // Set before ShowView, whose template name contains it.
        MatchType = ItemsRow.Get(key).MatchType;
        ShowView($"ColorBoxItem/ColorBox_{MatchType}");
        Anim?.ShowLevel(itemObj.GetLevel());
    }

    public override bool IsCanSwap() => false;
    public override bool IsStaticItem() => true;
    public override int GetGoalCount(GoalType goal) => goal == GoalType.ColorBox ? 1 : 0;
    public override bool IsCanExplodeWithSideExplode() => true;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}ColorBoxItem/FX/fx_box_explode{ItemObj.GetLevel()}_{MatchType}", 1);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, ItemObj.GetLevel());

    /// <summary>
    /// Only Simple hits must match the colour; one that doesn't shakes the box and costs no layer.
    /// </summary>
    protected override bool IsHarmedBy(ExplodeData data) => data.ExplodeType != ExplodeType.Simple || data.MatchType == MatchType;

    protected override void LoseLayer(int level)
    {
        // The level drops only after this method, so a hit at 2 shows fx_box_explode2 and triggers
        // Demotion_2_1.
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(level);
        AudioPlayManager.PlaySFX2D(AudioKey.Box_Layer_Break);
    }

    protected override void End()
    {
        PlayExplodeFX(ExplodeType.Simple);
        // At 0 this triggers "Explode" and leaves the picture as it is.
        Anim?.ChangeAniByLevel(0);
        Report();
        AudioPlayManager.PlaySFX2D(AudioKey.Box_Break);
        ItemObj.ExplodeEnd(0, true);
    }
}
