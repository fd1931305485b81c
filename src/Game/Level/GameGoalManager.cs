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

    /// <summary>The level is won when its moves run out.</summary>
    public bool isGoalCoin { get; private set; }

    public bool IsGoalCompleted() => throw new NotImplementedException();
    public bool IsGoalFlying() => throw new NotImplementedException();
    public GoalObj? GetGoalObj(GoalType type) => throw new NotImplementedException();

    /// <summary>The counter of coins, which starts at a number when there was none.</summary>
    public GoalObj ChangeToCoin(int count) => throw new NotImplementedException();

    public void ChangeTitle(string key, bool isAni) => throw new NotImplementedException();
    public void DisableGoal() => throw new NotImplementedException();
}
