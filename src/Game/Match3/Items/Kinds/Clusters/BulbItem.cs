/*
 * Runs bulbs that stay on the board after they are hit, until the whole group is dark. WaitExplode
 * sends an ordinary hit to PutOut, which sets the level to 0 and has the group checked. An
 * explosion of type Bulb then leads to End, which removes the piece.
 */
namespace Game;

/// <summary>A bulb that a hit puts out. When all of its group are out they leave together.</summary>
public sealed class BulbItem() : ClusterItem(ItemType.Bubl, "BulbItem/BulbItemObj", level: 1)
{
    private const float ClosedTime = 0.15f;

    private bool IsLit => ItemObj.Level > 0;

    public override bool IsNowResetState() => true;
    public override bool IsExplodeByDrill() => false;
    public override bool IsTargetValid() => IsLit;
    public override bool IsCanResistPlaneExplodeGrass() => IsLit;
    public override int GetGoalCount(GoalType goal) => goal == GoalType.Bulb && IsLit ? 1 : 0;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}BulbItem/FX/fx_bulb_explode{ItemObj.Level}", 1.3f);

    public override void ShowTapAnim(bool isMain)
    {
        if (IsLit) Tap(AudioKey.Common_tap_2, ItemObj.Level);
    }

    public override void WaitExplode(ExplodeData data)
    {
        // This comes before the test of IsLit, or bulbs that are out could never leave. Other hits
        // on a dark bulb do nothing.
        if (data.ExplodeType == ExplodeType.Bulb) End();
        else if (IsLit) PutOut();
    }

    protected override void End()
    {
        PlayExplodeFX(ExplodeType.Simple);
        AudioPlayManager.PlaySFX2D(AudioKey.Fridge_container_break);
        GameManager.Instance.SetLockGridObj(ItemObj.Point, ClosedTime);
        ItemObj.ExplodeEnd(0, true);
    }

    private void PutOut()
    {
        // Effect and animation come before SetLevel(0), because both use the level of the lit
        // bulb: the effect is fx_bulb_explode1.
        PlayExplodeFX(ExplodeType.Simple);
        AudioPlayManager.PlaySFX2D(AudioKey.Bulb_break_1);
        Anim?.ChangeAniByLevel(ItemObj.Level);
        ItemObj.SetLevel(0);
        Report();
        // Group 0 means no group, so such a bulb waits for no others.
        if (GroupID == 0) End();
        else ItemManager.CheckGroupExplodeAll(GroupID, ExplodeType.Bulb);
    }
}
