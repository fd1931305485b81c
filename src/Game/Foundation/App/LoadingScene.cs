namespace Game;

/// <summary>Covers the screen with a tip for the player while one scene makes way for another.</summary>
public sealed class LoadingScene : Component
{
    /// <summary>Also the time that the old scene still has.</summary>
    private const float StartFadeTime = 0.2f;

    private const float EndFadeTime = 0.7f;

    static LoadingScene() => Statics.OnReset(static () => IsLeaving = false);

    public Camera loadingCamera = null!;
    public Text imgTitle = null!;
    public Image imgIcon = null!;

    /// <summary>What comes of it.</summary>
    public Image imgResult = null!;

    /// <summary>Answers the number of the next tip, counted from 0.</summary>
    public static Func<int> ChooseTip { get; set; } = static () => 0;

    /// <summary>The new scene stands and is seen through the cover.</summary>
    public static bool IsLeaving { get; private set; }

    /// <param name="index">Counted from 0.</param>
    public void ShowTip(int index)
    {
        imgTitle.Key = $"loading_img_title_{index + 1}";
        Show(imgIcon, $"loading-tip-{index + 1}");
        Show(imgResult, $"loading-made-{index + 1}");
    }

    protected override void Created()
    {
        loadingCamera.Alpha = 0;
        Camera.Main!.Stack.Add(loadingCamera);
    }

    protected override void Started()
    {
        ShowTip(ChooseTip());
        Run(Switch());
    }

    protected override void Destroyed() => GameEntry.isLoadingScene = IsLeaving = false;

    private static void Show(Image image, string sprite)
    {
        image.Sprite = Sprites.Find(sprite);
        image.SetNativeSize();
    }

    private Steps Switch()
    {
        loadingCamera.FadeTo(1, StartFadeTime);
        Audio.StopEffects();
        yield return StartFadeTime;
        LeaveOldScene();
        yield return Wait.For(SceneArrival.Of(ApplicationManager.SceneName));
        // What the old scene left behind goes now, while nothing moves that could stumble.
        GC.Collect();
        IsLeaving = true;
        yield return Wait.For(loadingCamera.FadeTo(0, EndFadeTime).Ease(Ease.InQuad));
        Scenes.Unload(Object.Scene);
    }

    private void LeaveOldScene()
    {
        UIManager.CloseAllUI(false);
        GlobalEvent.RemoveAllEvent();
        Timer.DestroyAllTimer();
        CountDownTimerManager.Instance.ClearAllCountDown();
        Audio.StopEffects();
        if (GameEntry.lastScene is { } old) Scenes.Unload(old);
        Tween.KillAll();
        loadingCamera.Alpha = 1;
    }
}
