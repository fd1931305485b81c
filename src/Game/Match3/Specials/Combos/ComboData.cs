namespace Game;

/// <summary>Two special pieces that the player swapped with each other.</summary>
/// <param name="SelectItem">The one that was dragged.</param>
/// <param name="TargetItem">The one onto which it was dragged.</param>
public sealed record ComboData(ComboType ComboType, ItemObj SelectItem, ItemObj TargetItem, SwapType SwapType)
{
    public const string Folder = "Scenes/Game/Items/SpeciallBoth/";

    public bool IsWater { get; set; }

    /// <summary>The piece of a kind, and the other one. When both are of it, the dragged one comes first.</summary>
    public (ItemObj Piece, ItemObj Other) Split(ItemType kind) => SelectItem.GetItemType() == kind ? (SelectItem, TargetItem) : (TargetItem, SelectItem);

    /// <summary>Both pieces make way for what they do together.</summary>
    public void ExplodeBoth()
    {
        TargetItem.ComboExplodeSelf(0);
        SelectItem.ComboExplodeSelf(0);
    }

    public void LockBoth(float time)
    {
        GameManager.Instance.SetLockGridObj(SelectItem.Point, time);
        GameManager.Instance.SetLockGridObj(TargetItem.Point, time);
    }

    /// <summary>Shows an effect of the combo for a time.</summary>
    public static PoolObject ShowFX(string name, SceneObject parent, Point point, float time)
    {
        var effect = SceneObjectPool.GetPoolObject(Folder + name, parent);
        effect.Object.LocalPosition = GameManager.GetPositionByRowCol(point);
        effect.Object.Name += $"-{point}";
        SceneObjectPool.DestroyPoolObject(effect, time);
        return effect;
    }
}
