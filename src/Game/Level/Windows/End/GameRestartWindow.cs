namespace Game;

/// <summary>No mixing gives this board a move any more, so the level begins anew, and costs nothing.</summary>
public sealed class GameRestartWindow : UIWindowBase
{
    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster.</summary>
    public List<SceneObject> Themes = [];

    public override void OnOpen()
    {
        EnableAllBtn();
        LevelTheme.RefreshTheme(Themes);
        EventService.Instance.UpLevelEvent(Progress.SelectLevel.Value, EventLevelState.Restart, LevelDataManage.Instance.Move);
    }

    public void RestartGame()
    {
        DisabledAllBtn();
        BoosterManager.Instance.ResetBoosterCount();
        GameStateManager.Instance.Restart();
        GameEntry.ChangeScene(ApplicationManager.GameScene);
    }

    /// <summary>There is nothing to go back to.</summary>
    public override bool IsCanCloseByBackKey() => false;

    public override void OnClickNull() { }
}
