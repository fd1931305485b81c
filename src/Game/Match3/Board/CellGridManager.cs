namespace Game;

/// <summary>Lays the floor of the level.</summary>
public sealed partial class CellGridManager : LevelComponent<CellGridManager>
{
    /// <summary>Where new pieces enter, the lower rows first.</summary>
    public readonly List<Point> startPoints = [];

    /// <summary>Cells that are no holes.</summary>
    public int allCellCount;

    public void InitManager(SceneObject CellParentObj) => throw new NotImplementedException();

    /// <summary>Draws grass and water anew.</summary>
    public void RefreshGrid()
    {
        foreach (var grid in GameManager.Instance.gridObjs) grid!.InitRefresh();
    }

    public int GetGridCountByType(GoalType goalType)
    {
        var count = 0;
        foreach (var grid in GameManager.Instance.gridObjs)
            if (grid!.goalType == goalType) count++;
        return count;
    }
}
