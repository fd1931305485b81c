namespace Game;

/// <summary>The moves have run out before everything was done.</summary>
public sealed class GameOutofMovesWindow : UIWindowBase
{
    public override void OnOpen() => EnableAllBtn();

    public void OnClickQuit()
    {
        DisabledAllBtn();
        OnClickClose();
        GameManager.Instance.GiveUp();
    }

    /// <summary>There is nothing to go back to.</summary>
    public override bool IsCanCloseByBackKey() => false;
}
