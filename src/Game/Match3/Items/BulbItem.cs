/*
 * A hit takes a lit bulb to level 0 and reports it, but the bulb leaves only through End: at once
 * without a group, otherwise when the last lit member sends ExplodeType.Bulb to the whole group.
 */
namespace Game;

/// <summary>A bulb that a hit puts out. When all of its group are out they leave together.</summary>
public sealed class BulbItem() : ClusterItem(ItemType.Bubl, "BulbItem/BulbItemObj", level: 1)
{
    private const float ClosedTime = 0.15f;

    private bool IsLit => itemObj.level > 0;

    public override bool IsNowResetState() => true;
    public override bool IsExplodeByDrill() => false;
    public override bool IsTargetValid() => IsLit;
    public override int GetGoalCount(GoalType goal) => goal == GoalType.Bulb && IsLit ? 1 : 0;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}BulbItem/FX/fx_bulb_explode{itemObj.level}", 1.3f);

    public override void ShowTapAnim(bool isMain)
    {
        if (IsLit) Tap(AudioKey.Common_tap_2, itemObj.level);
    }

    public override void WaitExplode(ExplodeData data)
    {
        // The group's signal has to work on bulbs that are out; other hits on those do nothing.
        if (data.explodeType == ExplodeType.Bulb) End();
        else if (IsLit) PutOut();
    }

    protected override void End()
    {
        PlayExplodeFX(ExplodeType.Simple);
        AudioPlayManager.PlaySFX2D(AudioKey.Fridge_container_break);
        GameManager.Instance.SetLockGridObj(itemObj.point, ClosedTime);
        itemObj.ExplodeEnd(0, true);
    }

    private void PutOut()
    {
        // The effect's name contains the level, so this comes before SetLevel.
        PlayExplodeFX(ExplodeType.Simple);
        AudioPlayManager.PlaySFX2D(AudioKey.Bulb_break_1);
        anim?.ChangeAniByLevel(itemObj.level);
        // Comes before the group check, which stops while any member, this one too, is above 0.
        itemObj.SetLevel(0);
        Report();
        if (groupID == 0) End();
        else ItemManager.CheckGroupExplodeAll(groupID, ExplodeType.Bulb);
    }
}
