namespace Game;

/// <summary>What the board itself says about a goal.</summary>
public sealed partial class GoalObj
{
    /// <summary>One place less is covered. The board tells what is left, unless the level asks for more than has grown yet, or seed boxes sow more than it asks for.</summary>
    public void GrassCut()
    {
        if (GameManager.Instance.GetItemCountByKey(GoalType.SeedBox) > 0 || CurrCount > CellGridManager.Instance.GetGridCountByType(GoalType) + 1) DecreaseGoal(1);
        else RefreshGoalCount(true);
    }

    private int CountOnBoard(int value) => GoalType switch
    {
        GoalType.Grass when value > 0 => value,
        GoalType.Grass or GoalType.GrassY => CellGridManager.Instance.GetGridCountByType(GoalType),
        GoalType.Honey => CountCovers(),
        GoalType.Water => CellGridManager.Instance.AllCellCount - CellGridManager.Instance.GetGridCountByType(GoalType),
        _ => CountPieces() is > 0 and var there ? there : value
    };

    private int CountPieces()
    {
        var count = 0;
        foreach (var item in GameManager.Instance.ItemObjs) count += item?.Item.GetGoalCount(GoalType) ?? 0;
        return count;
    }

    private int CountCovers()
    {
        var count = 0;
        foreach (var top in GameManager.Instance.TopObjs)
            if (top?.GoalType == GoalType) count++;
        return count;
    }
}
