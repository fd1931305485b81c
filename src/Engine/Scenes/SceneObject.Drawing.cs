namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>What this object draws, apart from its other components, since each picture walks over all objects.</summary>
    internal List<Renderer>? Renderers { get; private set; }

    internal List<DrawScope>? DrawScopes { get; private set; }

    private void Sort(Component component, bool added)
    {
        switch (component)
        {
            case Renderer renderer when added:
                (Renderers ??= []).Add(renderer);
                break;
            case Renderer renderer:
                Renderers!.Remove(renderer);
                break;
            case DrawScope scope when added:
                (DrawScopes ??= []).Add(scope);
                break;
            case DrawScope scope:
                DrawScopes!.Remove(scope);
                break;
        }
    }
}
