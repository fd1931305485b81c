namespace Game;

/// <summary>The places under which windows lie, lowest first.</summary>
public sealed class UILayerManager : Component
{
    public SceneObject GameUILayerParent = null!;
    public SceneObject FixedLayerParent = null!;
    public SceneObject NormalLayerParent = null!;
    public SceneObject TopBarLayerParent = null!;
    public SceneObject PopUpLayerParent = null!;

    /// <summary>Puts a window above all others of its kind.</summary>
    public void SetLayer(UIWindowBase window)
    {
        window.Object.SetParent(ParentOf(window.UIType), keepWorld: false);
        if (window.UIType == UIType.GameUI) return;
        window.Object.Rect!.Stretch();
        window.Object.SetAsLast();
    }

    private SceneObject ParentOf(UIType type) => type switch
    {
        UIType.GameUI => GameUILayerParent,
        UIType.Fixed => FixedLayerParent,
        UIType.Normal => NormalLayerParent,
        UIType.TopBar => TopBarLayerParent,
        _ => PopUpLayerParent,
    };
}
