using static Game.CellForm;

namespace Game;

/// <summary>What the visitors of the farm pay, from a player level on.</summary>
public sealed class DataVisitorNeeds : ConfigTable<DataVisitorNeeds, VisitorNeedsKey, VisitorNeedsType>;

public enum VisitorNeedsKey { Lv_1, Lv_20, Lv_50, Lv_100, Lv_200, Lv_500, Lv_1000 }

public enum VisitorNeedsType
{
    ID,
    [Cell(Whole)] Level,
    [Cell(Whole)] RewardMin,
    /// <summary>Just above the highest amount.</summary>
    [Cell(Whole)] RewardMax
}
