namespace Game;

/// <summary>A component of which each level has one. It can be asked for only while a level is open.</summary>
public abstract class LevelComponent<T> : Component where T : LevelComponent<T>
{
    static LevelComponent() => Statics.OnReset(static () => Instance = null!);

    public static T Instance { get; private set; } = null!;

    protected override void Created() => Instance = (T)this;

    protected override void Destroyed()
    {
        if (Instance == this) Instance = null!;
    }
}
