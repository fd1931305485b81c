namespace Game;

/// <summary>Asks whether to give up the level.</summary>
public sealed class GameQuitWindow : UIWindowBase
{
    public override void OnOpen() => EnableAllBtn();

    public void OnClickQuit()
    {
        DisabledAllBtn();
        OnClickClose();
        GameManager.Instance.GiveUp();
    }
}
