using System.Reflection;

namespace Game;

/// <summary>Base of plain objects of which there is one, created when it is first asked for.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    private static T? instance;

    static Singleton() => Statics.OnReset(static () => instance = null);

    protected Singleton()
    {
        if (instance is not null) throw new SingletonException($"This {typeof(T).Name} Singleton Instance is not null !!!");
        Init();
    }

    /// <summary>When <see cref="Init"/> fails nothing is kept, so the next use tries again.</summary>
    public static T Instance => instance ??= Create();

    /// <summary>Runs inside the constructor, after the field initialisers of the class and before its own constructor.</summary>
    public virtual void Init() { }

    // What goes wrong in the constructor comes out as it is; "new T()" would hide it in an exception of its own.
    private static T Create() => (T)Activator.CreateInstance(typeof(T), BindingFlags.DoNotWrapExceptions | BindingFlags.Public | BindingFlags.Instance, null, null, null)!;
}
