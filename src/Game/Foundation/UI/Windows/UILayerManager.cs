namespace Game;

/// <summary>Puts windows before their camera and into their layer.</summary>
public sealed class UILayerManager : Component
{
    /// <summary>Lowest first. Windows that ask for none get the first.</summary>
    public List<UICameraData> UICameraList = [];

    /// <summary>Puts a window above all others of its kind.</summary>
    /// <param name="cameraKey">In place of the window's own.</param>
    public void SetLayer(UIWindowBase window, string? cameraKey = null)
    {
        window.Object.SetParent(GetUICameraDataByKey(cameraKey ?? window.CameraKey).ParentOf(window.UIType), keepWorld: false);
        if (window.UIType == UIType.GameUI) return;
        window.Object.Rect!.Stretch();
        window.Object.SetAsLast();
    }

    public UICameraData GetUICameraDataByKey(string key = "")
    {
        foreach (var data in UICameraList)
            if (key == "" || data.Key == key) return data;
        throw new ArgumentException(key == "" ? "UICameraList is null ! " : $"Dont Find UILayerData by {key}");
    }
}
