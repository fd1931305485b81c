namespace Game;

/// <summary>Leads a level from its first move to its end.</summary>
public sealed class GameStateManager : LevelComponent<GameStateManager>
{
    public GameState gameState;

    /// <summary>A move was made and its effects have not settled yet.</summary>
    public bool isMoveStart;

    public void InitManager() => throw new NotImplementedException();
    public void OnUpdata() => throw new NotImplementedException();
    public bool IsWin() => gameState == GameState.Win;
    public void CreateCoin(ItemObj item) => throw new NotImplementedException();
}
