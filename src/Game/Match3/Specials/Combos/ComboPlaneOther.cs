/*
 * Locks both places, sends off a flying plane that shows its partner as cargo, and then removes
 * the two pieces from the board. The flight is a pooled object of its own, so it goes on after the
 * pieces are gone.
 */
namespace Game;

/// <summary>A paper plane carries dynamite or a rocket to where it does most.</summary>
public static class ComboPlaneOther
{
    private const string Flight = ComboData.Folder + "PlaneWith/PlaneItemObjFlyWith";
    private const float LockTime = 0.25f;

    /// <param name="targetType">What goes off where the plane arrives.</param>
    public static void Explode(ComboData combo, PlaneTargetType targetType)
    {
        var center = combo.TargetItem.Point;
        var (plane, partner) = combo.Split(ItemType.Plane);
        combo.LockBoth(LockTime);
        CreatePlaneFlyAni(combo, center, targetType);
        // A plane that was dragged first changes points with its partner, and both swaps are ended
        // before either piece explodes. If the plane was the target, the points stay as they are.
        if (plane == combo.SelectItem)
        {
            GameManager.Instance.ChangeItemsPoint(partner, plane);
            partner.SwapEnd();
            plane.SwapEnd();
        }
        partner.ComboExplodeSelf(0);
        plane.Item.ComboExplode(combo.ComboType, partner, combo.IsWater);
    }

    private static void CreatePlaneFlyAni(ComboData combo, Point point, PlaneTargetType targetType)
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Plane_TNT_Combo);
        var plane = (PlaneItemFly)SceneObjectPool.GetPoolObject(Flight, GameManager.Instance.PlaneParent);
        plane.Object.LocalPosition = GameManager.GetPositionByRowCol(point);
        plane.Object.Name += $"-{point}";
        // The start of the flight is read back from the object, so its position must be set before
        // this.
        plane.InitPlane(plane.Object.LocalPosition, PlaneType.Combo, targetType, combo.IsWater);
        plane.Get<ComboFxSwapWithPlane>()!.InitComboData(combo);
    }
}
