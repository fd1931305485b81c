/*
 * Removes both planes and launches three new ones around the place of the target. That centre is
 * worked out first, because the pieces change points before they explode.
 */
namespace Game;

/// <summary>Two paper planes send out three.</summary>
public static class ComboPlanePlane
{
    private const float LockTime = 0.25f;

    public static void Explode(ComboData combo)
    {
        var center = GameManager.GetPositionByRowCol(combo.TargetItem.Point);
        combo.LockBoth(LockTime);
        GameManager.Instance.ChangeItemsPoint(combo.TargetItem, combo.SelectItem);
        combo.TargetItem.SwapEnd();
        combo.SelectItem.SwapEnd();
        combo.TargetItem.ComboExplodeSelf(0);
        combo.SelectItem.Item.ComboExplode(combo.ComboType, combo.TargetItem, combo.IsWater);
        // Angles 0, 120 and 240 give three planes, each starting one cell from the centre in its
        // own direction.
        for (var angle = 0; angle < 360; angle += 120) PlaneItem.ShowPlaneFly(center, GetVecByAngle(center, angle), combo.IsWater);
    }

    /// <summary>One cell away from the centre.</summary>
    private static Vector2 GetVecByAngle(Vector2 center, float angle) => center + Ways.Towards(angle) * DataManage.GridVectorSize;
}
