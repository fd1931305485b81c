/*
 * Explode locks and removes both balls and shows their opening, and Waves then sends two waves
 * from the target cell, the second without waiting for the first to finish.
 */
namespace Game;

/// <summary>Two light balls of someone who wins again and again send two waves over the board.</summary>
public static class ComboLightballLightballSuper
{
    /// <summary>
    /// The first wave starts at 2.28 s, the time that InitSuperAni also uses, and the second at
    /// 2.89 s, just before the opening vanishes at 2.92 s.
    /// </summary>
    private const float firstTime = 2.28f, interval = 0.61f, OpeningTime = 2.92f, perDelay = 0.065f, WaveTime = 1.1f;

    public static void Explode(ComboData combo)
    {
        var center = combo.targetItem.point;
        LightballWave.Hush();
        // The lock covers the spread of the first wave and 0.3 s more: a range of 10 gives 0.65 +
        // 2.28 + 0.3 = 3.23 s.
        combo.LockBoth(perDelay * LightballWave.GetRange(center) + firstTime + 0.3f);
        combo.ExplodeBoth();
        ComboData.ShowFX("LightballSuper/fx_both_lightball_super", GameManager.Instance.SpecialParent, center, OpeningTime).Get<ComboFxLightball>()!.InitSuperAni(combo.swapType);
        ComboData.ShowFX("Lightball/fx_both_lightball_glow_h", GameManager.Instance.SpecialParent, center, OpeningTime);
        GameManager.Instance.Run(Waves(center, combo.isWater));
    }

    private static Steps Waves(Point center, bool isWater)
    {
        yield return firstTime;
        LightballWave.EndHush();
        // Nothing falls between the two waves.
        foreach (var grid in GameManager.Instance.gridObjs) grid!.LockGridFall(perDelay * LightballWave.GetRange(center));
        AudioPlayManager.PlaySFX2D(AudioKey.Lightball_Explode);
        GameManager.Instance.Run(LightballWave.ShowExplodeFX(center, isWater, perDelay, WaveTime));
        yield return interval;
        AudioPlayManager.PlaySFX2D(AudioKey.Lightball_Explode);
        GameManager.Instance.Run(LightballWave.ShowExplodeFX(center, isWater, perDelay, WaveTime));
    }
}
