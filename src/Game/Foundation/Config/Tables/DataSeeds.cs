using static Game.CellForm;

namespace Game;

/// <summary>What can be sown.</summary>
public sealed class DataSeeds : ConfigTable<DataSeeds, SeedsKey, SeedsType>;

public enum SeedsKey { crops_1, crops_2, crops_3, crops_4, crops_5, crops_6, crops_7, crops_8 }

public enum SeedsType
{
    ID, Name,
    /// <summary>In stars.</summary>
    [Cell(Whole)] Price,
    /// <summary>Player level that unlocks it.</summary>
    [Cell(Whole)] Level,
    /// <summary>The harvest.</summary>
    [Cell(GoodList)] OutPut
}
