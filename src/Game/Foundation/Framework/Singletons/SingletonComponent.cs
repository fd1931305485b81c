namespace Game;

/// <summary>A component that exists once and puts itself down here when it is created; until then <see cref="Instance"/> is null.</summary>
public abstract class SingletonComponent<T> : Component where T : SingletonComponent<T>
{
    private static T? instance;

    static SingletonComponent() => Statics.OnReset(static () => instance = null);

    public static T? Instance => instance.Exists() ? instance : null;

    protected override void Created()
    {
        if (!instance.Exists()) instance = (T)this;
    }

    // Or it would keep the memory of its whole scene until the next one comes.
    protected override void Destroyed()
    {
        if (instance == this) instance = null;
    }
}
