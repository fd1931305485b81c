/*
 * Declares the calls through which a level drives the move count, the buttons and the figure
 * beside the goals. The count itself sits in the public field iMove, so a plain write to it runs
 * no method here and nothing on screen follows from the write alone. RolePlayAni takes one of the
 * GameRoleAni values.
 */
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
    public void AddMove(int count) => throw new NotImplementedException();
    public void DelMove() => throw new NotImplementedException();
    public void CleanMoves() => throw new NotImplementedException();
    public Vector2 GetMoveVec() => throw new NotImplementedException();
    public void ChangeMoveTxtOrder() => throw new NotImplementedException();
    public void RolePlayAni(GameRoleAni ani) => throw new NotImplementedException();
    public void ShowTipWin() => throw new NotImplementedException();
    public void SetShowBtnContinue(bool isShow) => throw new NotImplementedException();
}
