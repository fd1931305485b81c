/*
 * Plays the two pieces spinning into each other while their places are locked, and after that
 * starts up to six rockets around the target's place. Explode does the part that happens at once;
 * FindMatchItem waits for the animation and does the clearing.
 */
namespace Game;

/// <summary>Dynamite and a rocket clear three rows and three columns.</summary>
public static class ComboTntRocket
{
    /// <summary>
    /// The lock outlasts the swap animation by 0.1 seconds, so the places are still held when the
    /// rockets start.
    /// </summary>
    private const float SwapTime = 0.56f, LockTime = 0.66f, BurstTime = 0.6f;

    public static void Explode(ComboData combo)
    {
        var point = combo.TargetItem.Point;
        combo.LockBoth(LockTime);
        // The animation looks up its pictures by the keys of both pieces, so it is set up before
        // they explode.
        PlayTntRocketSwap(combo, point);
        combo.ExplodeBoth();
        GameManager.Instance.Run(FindMatchItem(point, combo.IsWater));
    }

    private static void PlayTntRocketSwap(ComboData combo, Point point)
    {
        var parent = GameManager.Instance.SpecialParent;
        var isLine = combo.SwapType is SwapType.RightToLeft or SwapType.LeftToRight;
        AudioPlayManager.PlaySFX2D(AudioKey.Rocket_TNT_Combo);
        ComboData.ShowFX("TntRocket/fx_swap_tnt_rocket", parent, point, SwapTime).Get<ComboFxRocketTnt>()!.InitData(combo);
        ComboData.ShowFX(isLine ? "TntRocket/fx_glow_tnt_rocket_h" : "TntRocket/fx_glow_tnt_rocket_v", parent, point, SwapTime);
    }

    private static Steps FindMatchItem(Point point, bool isWater)
    {
        yield return SwapTime;
        ComboData.ShowFX("TntRocket/fx_tnt_rocket_explode", GameManager.Instance.SpecialParent, point, BurstTime);
        GameManager.Instance.CameraShaker(4, 6, 0.3f);
        // One number for all, so that cells where they cross are hit once.
        var explodeIndex = DataManage.Instance.GetExplodeIndex();
        // From column 4 the vertical rockets run in columns 4, 5 and 3; the next line does the
        // same with rows.
        foreach (var beside in (ReadOnlySpan<int>)[0, 1, -1]) CreateRocket(point with { Col = point.Col + beside }, ItemType.RocketV, explodeIndex, isWater);
        foreach (var beside in (ReadOnlySpan<int>)[0, 1, -1]) CreateRocket(point with { Row = point.Row + beside }, ItemType.RocketH, explodeIndex, isWater);
        if (isWater) GameManager.Instance.AddGridWaterByPoint(point, 0, DirType.None);
    }

    private static void CreateRocket(Point point, ItemType itemType, int explodeIndex, bool isWater)
    {
        // At the edge of the board a neighbouring row or column may not exist. Its rocket is left
        // out and the others still go.
        if (!DataManage.CheckPointIsNull(point.Row, point.Col)) RocketExplodeManager.Instance.CreateRocket(point, itemType, explodeIndex, false, isWater);
    }
}
