namespace Game;

/// <summary>The goals of the level: hears of everything that is destroyed or collected, and knows what is left to do.</summary>
public sealed partial class GameGoalManager : LevelComponent<GameGoalManager>
{
    /// <summary>First those of the level, then the counters on the board. A counter leaves when it is done.</summary>
    private readonly List<GoalObj> goalObjs = [];

    /// <summary>The level is won when its moves run out.</summary>
    public bool IsGoalCoin { get; private set; }

    /// <summary>Puts up the goals. The board must stand by then, for much of it is counted.</summary>
    public void InitGoal()
    {
        var level = LevelDataManage.Instance;
        AddBroughtGoals();
        IsGoalCoin = CheckHaveGoalType(GoalType.Coin);
        level.IsCountMoves = !IsGoalCoin;
        for (var i = 0; i < level.GameGoal.Count; i++)
        {
            var (key, value) = level.GameGoal[i];
            var goal = AddIcon(i, level.GameGoal.Count);
            goalObjs.Add(goal);
            goal.InitGoal(DataManage.GetGoalNameByKey(key), value, key);
            goal.Stock = level.GetStockByIndex(i) ?? value;
            if (level.SavedBoard is not null) goal.SetGoalCompleteIcon(level.GetGoalComByIndex(i));
        }
        foreach (var counter in TopManager.Instance.IceCakePools.OrderBy(static counter => counter.Group)) AddCounter(counter);
        foreach (var counter in ItemManager.Instance.GoalCounters.OrderBy(static counter => counter.Group)) AddCounter(counter);
        if (IsGoalCoin) ChangeTitle("txt_Reward", false);
        InitPve();
    }

    /// <summary>Gives a counter on the board a goal of its own, without an icon. It is served after all goals before it.</summary>
    public void AddCounter(GoalCounter counter)
    {
        var goal = AddIcon(0, 1);
        goal.Object.SetActive(false);
        goal.InitGoal(counter.GoalType, counter.Count);
        goal.SetGoalCounter(counter);
        goalObjs.Add(goal);
    }

    /// <summary>A piece was destroyed or collected.</summary>
    public void RefreshGoal(GoalData goalData)
    {
        if (GetGoalObj(goalData.GoalType) is not { } goal) return;
        if (!IsGoalCoin && !goalData.IsFlyTo && goal.CurrCount <= 0) return;
        goalData.ItemObj.Item.RefreshGoal(goal, goalData);
        RefreshPve();
    }

    /// <summary>A cover is gone.</summary>
    public void RefreshGoal(TopItemObj topObj)
    {
        if (topObj.GoalType is GoalType.Tile or GoalType.Honey) GetGoalObj(topObj.GoalType)?.DecreaseGoal(1);
    }

    /// <summary>Of several goals of one kind, the first that is still open.</summary>
    public GoalObj? GetGoalObj(GoalType type)
    {
        GoalObj? first = null;
        foreach (var goal in goalObjs)
        {
            if (goal.GoalType != type) continue;
            if (!goal.IsGoalCompleted()) return goal;
            first ??= goal;
        }
        return first;
    }

    /// <param name="isContentIceCake">Also the counters on the board.</param>
    public List<GoalObj> GetGoalObjs(bool isContentIceCake) => isContentIceCake ? goalObjs : goalObjs.FindAll(static goal => !goal.IsGoalCounter());

    public bool GetIsCanFlyTo(ItemObj item) => GetGoalObj(item.GoalType) is { } goal && !goal.IsGoalCompleted();

    public bool IsHaveGoal(GoalType type) => GetGoalObj(type) is not null;

    public bool CheckGoalCompletedByType(GoalType type)
    {
        foreach (var goal in goalObjs)
            if (goal.GoalType == type && goal.IsGoalCompleted()) return true;
        return false;
    }

    public bool IsGoalCompleted()
    {
        foreach (var goal in goalObjs)
            if (!goal.IsGoalCounter() && !goal.IsGoalCompleted()) return false;
        return true;
    }

    public bool IsGoalFlying()
    {
        foreach (var goal in goalObjs)
            if (goal.FlyCount > 0) return true;
        return false;
    }

    public void RemoveGoalCell(GoalObj goal) => goalObjs.Remove(goal);

    /// <summary>For developers: everything is done.</summary>
    public void DebugWin()
    {
        foreach (var goal in goalObjs) goal.Close();
    }

    /// <summary>What pieces bring has to be done too, when they are a goal themselves.</summary>
    private static void AddBroughtGoals()
    {
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item?.Item.GetBroughtGoal() is { } key && CheckHaveGoalType(item.GoalType) && !LevelDataManage.Instance.GameGoal.Exists(goal => goal.Key == key))
                LevelDataManage.Instance.AddGameGoal(key, 0);
    }

    private static bool CheckHaveGoalType(GoalType type) =>
        LevelDataManage.Instance.GameGoal.Exists(goal => DataManage.GetGoalNameByKey(goal.Key) == type.ToString());
}
