namespace Game;

/// <summary>Passes on what happens to the whole application to those who are no components.</summary>
public sealed class ApplicationManager : Component
{
    public const string Name = "Velbrook";
    public const string Version = "1.0";

    public const string StartScene = "Start";
    public const string LoadingScene = "Loading";
    public const string HomeScene = "Home";
    public const string GameScene = "Game";

    static ApplicationManager() => Statics.OnReset(static () =>
    {
        OnApplicationUpdate = OnApplicationLateUpdate = OnApplicationFixedUpdate = OnApplicationQuit = null;
        OnApplicationPause = OnApplicationFocus = null;
        SceneName = HomeScene;
    });

    /// <summary>The scene in which the player is, or to which the game is on its way.</summary>
    public static string SceneName { get; set; } = HomeScene;

    /// <summary>Every frame.</summary>
    public static event Action? OnApplicationUpdate;

    /// <summary>Every frame, after everything has moved.</summary>
    public static event Action? OnApplicationLateUpdate;

    /// <summary>Every 0.02 seconds of game time.</summary>
    public static event Action? OnApplicationFixedUpdate;

    /// <summary>The window was minimised (true) or restored (false).</summary>
    public static event Action<bool>? OnApplicationPause;

    /// <summary>What the player types comes here (true), or goes elsewhere from now on (false).</summary>
    public static event Action<bool>? OnApplicationFocus;

    public static event Action? OnApplicationQuit;

    public static void Init()
    {
        new SceneObject("[ApplicationManager]", Scenes.Persistent.Root).Add<ApplicationManager>();
        Timer.Init();
        Log.Init(isOpenLog: true);
        RecordManager.Init();
    }

    protected override void Frame() => OnApplicationUpdate?.Invoke();
    protected override void LateFrame() => OnApplicationLateUpdate?.Invoke();
    protected override void FixedFrame() => OnApplicationFixedUpdate?.Invoke();
    protected override void AppPaused(bool paused) => OnApplicationPause?.Invoke(paused);
    protected override void AppFocused(bool focused) => OnApplicationFocus?.Invoke(focused);

    protected override void AppQuit()
    {
        try
        {
            OnApplicationQuit?.Invoke();
        }
        catch (Exception error)
        {
            EngineLog.Exception(error);
        }
    }
}
