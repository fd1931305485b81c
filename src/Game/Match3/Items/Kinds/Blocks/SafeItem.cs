namespace Game;

/// <summary>A safe that only blasts open: first the handle comes off, then three doors, and then the gold is free.</summary>
public sealed class SafeItem() : BlockItem(ItemType.Safe, "SafeItem/SafeItemObj", hits: Handle + 1)
{
    private const int Handle = 4;
    private const float EndTime = 0.15f;

    public override bool IsCanExplodeWithSideExplode() => false;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Root}SafeItem/FX/fx_safe_explode{ItemObj.Level}", 1.5f);

    protected override void LoseLayer(int level)
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(level);
        AudioPlayManager.PlaySFX2D(level == Handle ? AudioKey.Safe_Handle : AudioKey.Safe_Door);
    }

    protected override void End()
    {
        PlayExplodeFX(ExplodeType.Simple);
        Anim?.ChangeAniByLevel(0);
        AudioPlayManager.PlaySFX2D(AudioKey.Safe_Container);
        Leave(EndTime);
    }
}
