namespace Game;

/// <summary>Everything around the board: moves, helpers, buttons.</summary>
public sealed class GameUI : LevelComponent<GameUI>
{
    /// <summary>The moves left.</summary>
    public int iMove;

    public void InitGameUI() => throw new NotImplementedException();
    public void InitMove(int move, bool isAdMove) => throw new NotImplementedException();
    public void EnabelAllBtn() => throw new NotImplementedException();
    public void DiableAllBtn() => throw new NotImplementedException();
}
