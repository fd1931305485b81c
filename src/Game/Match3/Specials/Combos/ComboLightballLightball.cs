/*
 * Explode darkens the screen, sets off both pieces and starts the opening effect at once, then
 * leaves Wave to wait until that effect is over before LightballWave runs over the board.
 */
namespace Game;

/// <summary>Two light balls melt into one, and a wave goes over the whole board.</summary>
public static class ComboLightballLightball
{
    /// <summary>
    /// The lock on the centre lasts 2.45 seconds, 0.4 longer than the opening, so it still holds
    /// while the first rings go out.
    /// </summary>
    private const float FxDelay = 2.05f, LockTime = FxDelay + 0.4f, RingDelay = 0.07f, WaveTime = 1;

    public static void Explode(ComboData combo)
    {
        var center = combo.TargetItem.Point;
        LightballWave.Hush();
        combo.ExplodeBoth();
        GameManager.Instance.SetLockGridObj(center, LockTime);
        ComboData.ShowFX("Lightball/fx_both_lightball", GameManager.Instance.SpecialParent, center, FxDelay).Get<ComboFxLightball>()!.InitAni(combo.SwapType);
        ComboData.ShowFX("Lightball/fx_both_lightball_glow_h", GameManager.Instance.SpecialParent, center, FxDelay);
        GameManager.Instance.Run(Wave(center, combo.IsWater));
    }

    private static Steps Wave(Point center, bool isWater)
    {
        yield return FxDelay;
        LightballWave.EndHush();
        GameManager.Instance.Run(LightballWave.ShowExplodeFX(center, isWater, RingDelay, WaveTime));
    }
}
