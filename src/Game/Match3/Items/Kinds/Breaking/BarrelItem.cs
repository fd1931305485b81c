/*
 * Starts each barrel at level 1, so that one hit goes to LoseLayer and the next to End.
 */
namespace Game;

/// <summary>A barrel: the first hit cracks it, the second breaks it.</summary>
public sealed class BarrelItem : ObstacleItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        // The level is set before ShowState draws the barrel and before InitSaveBoardData runs;
        // moved below them, it would overwrite whatever level they had used.
        Take(key, itemObj, ItemType.Barrel);
        itemObj.SetLevel(1);
        ShowView("BarrelItem/BarrelItemObj");
        ShowState();
        InitSaveBoardData();
    }

    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsCanCross() => false;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}BarrelItem/FX/fx_barrelItem_explode{ItemObj.GetLevel() + 1}", 1.3f);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_1, ItemObj.GetLevel());
    /// <summary>
    /// The level is all that tells a cracked barrel from a whole one, so it is the only thing
    /// written out.
    /// </summary>
    public override string GetItemDataStr() => LevelText();

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(level);
        AudioPlayManager.PlaySFX2D(AudioKey.Barrel_break2);
    }

    protected override void End()
    {
        ShrinkAway();
        AudioPlayManager.PlaySFX2D(AudioKey.Barrel_break1);
    }
}
