/*
 * Explode removes both balls, locks the target cell and shows the melting; Wave then waits until
 * that is over and starts the wave from the same cell. Hush and EndHush belong together across the
 * two methods.
 */
namespace Game;

/// <summary>Two light balls melt into one, and a wave goes over the whole board.</summary>
public static class ComboLightballLightball
{
    /// <summary>
    /// The delay matches the 2.05 s in ComboFxLightball.InitAni, so change both together. The lock
    /// lasts until 2.45 s.
    /// </summary>
    private const float fxDelay = 2.05f, LockTime = fxDelay + 0.4f, RingDelay = 0.07f, WaveTime = 1;

    public static void Explode(ComboData combo)
    {
        var center = combo.targetItem.point;
        LightballWave.Hush();
        combo.ExplodeBoth();
        GameManager.Instance.SetLockGridObj(center, LockTime);
        ComboData.ShowFX("Lightball/fx_both_lightball", GameManager.Instance.SpecialParent, center, fxDelay).Get<ComboFxLightball>()!.InitAni(combo.swapType);
        ComboData.ShowFX("Lightball/fx_both_lightball_glow_h", GameManager.Instance.SpecialParent, center, fxDelay);
        GameManager.Instance.Run(Wave(center, combo.isWater));
    }

    private static Steps Wave(Point center, bool isWater)
    {
        yield return fxDelay;
        LightballWave.EndHush();
        GameManager.Instance.Run(LightballWave.ShowExplodeFX(center, isWater, RingDelay, WaveTime));
    }
}
