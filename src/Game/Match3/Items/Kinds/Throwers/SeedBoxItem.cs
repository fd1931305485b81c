/*
 * Supplies the box's look and sounds to ThrowerItem, which, because the goal is Grass, counts
 * grass cells instead of pieces to see what is missing.
 */
namespace Game;

/// <summary>A box that shoots seeds, which grow into grass.</summary>
public sealed class SeedBoxItem() : ThrowerItem(ItemType.SeedBox, "SeedBoxItem/SeedBoxItemObj", GoalType.Grass, "SeedBoxItem/GrassFlyObj")
{
    public override GoalType GetPlaneRow(GoalObj goal) => ItemObj.GoalType;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Root + "SeedBoxItem/FX/fx_seedbox_hit", 1.3f);

    /// <summary>
    /// The upper bound is left out, so the roll is 0 or 1 and picks either sound equally often.
    /// </summary>
    protected override void PlayHit(int level) => AudioPlayManager.PlaySFX2D(Dice.Range(0, 2) == 1 ? AudioKey.Cannon_hit_1 : AudioKey.Cannon_hit_2);
    protected override void PlayThrow() => AudioPlayManager.PlaySFX2D(AudioKey.Cannon_Fire);
    protected override void PlayShut() => AudioPlayManager.PlaySFX2D(AudioKey.Cannon_Close);
}
