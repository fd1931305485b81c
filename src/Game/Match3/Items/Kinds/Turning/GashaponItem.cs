/*
 * Flips the level between 0, open, and 1, shut, once in Init and again in NextMove. The other
 * rules read that level: hits do harm only at 0, and Refuse plays the shut tap. The view follows
 * through Capsule, which is null when Anim is no GashaponAni, so the level changes even with
 * nothing to show it.
 */
namespace Game;

/// <summary>A capsule that turns over after each move. It breaks only while it shows its open side; in the last move it always does.</summary>
public sealed class GashaponItem : ObstacleItem
{
    private const int Open = 0, Shut = 1;

    private GashaponAni? Capsule => Anim as GashaponAni;

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, ItemType.GA);
        RefreshLevel();
        ShowView("GashaponItem/GashaponItemObj");
        ShowState();
        InitSaveBoardData();
    }

    public override bool IsCanExplodeWithSideExplode() => true;
    public override bool IsCanCross() => false;
    public override void RefreshGoal(GoalObj goal, GoalData data) => GameGoalManager.Instance.ShowGoalFlyTo(goal, data);
    public override string GetItemDataStr() => LevelText();

    /// <summary>While it is shut a plane does no more than break its chain.</summary>
    public override bool IsCanLockByPlane() => ItemObj.Level == Open || ItemObj.GetTopObj().TopsKey == TopItemType.Chain;

    public override bool IsCanResistPlaneExplodeGrass() => ItemObj.Level == Open;

    public override void NextMove()
    {
        // A cover that still has to be broken, honey excepted, keeps the capsule from turning.
        if (ItemObj.GetTopObj() is { GoalType: not GoalType.Honey } top && top.IsNeedExplode()) return;
        var last = ItemObj.Level;
        RefreshLevel();
        // Open with one move left stays open, so neither the turn nor its sound is played.
        if (ItemObj.Level == last) return;
        Capsule?.ChangeState(ItemObj.Level);
        AudioPlayManager.PlaySFX2D(AudioKey.Gem_Rotate);
    }

    public override void PlayExplodeFX(ExplodeType explodeType)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Gashapon_breaking2);
        ShowFX(Root + "GashaponItem/FX/fx_gashapon_explode", 1.5f);
    }

    public override void ShowTapAnim(bool isMain)
    {
        Capsule?.PlayTapAni(ItemObj.Level);
        AudioPlayManager.PlaySFX2D(AudioKey.Common_tap_2);
    }

    protected override void ShowState() => Capsule?.InitState(ItemObj.Level);
    protected override bool IsHarmedBy(ExplodeData data) => ItemObj.Level == Open;
    protected override void Refuse() => Capsule?.PlayTapAni(Shut);
    protected override void End() => ShrinkAway();

    /// <summary>
    /// Shut always gives open. Open gives shut, except at Move 1: with 5 moves left level 0 becomes
    /// 1, with 1 left it stays 0.
    /// </summary>
    private void RefreshLevel() => ItemObj.SetLevel(ItemObj.Level == Open && GameUI.Instance.Move != 1 ? Shut : Open);
}
