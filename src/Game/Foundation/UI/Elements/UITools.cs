namespace Game;

public static class UITools
{
    /// <summary>A new object from a template, named by its whole path. One that is missing is logged, and null.</summary>
    public static SceneObject? CreateUiItem(string path, SceneObject? parent = null)
    {
        if (Templates.Create(path, parent) is not { } item)
        {
            EngineLog.Error("CreateItem error dont find :" + path);
            return null;
        }
        item.Name = path;
        if (parent is not null) item.LocalScale = Vector2.One;
        return item;
    }
}
