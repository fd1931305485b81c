namespace Game;

/// <summary>One goal of the level: what is left to do, what is still flying to it, and its icon.</summary>
public sealed partial class GoalObj : Component
{
    public GoalType GoalType;

    /// <summary>The code by which the level names it; empty for counters on the board.</summary>
    public string GoalStr = "";

    /// <summary>What is still to be done; for coins, what there is.</summary>
    public int CurrCount;

    /// <summary>Pieces on their way here.</summary>
    public int FlyCount;

    /// <summary>What hats and their like have still to throw for it, whatever comes onto the board without them.</summary>
    public int Stock;

    public GoalCounter? Counter;

    /// <summary>The last piece set off to the right of its end.</summary>
    public bool IsFlyLeft;

    private bool isClosed;
    private Vector2 goalVec;

    public void InitGoal(string goalTypeStr, int value, string goalStr)
    {
        GoalStr = goalStr;
        InitGoal(Enum.Parse<GoalType>(goalTypeStr == "" ? goalStr : goalTypeStr), value);
    }

    public void InitGoal(GoalType goalType, int value)
    {
        GoalType = goalType;
        GoalImg.Sprite = GoalPicture.Of($"{goalType}");
        GoalImg.SetNativeSize();
        // A save knows how much grass was left to cut; what seed boxes have sown since the goal was reached doesn't open it again.
        SetTotalCount(goalType == GoalType.Grass && LevelDataManage.Instance.SavedBoard is not null ? value : CountOnBoard(value));
        RefreshGoalUI(isInit: true);
        SetGoalVec();
    }

    /// <summary>Counts afresh, as far as the board can tell.</summary>
    public void RefreshGoalCount(bool isCheckOver)
    {
        SetTotalCount(CountOnBoard(0));
        RefreshGoalUI(!isCheckOver);
    }

    public void SetTotalCount(int value) => CurrCount = Math.Max(0, value);

    /// <summary>What the counter will show when nothing flies any more.</summary>
    public int CountAfterFlight => Math.Max(0, GoalType == GoalType.Coin ? CurrCount + FlyCount : CurrCount - FlyCount);

    /// <summary>Ends it, whatever the board still has for it.</summary>
    public void Close()
    {
        SetTotalCount(0);
        isClosed = true;
    }

    public void SetGoalCounter(GoalCounter counter) => Counter = counter;
    public void SetGoalVec() => goalVec = Object.Position;

    /// <summary>Where pieces have to fly.</summary>
    public Vector2 GetGoalVec() => Counter?.GetCounterVec() ?? goalVec;

    public bool IsGoalCounter() => Counter is not null;

    /// <summary>Nothing is left to do and nothing flies. As long as a source stands, more may come.</summary>
    public bool IsGoalCompleted() =>
        GoalType != GoalType.Coin && (CurrCount == 0 && GoalType == GoalType.Water || FlyCount <= 0 && CurrCount <= 0) && (isClosed || !HasSource());

    public void DecreaseGoal(int count)
    {
        SetTotalCount(CurrCount - count);
        RefreshGoalUI(false);
    }

    /// <summary>A piece sets off.</summary>
    public void IncreaseFlyCount() => FlyCount++;

    /// <summary>A piece has arrived.</summary>
    public void DecreaseFlyCount()
    {
        FlyCount = Math.Max(0, FlyCount - 1);
        SetTotalCount(CurrCount + (GoalType == GoalType.Coin ? 1 : -1));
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
            CurrCount++;
        }
        RefreshGoalUI(false);
    }

    public void AddCount(int count)
    {
        CurrCount += count;
        RefreshGoalUI(false);
    }

    /// <summary>Pieces of the board will bring more of this.</summary>
    private bool HasSource()
    {
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item is not null && item.ItemState != ItemState.Explode && item.Item.GetBroughtGoal() is { } key && key == GoalStr) return true;
        return false;
    }
}
