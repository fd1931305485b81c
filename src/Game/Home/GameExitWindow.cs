namespace Game;

/// <summary>Asks whether to leave the game.</summary>
public sealed class GameExitWindow : UIWindowBase
{
    /// <summary>Opens on the home screen, when nothing flies home any more.</summary>
    public static bool Ask() =>
        HomeScene.Instance is { IsInitEnd: true } && RewardManager.Instance?.CheckHaveReward() != true && UIManager.OpenUIWindow<GameExitWindow>() is not null;

    public void OnClickExitGame()
    {
        EngineLog.Info("退出游戏!!!");
        Stage.Quit();
    }
}
