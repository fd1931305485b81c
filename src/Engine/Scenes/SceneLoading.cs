namespace Engine;

/// <summary>A scene on its way: its resources are fetched first, its objects appear once that is allowed.</summary>
public sealed class SceneLoading
{
    private readonly bool becomesActive;
    private int frames;

    internal SceneLoading(string name, bool single, bool becomesActive)
    {
        Name = name;
        IsSingle = single;
        this.becomesActive = becomesActive;
    }

    public string Name { get; }

    /// <summary>0 to 1. Stops at 0.9 until <see cref="AllowActivation"/> is set.</summary>
    public float Progress { get; private set; }

    public bool AllowActivation { get; set; } = true;
    public bool IsDone => Scene is not null || HasFailed;
    public bool HasFailed { get; private set; }
    public Scene? Scene { get; private set; }
    internal bool IsSingle { get; }

    internal void Step()
    {
        frames++;
        if (frames == 1)
        {
            HasFailed = !Templates.Preload(Scenes.PathOf(Name));
            Progress = HasFailed ? 1 : 0.9f;
            if (HasFailed) EngineLog.Error($"There is no scene \"{Name}\"");
            return;
        }
        if (!AllowActivation) return;
        Progress = 1;
        Scene = Scenes.Open(Name, IsSingle, becomesActive);
    }
}
