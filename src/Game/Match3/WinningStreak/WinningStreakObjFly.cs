namespace Game;

/// <summary>A special piece on its way from the cart to the board. It only takes the place of plain pieces.</summary>
public sealed class WinningStreakObjFly : ThrownPiece
{
    protected override Point? FindTarget() => Pick(static grid => grid.GetItemObj()?.IsCanChangeType() ?? false);
}
