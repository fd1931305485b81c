namespace Game;

/// <summary>What the back key does; on a desktop that is Escape.</summary>
public sealed partial class GameEntry
{
    /// <summary>Off while the home page has slid its buttons away.</summary>
    public static bool keyBackIsEnable = true;

    /// <summary>Closes the top window, or asks whether to leave when there is none.</summary>
    public static void OnClickBackBtn()
    {
        if (!keyBackIsEnable || isLoadingScene) return;
        if (UIManager.UIStackManager.GetLastUI(UIType.TopBar)?.IsCanCloseByBackKey() == false) return;
        if (UIManager.UIStackManager.GetLastUI(UIType.Normal) is { } window)
        {
            if (window.IsCanCloseByBackKey()) UIManager.CloseLastUI(UIType.Normal);
        }
        else if (ApplicationManager.SceneName == ApplicationManager.HomeScene) UIManager.OpenUIWindow<GameExitWindow>();
        else if (ApplicationManager.SceneName == ApplicationManager.GameScene && GameStateManager.Instance is { gameState: GameState.Playing })
        {
            if (BoosterManager.Instance.IsBoosterSelected()) BoosterManager.Instance.OnDeselectBooster();
            else UIManager.OpenUIWindow<GameQuitWindow>();
        }
    }

    protected override void Frame()
    {
        if (Pointers.WentBack) OnClickBackBtn();
    }
}
