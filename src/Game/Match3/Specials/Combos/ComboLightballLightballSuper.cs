/*
 * Explode hushes the board, locks and sets off both pieces and plays the opening; Waves then lifts
 * the hush and sends LightballWave out twice from the same centre.
 */
namespace Game;

/// <summary>Two light balls of someone who wins again and again send two waves over the board.</summary>
public static class ComboLightballLightballSuper
{
    private const float FirstTime = 2.28f, Interval = 0.61f, OpeningTime = 2.92f, PerDelay = 0.065f, WaveTime = 1.1f;

    public static void Explode(ComboData combo)
    {
        var center = combo.TargetItem.Point;
        LightballWave.Hush();
        // Long enough for the first wave to reach its last ring, and 0.3 seconds more: with nine
        // rings, 0.065 * 9 + 2.28 + 0.3 = 3.165 seconds.
        combo.LockBoth(PerDelay * LightballWave.GetRange(center) + FirstTime + 0.3f);
        combo.ExplodeBoth();
        ComboData.ShowFX("LightballSuper/fx_both_lightball_super", GameManager.Instance.SpecialParent, center, OpeningTime).Get<ComboFxLightball>()!.InitSuperAni(combo.SwapType);
        ComboData.ShowFX("Lightball/fx_both_lightball_glow_h", GameManager.Instance.SpecialParent, center, OpeningTime);
        GameManager.Instance.Run(Waves(center, combo.IsWater));
    }

    private static Steps Waves(Point center, bool isWater)
    {
        yield return FirstTime;
        LightballWave.EndHush();
        // Nothing falls between the two waves.
        foreach (var grid in GameManager.Instance.GridObjs) grid!.LockGridFall(PerDelay * LightballWave.GetRange(center));
        AudioPlayManager.PlaySFX2D(AudioKey.Lightball_Explode);
        GameManager.Instance.Run(LightballWave.ShowExplodeFX(center, isWater, PerDelay, WaveTime));
        yield return Interval;
        AudioPlayManager.PlaySFX2D(AudioKey.Lightball_Explode);
        // Run does not wait for the first wave. ShowExplodeFX asks for an explosion number at each
        // call, so the two waves do not share one.
        GameManager.Instance.Run(LightballWave.ShowExplodeFX(center, isWater, PerDelay, WaveTime));
    }
}
