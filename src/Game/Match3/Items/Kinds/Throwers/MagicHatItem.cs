/*
 * Supplies the hat's look, sounds and pink pieces, while ThrowerItem does the filling, throwing
 * and shutting.
 */
namespace Game;

/// <summary>A conjurer's hat, out of which pink pieces fly.</summary>
public sealed class MagicHatItem() : ThrowerItem(ItemType.Hat, "MagicHatItem/MagicHatItemObj", GoalType.Pink, "MagicHatItem/PinkFlyObj")
{
    public override GoalType GetPlaneRow(GoalObj goal) => ItemObj.GoalType;
    /// <summary>
    /// Played before the hit is passed on, so the number is the level the hit found: 2 for an empty
    /// hat.
    /// </summary>
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}MagicHatItem/FX/fx_Incubator_explode{ItemObj.Level}", 0.8f);

    protected override void PlayHit(int level) => AudioPlayManager.PlaySFX2D(AudioKey.MagicHatHit);
    protected override void PlayThrow() => AudioPlayManager.PlaySFX2D(AudioKey.MagicHatThrow, $"{Dice.Range(1, 3)}");
    protected override void PlayShut() => AudioPlayManager.PlaySFX2D(AudioKey.MagicHatClose);
}
