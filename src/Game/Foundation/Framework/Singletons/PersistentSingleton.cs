namespace Game;

/// <summary>A component that exists once, is made when it is first asked for, and outlives every scene.</summary>
public abstract class PersistentSingleton<T> : Component where T : PersistentSingleton<T>, new()
{
    /// <summary>All of them share one object.</summary>
    private const string Holder = "[PersistentSingleton]";

    private static T? instance;

    static PersistentSingleton() => Statics.OnReset(static () => instance = null);

    public static T Instance => instance.Exists() ? instance
        : instance = (Scenes.Persistent.Root.Find(Holder) ?? new SceneObject(Holder, Scenes.Persistent.Root)).Add<T>();
}
