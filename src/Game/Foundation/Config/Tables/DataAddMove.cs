using static Game.CellForm;

namespace Game;

/// <summary>What it costs and gives to continue a failed level, the first time, the second time and so on.</summary>
public sealed class DataAddMove : ConfigTable<DataAddMove, AddMoveKey, AddMoveType>;

public enum AddMoveKey { M_1, M_2, M_3, M_4, M_5, M_6, M_7 }

public enum AddMoveType
{
    ID,
    /// <summary>In coins.</summary>
    [Cell(Whole)] Price,
    [Cell(Whole)] Move,
    [Cell(Rewards, Optional = true)] Reward
}
