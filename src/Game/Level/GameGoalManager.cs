namespace Game;

/// <summary>The goals of the level, and what is left of them.</summary>
public sealed class GameGoalManager : LevelComponent<GameGoalManager>
{
    public void InitGoal() => throw new NotImplementedException();
    public void RefreshGoal(GoalData goalData) => throw new NotImplementedException();
    public void RefreshGoal(GridObj gridObj) => throw new NotImplementedException();
    public void RefreshGoal(TopItemObj topObj) => throw new NotImplementedException();
    public bool IsHaveGoal(GoalType type) => throw new NotImplementedException();
    public bool GetIsCanFlyTo(ItemObj item) => throw new NotImplementedException();
    public void SetGoalObjPoint() => throw new NotImplementedException();
}
