/*
 * Sets off both pieces, then starts one vertical and one horizontal rocket from the target's
 * place, whichever way the two pieces pointed.
 */
namespace Game;

/// <summary>Two rockets clear a row and a column.</summary>
public static class ComboRocketRocket
{
    public static void Explode(ComboData combo)
    {
        var point = combo.TargetItem.Point;
        combo.ExplodeBoth();
        // Shared by both rockets, so that the cell where they cross is hit once.
        var explodeIndex = DataManage.Instance.GetExplodeIndex();
        RocketExplodeManager.Instance.CreateRocket(point, ItemType.RocketV, explodeIndex, false, combo.IsWater);
        RocketExplodeManager.Instance.CreateRocket(point, ItemType.RocketH, explodeIndex, false, combo.IsWater);
    }
}
