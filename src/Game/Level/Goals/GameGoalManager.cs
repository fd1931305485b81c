namespace Game;

/// <summary>The goals of the level: hears of everything that is destroyed or collected, and knows what is left to do.</summary>
public sealed partial class GameGoalManager : LevelComponent<GameGoalManager>
{
    /// <summary>What a match takes from a monster, and what anything else does.</summary>
    private const int MatchHit = 1, SpecialHit = 5;

    /// <summary>First those of the level, then the counters on the board. A counter leaves when it is done.</summary>
    private readonly List<GoalObj> goalObjs = [];

    /// <summary>The level is won when its moves run out.</summary>
    public bool isGoalCoin { get; private set; }

    public bool IsGoalCoin() => isGoalCoin;

    /// <summary>Puts up the goals. The board must stand by then, for much of it is counted.</summary>
    public void InitGoal()
    {
        var level = LevelDataManage.Instance;
        AddImplied(GoalType.Bush, GoalType.Grass, "G");
        AddImplied(GoalType.Sunflower, GoalType.GrassY, "GY");
        AddImplied(GoalType.Birdnest, GoalType.Bird, "Bird");
        isGoalCoin = CheckHaveGoalType(GoalType.Coin);
        level.isCountMoves = !isGoalCoin;
        for (var i = 0; i < level.gameGoal.Count; i++)
        {
            var (key, value) = level.gameGoal[i];
            var goal = AddIcon(i, level.gameGoal.Count);
            goalObjs.Add(goal);
            goal.InitGoal(DataManage.GetGoalNameByKey(key), value, key);
            if (level.saveBoardData is not null) goal.SetGoalCompleteIcon(level.GetGoalComByIndex(i));
        }
        foreach (var counter in TopManager.Instance.iceCakePools.OrderBy(static counter => counter.group)) AddCounter(counter);
        foreach (var counter in ItemManager.Instance.drillCounters.OrderBy(static counter => counter.group)) AddCounter(counter);
        if (isGoalCoin) ChangeTitle("txt_Reward", false);
        InitPve();
    }

    /// <summary>Gives a counter on the board a goal of its own, without an icon. It is served after all goals before it.</summary>
    public void AddCounter(GoalCounter counter)
    {
        var goal = AddIcon(0, 1);
        goal.Object.SetActive(false);
        goal.InitGoal(counter.goalType, counter.count);
        goal.SetGoalCounter(counter);
        goalObjs.Add(goal);
    }

    /// <summary>A piece was destroyed or collected.</summary>
    public void RefreshGoal(GoalData goalData)
    {
        if (GetGoalObj(goalData.goalType) is not { } goal) return;
        if (!isGoalCoin && !goalData.isFlyTo && goal.currCount <= 0) return;
        switch (goalData.goalType)
        {
            case GoalType.Coin or GoalType.Red or GoalType.Yellow or GoalType.Green or GoalType.Blue or GoalType.Pink or GoalType.Bird or
                GoalType.Toas or GoalType.Shell or GoalType.Stone or GoalType.JumpOwl or GoalType.CC or GoalType.GA or GoalType.UFO or
                GoalType.TD or GoalType.Battery:
                goal.IncreaseFlyCount();
                ShowGoalFlyTo(goal, goalData);
                break;
            case GoalType.Bush:
                GetGoalObj(GoalType.Grass)?.RefreshGoalCount(false);
                goal.DecreaseGoal(false, 1);
                break;
            case GoalType.Sunflower:
                GetGoalObj(GoalType.GrassY)?.RefreshGoalCount(false);
                goal.DecreaseGoal(false, 1);
                break;
            case GoalType.Soda or GoalType.Fridge or GoalType.TimeBomb or GoalType.CL or GoalType.FishCan or GoalType.Hamster:
                goal.RefreshGoalCount(true);
                break;
            case GoalType.Monster1 or GoalType.Monster2 or GoalType.Monster3:
                goal.DecreaseGoal(false, goalData.explodeType == ExplodeType.Simple ? MatchHit : SpecialHit);
                break;
            case GoalType.Grass or GoalType.GrassY or GoalType.Honey or GoalType.MagicHat or GoalType.Pot or GoalType.SP or GoalType.SeedBox or
                GoalType.Charger or GoalType.Water or GoalType.Tile:
                break;
            default:
                goal.DecreaseGoal(false, 1);
                break;
        }
        RefreshPve();
    }

    /// <summary>Grass was cut while seed boxes still bring more.</summary>
    public void RefreshGoal(GridObj gridObj)
    {
        if (gridObj.goalType is GoalType.Grass or GoalType.GrassY) GetGoalObj(gridObj.goalType)?.DecreaseGoal(false, 1);
    }

    /// <summary>A cover is gone.</summary>
    public void RefreshGoal(TopItemObj topObj)
    {
        if (topObj.goalType is GoalType.Tile or GoalType.Honey) GetGoalObj(topObj.goalType)?.DecreaseGoal(false, 1);
    }

    /// <summary>Of several goals of one kind, the first that is still open.</summary>
    public GoalObj? GetGoalObj(GoalType type)
    {
        GoalObj? first = null;
        foreach (var goal in goalObjs)
        {
            if (goal.goalType != type) continue;
            if (!goal.IsGoalCompleted()) return goal;
            first ??= goal;
        }
        return first;
    }

    /// <param name="isContentIceCake">Also the counters on the board.</param>
    public List<GoalObj> GetGoalObjs(bool isContentIceCake) => isContentIceCake ? goalObjs : goalObjs.FindAll(static goal => !goal.IsGoalCounter());

    public int GetLeftCountByType(GoalType type)
    {
        foreach (var goal in goalObjs)
            if (goal.goalType == type) return goal.currCount;
        return 0;
    }

    public bool GetIsCanFlyTo(ItemObj item) => GetGoalObj(item.goalType) is { } goal && !goal.IsGoalCompleted();

    public bool IsHaveGoal(GoalType type) => GetGoalObj(type) is not null;

    public bool CheckGoalCompletedByType(GoalType type)
    {
        foreach (var goal in goalObjs)
            if (goal.goalType == type && goal.IsGoalCompleted()) return true;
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
            if (goal.flyCount > 0) return true;
        return false;
    }

    public void RemoveGoalCell(GoalObj goal) => goalObjs.Remove(goal);

    /// <summary>For developers: everything is done.</summary>
    public void DebugWin()
    {
        foreach (var goal in goalObjs) goal.Reset();
    }

    private static void AddImplied(GoalType source, GoalType brought, string key)
    {
        if (CheckHaveGoalType(source) && !CheckHaveGoalType(brought)) LevelDataManage.Instance.AddGameGoal(key, 0);
    }

    private static bool CheckHaveGoalType(GoalType type) =>
        LevelDataManage.Instance.gameGoal.Exists(goal => DataManage.GetGoalNameByKey(goal.key) == type.ToString());
}
