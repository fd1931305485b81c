namespace Game;

/// <summary>One goal of the level: what is left to do, what is still flying to it, and its icon.</summary>
public sealed partial class GoalObj : Component
{
    public GoalType goalType;

    /// <summary>The code by which the level names it; empty for counters on the board.</summary>
    public string goalStr = "";

    /// <summary>What is still to be done; for coins, what there is.</summary>
    public int currCount;

    /// <summary>Pieces on their way here.</summary>
    public int flyCount;

    public GoalCounter? counter;

    /// <summary>The last piece set off to the right of its end.</summary>
    public bool isFlyLeft;

    private Vector2 goalVec;

    public void InitGoal(string goalTypeStr, int value, string goalStr)
    {
        this.goalStr = goalStr;
        InitGoal(Enum.Parse<GoalType>(goalTypeStr == "" ? goalStr : goalTypeStr), value);
    }

    public void InitGoal(GoalType goalType, int value)
    {
        this.goalType = goalType;
        goalImg.Sprite = Sprites.Find("Goal_Item_" + goalType);
        goalImg.SetNativeSize();
        InitGoal(value, false);
        SetGoalVec();
    }

    /// <summary>Counts afresh, as far as the board can tell.</summary>
    public void RefreshGoalCount(bool isCheckOver) => InitGoal(0, isCheckOver);

    public void InitGoal(int value, bool isCheckOver)
    {
        SetTotalCount(CountOnBoard(value));
        RefreshGoalUI(!isCheckOver);
    }

    public void SetTotalCount(int value) => currCount = Math.Max(0, value);
    public void Reset() => SetTotalCount(0);
    public void SetGoalCounter(GoalCounter counter) => this.counter = counter;
    public void SetGoalVec() => goalVec = Object.Position;

    /// <summary>Where pieces have to fly.</summary>
    public Vector2 GetGoalVec() => counter?.GetCounterVec() ?? goalVec;

    public bool IsGoalCounter() => counter is not null;

    /// <summary>Nothing is left to do and nothing flies. As long as a source stands, more may come.</summary>
    public bool IsGoalCompleted() =>
        goalType != GoalType.Coin && (currCount == 0 && goalType == GoalType.Water || flyCount <= 0 && currCount <= 0) && !HasSource();

    public void DecreaseGoal(int count)
    {
        SetTotalCount(currCount - count);
        RefreshGoalUI(false);
    }

    /// <summary>A piece sets off.</summary>
    public void IncreaseFlyCount() => flyCount++;

    /// <summary>A piece has arrived.</summary>
    public void DecreaseFlyCount()
    {
        flyCount = Math.Max(0, flyCount - 1);
        SetTotalCount(currCount + (goalType == GoalType.Coin ? 1 : -1));
        RefreshGoalUI(false);
        ShowGetGoalAni();
    }

    public void IncreaseCount(bool isFly)
    {
        if (isFly)
        {
            IncreaseFlyCount();
        }
        else
        {
            ShowGetGoalAni();
            currCount++;
        }
        RefreshGoalUI(false);
    }

    public void AddCount(int count)
    {
        currCount += count;
        RefreshGoalUI(false);
    }

    /// <summary>Pieces of the board will bring more of this.</summary>
    private bool HasSource()
    {
        foreach (var item in GameManager.Instance.itemObjs)
            if (item is not null && item.itemState != ItemState.Explode && item.item.GetBroughtGoal() is { } key && key == goalStr) return true;
        return false;
    }
}
