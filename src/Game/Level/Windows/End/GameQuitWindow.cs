namespace Game;

/// <summary>Asks whether to give up the level.</summary>
public sealed class GameQuitWindow : UIWindowBase
{
    /// <summary>A look for each type of level: usual, hard, very hard, stage, monster.</summary>
    public List<SceneObject> Themes = [];

    public LevelLoss Loss = null!;

    /// <summary>Opens while a level is played.</summary>
    public static bool Ask() => GameStateManager.Instance is { GameState: GameState.Playing } && UIManager.OpenUIWindow<GameQuitWindow>() is not null;

    public override void OnOpen()
    {
        EnableAllBtn();
        LevelTheme.RefreshTheme(Themes);
        Loss.InitData(isLife: true);
    }

    public void OnClickQuit()
    {
        DisabledAllBtn();
        OnClickClose();
        if (Progress.CheckIsMapEventGame()) GameManager.Instance.LeaveMapEvent();
        else UIManager.OpenUIWindow<GameFailWindow>();
    }
}
