namespace Game;

/// <summary>Asks whether to leave the game.</summary>
public sealed class GameExitWindow : UIWindowBase
{
    /// <summary>Opens on the home screen.</summary>
    public static bool Ask() => HomeScene.Instance is not null && UIManager.OpenUIWindow<GameExitWindow>() is not null;

    public void OnClickExitGame()
    {
        EngineLog.Info("退出游戏!!!");
        Stage.Quit();
    }
}
