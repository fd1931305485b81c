using SkiaSharp;

namespace Game;

/// <summary>The root of the running game. It outlives all scenes and leads from one to the next.</summary>
public sealed partial class GameEntry : SingletonComponent<GameEntry>
{
    private static readonly SKColor Behind = new(0x1f, 0x2a, 0x33);

    static GameEntry() => Statics.OnReset(static () =>
    {
        IsLoadingScene = false;
        KeyBackIsEnable = true;
        LastScene = null;
        LastLoginST = 0;
    });

    /// <summary>One scene is making way for another.</summary>
    public static bool IsLoadingScene { get; internal set; }

    /// <summary>A loading picture or the title of the game still lies over the scene, or takes its place.</summary>
    public static bool IsCovered => IsLoadingScene || Scenes.Find(ApplicationManager.StartScene) is not null;

    /// <summary>The scene that is being left.</summary>
    internal static Scene? LastScene { get; set; }

    /// <summary>The cameras of scenes and windows come and go on its stack; it shows nothing itself.</summary>
    public static Camera MainCamera { get; private set; } = null!;

    /// <summary>Creates everything that lives as long as the game.</summary>
    public static void Init()
    {
        ApplicationManager.Init();
        AudioPlayManager.Init();
        RefreshLastTime();
        MainCamera = CreateMainCamera();
        GameLanguage.Init();
        UIManager.Init();
        new SceneObject("[GameEntry]", Scenes.Persistent.Root).Add<GameEntry>();
        Moments.GameBegins.Happen();
    }

    /// <summary>Leads to another scene. Does nothing while that is already happening.</summary>
    public static void ChangeScene(string sceneName)
    {
        if (IsLoadingScene) return;
        IsLoadingScene = true;
        LastScene = Scenes.Active;
        ApplicationManager.SceneName = sceneName;
        Scenes.Load(ApplicationManager.LoadingScene);
    }

    /// <summary>Begins anew from the start scene, once no scene is on its way: the player has become another one.</summary>
    /// <param name="between">Happens when the old scene is gone, before the next is chosen.</param>
    public static void Restart(Action? between = null)
    {
        Instance!.Run(WaitAndRestart());

        Steps WaitAndRestart()
        {
            yield return Wait.Until(static () => !IsCovered);
            ChangeScene(ApplicationManager.StartScene);
            yield return Wait.Until(static () => LastScene is null);
            between?.Invoke();
        }
    }

    protected override void Started() => Moments.PlayerComes.Happen();

    protected override void AppPaused(bool paused)
    {
        EngineLog.Info(paused ? "=== 切到后台" : "==== 返回到游戏   ");
        if (!paused) Moments.PlayerComes.Happen();
    }

    protected override void AppFocused(bool focused) => EngineLog.Info(focused ? "==== 返回到游戏   " : "==== 离开游戏");

    private static Camera CreateMainCamera()
    {
        var obj = new SceneObject("[GameCamera]", Scenes.Persistent.Root);
        var camera = obj.Add<Camera>();
        camera.View = obj;
        camera.Background = Behind;
        return camera;
    }
}
