/*
 * Holds what both combos of two light balls share. A caller starts with Hush, waits for its
 * opening effect, calls EndHush and then runs ShowExplodeFX, once for each wave. Hush blocks touch
 * until EndHush gives it back, so the two must come in pairs.
 */
namespace Game;

/// <summary>The wave of two light balls, which runs over the board in ever larger squares.</summary>
public static class LightballWave
{
    private const float VeilTime = 0.3f;

    /// <summary>The screen grows dark and still.</summary>
    public static void Hush()
    {
        LevelTouchListener.Instance.DisableTouch();
        LayerMaskManager.Instance.ShowMask(GameBtnType.LigthBall, VeilTime);
        AudioPlayManager.PlaySFX2D(AudioKey.Lightball_Lightball_Combo);
    }

    public static void EndHush()
    {
        LayerMaskManager.Instance.DisableMask(0);
        GameManager.Instance.EnableTouch();
    }

    /// <summary>So many rings cover the board.</summary>
    public static int GetRange(Point center) => Math.Max(
        Math.Max(center.row, DataManage.iGridHeight - center.row),
        Math.Max(center.col, DataManage.iGridWidth - center.col));

    /// <summary>
    /// Waits ringDelay before each ring, the first included. A ring is the filled square up to that
    /// distance: from row 4, column 3, ring 2 covers rows 2 to 6 and columns 1 to 5. Inner cells
    /// therefore come up again in later rings, under the same explosion number.
    /// </summary>
    public static Steps ShowExplodeFX(Point center, bool isWater, float ringDelay, float fxTime)
    {
        var explodeIndex = DataManage.Instance.GetExplodeIndex();
        var effect = ComboData.ShowFX("Lightball/fx_both_lightball_explode", GameManager.Instance.FXParent, center, fxTime);
        // Kept now, since the effect is only shown for fxTime and the count is reported after the
        // last ring.
        var from = effect.Object.Position;
        GameManager.Instance.CameraShaker(4, 6, 0.6f);
        var redCount = 0;
        for (var ring = 1; ring <= GetRange(center); ring++)
        {
            yield return ringDelay;
            foreach (var cell in GameManager.Instance.cellObjs)
            {
                if (cell is null || Math.Abs(cell.point.row - center.row) > ring || Math.Abs(cell.point.col - center.col) > ring) continue;
                // Counted before the hit, while the piece is still in its cell.
                if (cell.GetItemObj() is { } item && item.GetMatchType() == MatchType.Red && item.IsCanExlodeBySkill(ExplodeType.ComboLightball)) redCount++;
                Hit(cell, GameManager.GetPositionByRowCol(center), explodeIndex, isWater);
            }
        }
        GameTaskManager.Instance.AddTaskBookByVec(from, redCount, false);
    }

    private static void Hit(CellObj cell, Vector2 from, int explodeIndex, bool isWater)
    {
        var to = cell.Object.LocalPosition;
        var isHit = cell.TryExplode(ExplodeType.ComboLightball, explodeIndex, 0, isWater, WaterWay.GetDirTypeByVec(from, to));
        // Goes on only for a cell that was hit and has water, in a wave that carries none itself.
        // The water then spreads to the cells that WaterWay finds along the line from the centre.
        if (!isHit || isWater || !GameManager.Instance.CheckHaveWaterByPoint(cell.point)) return;
        foreach (var next in WaterWay.FindWaterListByVec(from, to, cell.point))
            if (next is not null) GameManager.Instance.AddGridWaterByPoint(next.point, 0, DirType.None);
    }
}
