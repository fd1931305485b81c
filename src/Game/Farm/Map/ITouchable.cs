namespace Game;

/// <summary>Somebody or something on the map that answers when it is touched, although there is nothing to gain.</summary>
public interface ITouchable
{
    SceneObject Object { get; }

    /// <summary>How large it is, in its own units, from its feet up.</summary>
    float Height { get; }

    void Touch();
}
