namespace Game;

/// <summary>No mixing gives this board a move any more, so the level begins anew.</summary>
public sealed class GameRestartWindow : UIWindowBase
{
    public override void OnOpen() => EnableAllBtn();

    public void RestartGame()
    {
        DisabledAllBtn();
        BoosterManager.Instance.ResetBoosterCount();
        OnClickClose();
        GameEntry.ChangeScene(ApplicationManager.GameScene);
    }

    /// <summary>There is nothing to go back to.</summary>
    public override bool IsCanCloseByBackKey() => false;
}
