namespace Game;

/// <summary>Guide mode lifts a part above the veil of a lesson, where it is seen and can be tapped.</summary>
public partial class UIBase
{
    /// <summary>How the canvases of the lifted parts were sorted before.</summary>
    private readonly Dictionary<Canvas, (bool OverrideSorting, int Order, SortingLayer Layer)> lifted = [];

    /// <param name="order">Among all that is lifted.</param>
    public void SetGuideMode(string objName, int order = 1) => SetGuideMode(GetObject(objName), order);

    public void SetItemGuideMode(string path, int order = 1) => SetGuideMode(GetItem(path), order);

    public void SetItemGuideModeByIndex(string itemName, int index, int order = 1) => SetGuideMode(GetItemByIndex(itemName, index).Object, order);

    public void SetSelfGuideMode(int order = 1) => SetGuideMode(Object, order);

    public void SetGuideMode(SceneObject part, int order = 1)
    {
        // A canvas without an order of its own changes nothing, so it can stay afterwards.
        var canvas = part.Get<Canvas>() ?? (Canvas)part.Add(new Canvas { OverrideSorting = false });
        if (!lifted.TryAdd(canvas, (canvas.OverrideSorting, canvas.Order, canvas.Layer))) EngineLog.Error($"\"{part}\" is in guide mode already");
        (canvas.OverrideSorting, canvas.Order, canvas.Layer) = (true, order, SortingLayer.Guide);
    }

    public void CancelGuideModel(SceneObject part)
    {
        if (part.Get<Canvas>() is { } canvas && lifted.Remove(canvas, out var before)) (canvas.OverrideSorting, canvas.Order, canvas.Layer) = before;
        else EngineLog.Error($"\"{part}\" is not in guide mode");
    }

    /// <summary>Lets down all parts, also those of the items.</summary>
    public void ClearGuideModel()
    {
        foreach (var canvas in lifted.Keys) CancelGuideModel(canvas.Object);
        foreach (var item in items) item.ClearGuideModel();
    }
}
