namespace Game;

/// <summary>The picture of moves that are offered or given. They are written, not painted: those of advertisements add up without an end.</summary>
public sealed class AddMoveIcon : Component
{
    public Text TxtMoves = null!;

    public void InitData(int moves) => TxtMoves.Set($"+{moves}");
}
