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
        OnApplicationUpdate = OnApplicationQuit = null;
        SceneName = HomeScene;
    });

    /// <summary>The scene in which the player is, or to which the game is on its way.</summary>
    public static string SceneName { get; set; } = HomeScene;

    /// <summary>Every frame.</summary>
    public static event Action? OnApplicationUpdate;

    public static event Action? OnApplicationQuit;

    public static void Init()
    {
        new SceneObject("[ApplicationManager]", Scenes.Persistent.Root).Add<ApplicationManager>();
        Timer.Init();
        Log.Init(isOpenLog: true);
        RecordManager.Init();
    }

    protected override void Frame() => OnApplicationUpdate?.Invoke();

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
