namespace Game;

/// <summary>The places under which windows lie, lowest first.</summary>
public sealed class UILayerManager : Component
{
    public SceneObject m_GameUILayerParent = null!;
    public SceneObject m_FixedLayerParent = null!;
    public SceneObject m_NormalLayerParent = null!;
    public SceneObject m_TopbarLayerParent = null!;
    public SceneObject m_PopUpLayerParent = null!;

    /// <summary>Puts a window above all others of its kind.</summary>
    public void SetLayer(UIWindowBase window)
    {
        window.Object.SetParent(ParentOf(window.m_UIType), keepWorld: false);
        if (window.m_UIType == UIType.GameUI) return;
        window.Object.Rect!.Stretch();
        window.Object.SetAsLast();
    }

    private SceneObject ParentOf(UIType type) => type switch
    {
        UIType.GameUI => m_GameUILayerParent,
        UIType.Fixed => m_FixedLayerParent,
        UIType.Normal => m_NormalLayerParent,
        UIType.TopBar => m_TopbarLayerParent,
        _ => m_PopUpLayerParent,
    };
}
