/*
 * Explode removes both pieces and plays the whirl with its sound; FindMatchItem waits 1.3 seconds
 * and starts the blast, while the lock holds for 0.1 seconds more.
 */
namespace Game;

/// <summary>Two packs of dynamite whirl around each other and clear a square of nine by nine.</summary>
public static class ComboTntTnt
{
    /// <summary>
    /// Four cells to each side and the centre make 2 * 4 + 1 = 9.
    /// </summary>
    private const int Reach = 4;
    private const float SwapTime = 1.3f, LockTime = 1.4f;

    public static void Explode(ComboData combo)
    {
        var point = combo.TargetItem.Point;
        combo.LockBoth(LockTime);
        combo.ExplodeBoth();
        ComboData.ShowFX("TntTnt/fx_swap_tnt_tnt", GameManager.Instance.SpecialParent, point, SwapTime);
        AudioPlayManager.PlaySFX2D(AudioKey.TNT_combo);
        GameManager.Instance.Run(FindMatchItem(point, combo.IsWater));
    }

    private static Steps FindMatchItem(Point point, bool isWater)
    {
        yield return SwapTime;
        // A range above 2 brings the large view and no sound from CreateTnt. The centre is not
        // left out here, unlike with a single piece of dynamite.
        TntExplodeManager.Instance.CreateTnt(point, Reach, DataManage.Instance.GetExplodeIndex(), false, isWater);
        if (isWater) GameManager.Instance.AddGridWaterByPoint(point, 0, DirType.None);
    }
}
