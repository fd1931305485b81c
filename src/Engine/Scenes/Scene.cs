namespace Engine;

/// <summary>A set of objects that is loaded and unloaded together.</summary>
public sealed class Scene
{
    internal Scene(string name)
    {
        Name = name;
        Root = new SceneObject(this);
    }

    public string Name { get; }

    /// <summary>The object above all others of the scene. Top objects have it as parent.</summary>
    public SceneObject Root { get; }
}
