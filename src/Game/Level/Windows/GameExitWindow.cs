namespace Game;

/// <summary>Asks whether to leave the game.</summary>
public sealed class GameExitWindow : UIWindowBase
{
    public void OnClickExitGame() => Stage.Quit();
}
