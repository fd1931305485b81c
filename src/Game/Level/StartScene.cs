namespace Game;

/// <summary>Greets the player, and leads on to the town or to a level as soon as it is known who is playing.</summary>
public sealed class StartScene : Component
{
    /// <summary>The player has been led into the first level.</summary>
    public static readonly Saved<bool> EnterGame = new("StartScene", "EnterGame");

    /// <summary>Seconds between two looks at the login.</summary>
    private const float PollTime = 0.1f;

    /// <summary>Seconds from the login on that the name of the game stands.</summary>
    private const float Stay = 1;

    private const float FadeTime = 0.5f;

    public Camera StartCamera = null!;

    /// <summary>Whoever has come further on another machine needs no first level.</summary>
    public static void KnowPlayer()
    {
        if (Progress.SelectLevel.Value > 1) EnterGame.Value = true;
    }

    protected override void Started() => Run(GoOn());

    private Steps GoOn()
    {
        while (LoginService.Instance is not { IsLogin: true }) yield return PollTime;
        yield return Stay;
        if (!EnterGame.Value && RecordManager.HaveOthersLeft)
        {
            var window = UIManager.OpenUIWindow<OtherAccountWindow>()!;
            yield return Wait.Until(() => !window.IsOpen);
        }
        ApplicationManager.SceneName = ChooseScene();
        yield return Wait.For(SceneArrival.Of(ApplicationManager.SceneName));
        yield return Wait.For(StartCamera.FadeTo(0, FadeTime));
        Scenes.Unload(Object.Scene);
    }

    // New players begin with a level; whoever left one in its middle comes back to it.
    private static string ChooseScene()
    {
        if (EnterGame.Value) return LevelDataManage.GameAllItemData.Value == "" ? ApplicationManager.HomeScene : ApplicationManager.GameScene;
        EnterGame.Value = true;
        return ApplicationManager.GameScene;
    }
}
