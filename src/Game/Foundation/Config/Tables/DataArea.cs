using static Game.CellForm;

namespace Game;

/// <summary>The areas of the town map.</summary>
public sealed class DataArea : ConfigTable<DataArea, AreaKey, AreaType>;

public enum AreaKey { a_1 }

public enum AreaType
{
    ID,
    [Cell(Whole)] Scene,
    AreaName,
    [Cell(Whole)] Area,
    [Cell(Rewards)] AwardContent
}
