namespace Game;

/// <summary>Covers the screen with a tip for the player while one scene makes way for another.</summary>
public sealed class LoadingScene : Component
{
    /// <summary>Also the time that the old scene still has.</summary>
    private const float StartFadeTime = 0.2f;

    /// <summary>Longer, and it would hide how bars and board come in.</summary>
    private const float EndFadeTime = 0.3f;

    static LoadingScene() => Statics.OnReset(static () => IsLeaving = false);

    public Camera LoadingCamera = null!;
    public Text ImgTitle = null!;
    public Image ImgIcon = null!;

    /// <summary>What comes of it.</summary>
    public Image ImgResult = null!;

    /// <summary>Answers the number of the next tip, counted from 0.</summary>
    public static Func<int> ChooseTip { get; set; } = static () => 0;

    /// <summary>The new scene stands and is seen through the cover.</summary>
    public static bool IsLeaving { get; private set; }

    /// <param name="index">Counted from 0.</param>
    public void ShowTip(int index)
    {
        ImgTitle.Key = $"loading_img_title_{index + 1}";
        Show(ImgIcon, $"loading-tip-{index + 1}");
        Show(ImgResult, $"loading-made-{index + 1}");
    }

    protected override void Created()
    {
        LoadingCamera.Alpha = 0;
        Camera.Main!.Stack.Add(LoadingCamera);
    }

    protected override void Started()
    {
        ShowTip(ChooseTip());
        Run(Switch());
    }

    protected override void Destroyed() => GameEntry.IsLoadingScene = IsLeaving = false;

    private static void Show(Image image, string sprite)
    {
        image.Sprite = Sprites.Find(sprite);
        image.SetNativeSize();
    }

    private Steps Switch()
    {
        LoadingCamera.FadeTo(1, StartFadeTime).Ease(Ease.Linear);
        Audio.StopEffects();
        yield return StartFadeTime;
        LeaveOldScene();
        yield return Wait.For(SceneArrival.Of(ApplicationManager.SceneName));
        // What the old scene left behind goes now, while nothing moves that could stumble.
        GC.Collect();
        IsLeaving = true;
        yield return Wait.For(LoadingCamera.FadeTo(0, EndFadeTime).Ease(Ease.Linear));
        Scenes.Unload(Object.Scene);
    }

    private void LeaveOldScene()
    {
        UIManager.CloseAllUI(false);
        GlobalEvent.RemoveAllEvent();
        Timer.DestroyAllTimer();
        CountDownTimerManager.Instance.ClearAllCountDown();
        Audio.StopEffects();
        if (GameEntry.LastScene is { } old) Scenes.Unload(old);
        GameEntry.LastScene = null;
        Tween.KillAll();
        LoadingCamera.Alpha = 1;
    }
}
