/*
 * Runs an obstacle whose resistance depends on its level. It starts at 1, where IsHarmedBy lets
 * only explosions other than simple ones through, and at 0 it lets all of them through. LoseLayer
 * shows the crust cracking, and End reports and removes the piece.
 */
namespace Game;

/// <summary>A geode. It takes a blast to crack its crust; the crystals in it then come out at any hit.</summary>
public sealed class StoneItem : ObstacleItem
{
    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.Stone);
        itemObj.SetLevel(1);
        ShowView("StoneItem/StoneItemObj");
        Anim?.ShowLevel(itemObj.GetLevel());
        InitSaveBoardData();
    }

    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsCanCross() => false;
    public override void RefreshGoal(GoalObj goal, GoalData data) => GameGoalManager.Instance.ShowGoalFlyTo(goal, data);
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}StoneItem/FX/fx_stone_explode{ItemObj.GetLevel()}", 0.9f);
    public override void ShowTapAnim(bool isMain) => Tap(AudioKey.Common_tap_2, ItemObj.GetLevel());
    public override string GetItemDataStr() => LevelText();

    /// <summary>
    /// A simple hit at level 1 fails both tests and does nothing; the same hit at level 0 passes
    /// the first. Changing the starting level therefore changes how many blasts are needed before
    /// simple hits count.
    /// </summary>
    protected override bool IsHarmedBy(ExplodeData data) => ItemObj.GetLevel() <= 0 || data.ExplodeType != ExplodeType.Simple;

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(level);
        AudioPlayManager.PlaySFX2D(AudioKey.Egg_break_2);
    }

    protected override void End()
    {
        PlayExplodeFX(ExplodeType.Simple);
        Report();
        AudioPlayManager.PlaySFX2D(AudioKey.Egg_break_1);
        ItemObj.ExplodeEnd(0, true);
    }
}
