/*
 * Runs the combo of two light balls as a wave around a centre cell. Hush and EndHush bracket it by
 * switching touch and the mask, while ShowExplodeFX is a coroutine that shows the effect and then
 * hits cells ring by ring. All hits carry one explode index.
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
        LayerMaskManager.Instance.ShowMask(GameBtnType.LightBall, VeilTime);
        AudioPlayManager.PlaySFX2D(AudioKey.Lightball_Lightball_Combo);
    }

    public static void EndHush()
    {
        LayerMaskManager.Instance.DisableMask();
        GameManager.Instance.EnableTouch();
    }

    /// <summary>So many rings cover the board.</summary>
    public static int GetRange(Point center) => Math.Max(
        Math.Max(center.Row, DataManage.GridHeight - center.Row),
        Math.Max(center.Col, DataManage.GridWidth - center.Col));

    public static Steps ShowExplodeFX(Point center, bool isWater, float ringDelay, float fxTime)
    {
        var explodeIndex = DataManage.Instance.GetExplodeIndex();
        var effect = ComboData.ShowFX("Lightball/fx_both_lightball_explode", GameManager.Instance.FXParent, center, fxTime);
        // Read before the first wait, as the effect is only requested for fxTime while the
        // position is needed after the last ring.
        var from = effect.Object.Position;
        GameManager.Instance.CameraShaker(4, 6, 0.6f);
        var redCount = 0;
        for (var ring = 1; ring <= GetRange(center); ring++)
        {
            yield return ringDelay;
            foreach (var cell in GameManager.Instance.CellObjs)
            {
                // Only cells outside the square are skipped, so ring 2 passes over the cells of
                // ring 1 again with the same explodeIndex.
                if (cell is null || Math.Abs(cell.Point.Row - center.Row) > ring || Math.Abs(cell.Point.Col - center.Col) > ring) continue;
                if (GameTaskManager.IsTaken(cell, ExplodeType.ComboLightball)) redCount++;
                WaterWay.Hit(cell, ExplodeType.ComboLightball, GameManager.GetPositionByRowCol(center), explodeIndex, isWater);
            }
        }
        GameTaskManager.Instance.AddTaskBookByVec(from, redCount);
    }
}
