/*
 * Names the combo that two kinds of pieces make, and sets off both pieces of a swap through their
 * own TryExplode.
 */
namespace Game;

/// <summary>Lets two special pieces that were swapped with each other go off together.</summary>
public sealed class ComboManager : Singleton<ComboManager>
{
    /// <summary>
    /// The order of the two doesn't matter, for a pair with the higher rank first is turned around
    /// once: RocketV and Tnt are (4, 1), then (1, 4), which is TntRocket.
    /// </summary>
    public static ComboType GetComboType(ItemType moved, ItemType other) => (Order(moved), Order(other)) switch
    {
        var (a, b) when a > b => GetComboType(other, moved),
        (0, 0) => ComboType.LightballLightball,
        (0, 1) => ComboType.LightballTnt,
        (0, 2) => ComboType.LightballPlane,
        (0, 3 or 4) => ComboType.LightballRocket,
        (1, 1) => ComboType.TntTnt,
        (1, 2) => ComboType.PlaneTnt,
        (1, 3 or 4) => ComboType.TntRocket,
        (2, 2) => ComboType.PlanePlane,
        (2, 3) => ComboType.PlaneRocketH,
        (2, 4) => ComboType.PlaneRocketV,
        (3 or 4, 3 or 4) => ComboType.RocketRocket,
        _ => ComboType.None
    };

    /// <summary>Both go off, each as if it had been tapped.</summary>
    public void Combo(ComboData combo)
    {
        // Water below either piece counts for both, so this must be settled before the first one
        // explodes.
        combo.isWater = GameManager.Instance.CheckHaveWaterByPoint(combo.selectItem.point) || GameManager.Instance.CheckHaveWaterByPoint(combo.targetItem.point);
        foreach (var item in (ReadOnlySpan<ItemObj>)[combo.selectItem, combo.targetItem])
            item.TryExplode(new ExplodeData(ExplodeType.Touch, item.point) { isHaveWater = combo.isWater });
    }

    /// <summary>
    /// The patterns in GetComboType rely on these ranks; 5 matches none of them and ends in None.
    /// </summary>
    private static int Order(ItemType type) => type switch
    {
        ItemType.Lightball => 0,
        ItemType.Tnt => 1,
        ItemType.Plane => 2,
        ItemType.RocketH => 3,
        ItemType.RocketV => 4,
        _ => 5
    };
}
