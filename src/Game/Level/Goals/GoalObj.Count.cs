/*
 * Works out the number a goal starts from or is refreshed to. InitGoal passes the level's value to
 * CountOnBoard, which keeps it, scales it or replaces it with a count of the pieces, covers or
 * cells on the board. RefreshGoalCount passes 0 through the same path, so only types that are
 * counted or keep currCount give a useful number then.
 */
namespace Game;

/// <summary>What the board itself says about a goal.</summary>
public sealed partial class GoalObj
{
    /// <summary>Each charger makes this many.</summary>
    private const int Batteries = 4;

    private int CountOnBoard(int value)
    {
        if (!isInitValue && goalStr != "") SupplyThrowers(value);
        // The guarded Grass arm must stay before the plain one: a positive value from the level
        // wins, and 0 means count the grid. Battery turns 3 into 12 on a new board, while 12 from
        // a saved one stays 12.
        return goalType switch
        {
            // A saved board has noted the batteries themselves.
            GoalType.Battery => LevelDataManage.Instance.saveBoardData is null ? value * Batteries : value,
            GoalType.Grass when value > 0 => value,
            GoalType.Grass or GoalType.GrassY => CellGridManager.Instance.GetGridCountByType(goalType),
            GoalType.Box or GoalType.ColorBox or GoalType.Owl or GoalType.Bulb or GoalType.Bomb => GetGoalNum(),
            // These cover four cells each.
            GoalType.Safe or GoalType.Bush or GoalType.Birdnest => GetGoalNum() / 4,
            GoalType.Soda or GoalType.Hamster => GetGoalNumByLevel(4),
            GoalType.Fridge => GetGoalNumByLevel(9),
            GoalType.TimeBomb => GetGoalNumByLevel(8),
            GoalType.CL or GoalType.FishCan => GetGoalNumByLevel(6),
            GoalType.Honey => GetTopGoalNum(),
            GoalType.Wood => GetWoodCount(),
            GoalType.Water => CellGridManager.Instance.allCellCount - CellGridManager.Instance.GetGridCountByType(goalType),
            GoalType.None or GoalType.MagicHat or GoalType.Pot or GoalType.SP or GoalType.Charger => currCount,
            _ => value
        };
    }

    /// <summary>Hats, pots and seed boxes throw as much as the level asks for.</summary>
    private void SupplyThrowers(int value)
    {
        // These totals go to ItemManager, overwriting what was there; grass is handed over only if
        // a seed box stands on the board.
        if (goalType == GoalType.Pink) ItemManager.Instance.pinkCount = value;
        if (goalType == GoalType.Pumpkin) ItemManager.Instance.pumpkinCount = value;
        if (goalType == GoalType.Grass && GameManager.Instance.GetItemCountByKey(GoalType.SeedBox) > 0) ItemManager.Instance.grassCount = value;
    }

    /// <summary>
    /// Counts filled slots, not pieces. A piece over four cells is met four times, which is why the
    /// caller divides: 12 slots give 3.
    /// </summary>
    private int GetGoalNum()
    {
        var count = 0;
        foreach (var item in GameManager.Instance.itemObjs)
            if (item?.goalType == goalType) count++;
        return count;
    }

    /// <summary>The hits that all pieces together still take, each counted up to a cap.</summary>
    private int GetGoalNumByLevel(int cap)
    {
        // Only the main item of a piece counts, so a large one is not added once per cell, and
        // pieces not in the Normal state are left out. With a cap of 4, levels 0, 2 and 5 give 1 +
        // 3 + 4 = 8.
        var count = 0;
        foreach (var item in GameManager.Instance.itemObjs)
            if (item is { itemState: ItemState.Normal } && item.goalType == goalType && item.GetMainItem() == item) count += Math.Min(cap, item.level + 1);
        return count;
    }

    private int GetHamsterCount()
    {
        var count = 0;
        foreach (var item in GameManager.Instance.itemObjs)
            if (item?.goalType == goalType && item.item.itemIndex == 0) count += item.level + 1;
        return count;
    }

    private int GetTopGoalNum()
    {
        var count = 0;
        foreach (var top in GameManager.Instance.topObjs)
            if (top?.goalType == goalType) count++;
        return count;
    }

    /// <summary>
    /// Goes by item type instead of goalType, and counts a piece over several cells once, through
    /// its main item.
    /// </summary>
    private int GetWoodCount()
    {
        var count = 0;
        foreach (var item in GameManager.Instance.itemObjs)
            if (item is not null && item.GetItemType() == ItemType.Wood && item.GetMainItem() == item) count++;
        return count;
    }
}
