/*
 * Removes both pieces, then sends one upright and one level rocket from the target cell, whichever
 * way the swapped two pointed.
 */
namespace Game;

/// <summary>Two rockets clear a row and a column.</summary>
public static class ComboRocketRocket
{
    public static void Explode(ComboData combo)
    {
        var point = combo.targetItem.point;
        combo.ExplodeBoth();
        // Both new rockets share this explosion number.
        var explodeIndex = DataManage.Instance.GetExplodeIndex();
        RocketExplodeManager.Instance.CreateRocket(point, ItemType.RocketV, explodeIndex, false, combo.isWater);
        RocketExplodeManager.Instance.CreateRocket(point, ItemType.RocketH, explodeIndex, false, combo.isWater);
    }
}
