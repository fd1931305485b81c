namespace Game;

/// <summary>Grass and water.</summary>
public sealed partial class GridObj
{
    /// <summary>Puts down what the level file has here.</summary>
    public void InitGrass() => throw new NotImplementedException();

    /// <summary>Draws the floor anew, after it or its neighbours have changed.</summary>
    public void InitRefresh() => throw new NotImplementedException();

    /// <summary>Water is here or on its way.</summary>
    public bool CheckGrideHaveWater() => waterItem is not null || goalType == GoalType.Water;

    public void AddGrideWater(float delay, DirType dir) => throw new NotImplementedException();
}
