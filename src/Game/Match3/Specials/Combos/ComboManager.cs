/*
 * Names the combo that a pair of pieces makes and hands the pair to the class that plays it.
 * GetComboType only looks at the two types; Combo checks that the target is still there, notes
 * whether water is involved and passes on to Explode. The combo classes read IsWater from the same
 * ComboData, so it has to be set before they run.
 */
namespace Game;

/// <summary>Lets two special pieces that were swapped with each other go off together.</summary>
public sealed class ComboManager : Singleton<ComboManager>
{
    /// <summary>
    /// The first arm swaps the two when they are out of order, so the table below needs each pair
    /// once. A horizontal rocket moved onto dynamite is (3, 1), comes back as (1, 3) and gives
    /// TntRocket. A piece of no special kind ranks 5 and ends at None.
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

    public void Combo(ComboData combo)
    {
        if (combo.TargetItem.ItemState != ItemState.Normal)
        {
            // A blast took the other piece while this one was on its way: it goes off alone.
            combo.SelectItem.TryExplode(new ExplodeData(ExplodeType.Touch, combo.SelectItem.Point));
            return;
        }
        // Water under either piece is enough for the whole combo to carry it.
        combo.IsWater = GameManager.Instance.CheckHaveWaterByPoint(combo.SelectItem.Point) || GameManager.Instance.CheckHaveWaterByPoint(combo.TargetItem.Point);
        Explode(combo);
    }

    private static void Explode(ComboData combo)
    {
        switch (combo.ComboType)
        {
            // The guarded case has to stand before the plain one, which would take every pair of
            // light balls.
            case ComboType.LightballLightball when LightballSuperItem.IsLightballSuper:
                ComboLightballLightballSuper.Explode(combo);
                break;
            case ComboType.LightballLightball:
                ComboLightballLightball.Explode(combo);
                break;
            case ComboType.LightballTnt or ComboType.LightballPlane or ComboType.LightballRocket:
                ComboLightballOther.Explode(combo);
                break;
            case ComboType.PlanePlane:
                ComboPlanePlane.Explode(combo);
                break;
            case ComboType.PlaneTnt:
                // The target type tells the plane what goes off on arrival: a square for dynamite,
                // a row or a column for a rocket, by its direction.
                ComboPlaneOther.Explode(combo, PlaneTargetType.Area);
                break;
            case ComboType.PlaneRocketH:
                ComboPlaneOther.Explode(combo, PlaneTargetType.Row);
                break;
            case ComboType.PlaneRocketV:
                ComboPlaneOther.Explode(combo, PlaneTargetType.Column);
                break;
            case ComboType.TntTnt:
                ComboTntTnt.Explode(combo);
                break;
            case ComboType.TntRocket:
                ComboTntRocket.Explode(combo);
                break;
            case ComboType.RocketRocket:
                ComboRocketRocket.Explode(combo);
                break;
        }
    }

    /// <summary>
    /// The two rockets have ranks of their own only because a plane treats them differently; the
    /// other combos take 3 and 4 alike.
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
