namespace Game;

/// <summary>Asks whether to leave the game.</summary>
public sealed class GameExitWindow : UIWindowBase
{
    public void OnClickExitGame()
    {
        EngineLog.Info("退出游戏!!!");
        Stage.Quit();
    }
}
