namespace Game;

/// <summary>One goal of the level, with its icon and number.</summary>
public sealed class GoalObj : Component
{
    public GoalType goalType;

    /// <summary>What is still needed; for coins, what there is.</summary>
    public int currCount;

    /// <summary>Pieces on their way to the icon.</summary>
    public int flyCount;

    public void IncreaseCount(bool isFly) => throw new NotImplementedException();
    public void DecreaseFlyCount() => throw new NotImplementedException();
    public void AddCount(int count) => throw new NotImplementedException();
    public Vector2 GetGoalVec() => throw new NotImplementedException();
}
