namespace Game;

/// <summary>A banner that tells that the moves have run out. It goes by itself, sooner at a tap, and faster as long as the finger rests on it.</summary>
public sealed class GameOutOfMovesWindow : UIWindowBase
{
    private const float EnterTime = 0.7f, ExitTime = 0.5f;

    /// <summary>Above and below the screen, however slim it is.</summary>
    private const float Outside = 1600;

    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster.</summary>
    public List<SceneObject> Themes = [];

    public SceneObject MainBackground = null!;

    /// <summary>Seconds that the banner stands.</summary>
    public float ShowDelayTime = 0.7f;

    private bool isEnterOver, isHurried;

    public override void OnOpen()
    {
        isEnterOver = isHurried = false;
        LevelTheme.RefreshTheme(Themes);
    }

    public void OnClickSkip()
    {
        if (isEnterOver) OnClickClose();
    }

    public void OnClickDown()
    {
        isHurried = true;
        Clock.Scale = 2;
    }

    public override Steps EnterAnim()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_out_of_moves_enter);
        MainBackground.LocalPosition = new Vector2(0, Outside);
        yield return Wait.For(MainBackground.MoveLocalAlong([new(0, -40), new(0, 80), new(0, 60)], EnterTime).Ease(Ease.OutQuart));
        isEnterOver = true;
        Run(CloseWindows());
    }

    public override Steps ExitAnim()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.UI_out_of_moves_exit);
        yield return Wait.For(MainBackground.MoveLocalAlong([new(0, 100), new(0, -Outside)], ExitTime).Ease(Ease.InQuart));
    }

    public override void OnClose()
    {
        Clock.Scale = 1;
        // A change of scene closes the window too, and then nothing follows.
        if (!IsClosed || GameEntry.IsLoadingScene) return;
        if (Progress.CheckIsMapEventGame()) GameManager.Instance.LeaveMapEvent();
        else UIManager.OpenUIWindow<GameFailContinueWindow>();
    }

    public override bool IsCanCloseByBackKey() => false;

    protected override void Frame()
    {
        if (!Pointers.First.IsDown) Clock.Scale = 1;
    }

    private Steps CloseWindows()
    {
        for (var left = ShowDelayTime; left > 0 && !isHurried; left -= Clock.Delta) yield return Wait.Frame;
        OnClickClose();
    }
}
