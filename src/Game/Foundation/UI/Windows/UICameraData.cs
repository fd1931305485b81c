/*
 * Maps each kind of window to the object it is parented under. UILayerManager picks an entry by
 * Key and asks ParentOf whenever it places a window.
 */
namespace Game;

/// <summary>A camera for windows, with the places under which they lie, lowest first.</summary>
public sealed class UICameraData : Component
{
    /// <summary>By this a window asks for the camera.</summary>
    public string Key = "";

    public Camera UICamera = null!;
    public SceneObject GameUILayerParent = null!;
    public SceneObject FixedLayerParent = null!;
    public SceneObject NormalLayerParent = null!;
    public SceneObject TopBarLayerParent = null!;
    public SceneObject PopUpLayerParent = null!;

    /// <summary>
    /// PopUp has no arm of its own and takes the last one, as would any kind added to UIType
    /// without one here.
    /// </summary>
    public SceneObject ParentOf(UIType type) => type switch
    {
        UIType.GameUI => GameUILayerParent,
        UIType.Fixed => FixedLayerParent,
        UIType.Normal => NormalLayerParent,
        UIType.TopBar => TopBarLayerParent,
        _ => PopUpLayerParent,
    };

    protected override void Created()
    {
        foreach (var type in Enum.GetValues<UIType>())
            if (ParentOf(type) is null) EngineLog.Error($"UILayerManager :{type}LayerParent is null! key : {Key}");
        // A gap is only logged and creation goes on; without a main camera, nothing is stacked.
        if (UICamera is null) EngineLog.Error($"UILayerManager :Camera is null!  key : {Key}");
        else Camera.Main?.Stack.Add(UICamera);
    }
}
