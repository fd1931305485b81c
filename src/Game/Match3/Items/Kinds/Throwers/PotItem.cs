namespace Game;

/// <summary>A pot on the fire. When it boils over pumpkins fly out.</summary>
public sealed class PotItem() : ThrowerItem(ItemType.Pot, "PotItem/PotItemObj", GoalType.Pumpkin, "PotItem/PumpkinFlyObj")
{
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX(Root + "PotItem/FX/fx_pot_splash", 1.3f);

    protected override void PlayHit(int level) => AudioPlayManager.PlaySFX2D(AudioKey.Pot_level, $"{level}");
    protected override void PlayThrow() => AudioPlayManager.PlaySFX2D(AudioKey.Pot_throw, $"{Dice.Range(1, 3)}");
    protected override void PlayShut() => AudioPlayManager.PlaySFX2D(AudioKey.Pot_close);
}
