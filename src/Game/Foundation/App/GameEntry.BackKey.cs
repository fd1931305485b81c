namespace Game;

/// <summary>What the back key does; on a desktop that is Escape.</summary>
public sealed partial class GameEntry
{
    /// <summary>Off while the home page has slid its buttons away.</summary>
    public static bool keyBackIsEnable = true;

    private bool isBackWanted;

    /// <summary>Closes the top window. When there is none it lays down a tool, or asks whether to leave.</summary>
    public static void OnClickBackBtn()
    {
        if (!keyBackIsEnable || isLoadingScene) return;
        if (UIManager.UIStackManager.GetLastUI(UIType.TopBar)?.IsCanCloseByBackKey() == false) return;
        var window = UIManager.UIStackManager.GetLastUI(UIType.Normal);
        if (ApplicationManager.SceneName == ApplicationManager.HomeScene)
        {
            if (window is not GameExitWindow && RewardManager.Instance?.CheckHaveReward() == true) return;
            if (window is null) UIManager.OpenUIWindow<GameExitWindow>();
        }
        else if (window is null) StepBackInLevel();
        if (window?.IsCanCloseByBackKey() == true) UIManager.CloseLastUI(UIType.Normal);
    }

    protected override void Frame()
    {
        // The new scene is seen before its cover is gone. A press from then on is answered as soon as that is over.
        if (Pointers.WentBack) isBackWanted = !isLoadingScene || LoadingScene.IsLeaving;
        if (!isBackWanted || isLoadingScene) return;
        isBackWanted = false;
        OnClickBackBtn();
    }

    private static void StepBackInLevel()
    {
        if (BoosterManager.Instance.Exists() && BoosterManager.Instance.IsBoosterSelected()) BoosterManager.Instance.OnDeselectBooster();
        else if (GameStateManager.Instance is { gameState: GameState.Playing }) UIManager.OpenUIWindow<GameQuitWindow>();
    }
}
