namespace Game;

/// <summary>No mixing gives this board a move any more, so the level begins anew, and costs nothing.</summary>
public sealed class GameRestartWindow : UIWindowBase
{
    public override void OnOpen()
    {
        EnableAllBtn();
        EventService.Instance.UpLevelEvent(Progress.SelectLevel.Value, EventLevelState.Restart, LevelDataManage.Instance.Move);
    }

    public void RestartGame()
    {
        DisabledAllBtn();
        BoosterManager.Instance.ResetBoosterCount();
        GameStateManager.Instance.Quit();
        GameEntry.ChangeScene(ApplicationManager.GameScene);
    }

    /// <summary>There is nothing to go back to.</summary>
    public override bool IsCanCloseByBackKey() => false;

    public override void OnClickNull() { }
}
