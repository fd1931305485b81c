namespace Game;

/// <summary>
/// A piece that covers several cells and stays where it is. Each cell has a node of its own: the main one has the level, the look
/// and the rules, the others hand it whatever hits them. A blast or match that reaches several cells therefore counts once.
/// </summary>
/// <param name="look">Its template, below <see cref="ObstacleItem.Root"/>.</param>
/// <param name="hits">That it takes from its start to its end.</param>
/// <param name="units">How many its goal counts at most: one for each of the last hits.</param>
public abstract class LargeItem(ItemType type, string look, int hits, int units = 1) : ObstacleItem
{
    protected bool IsMain => ItemIndex == 0;

    /// <summary>The piece in the cell that has the look, or null when the level has none there.</summary>
    protected abstract ItemObj? FindMain();

    /// <summary>All that still stands of the piece, the main part too.</summary>
    protected abstract IEnumerable<ItemObj> Parts();

    /// <summary>A hit reaches the main part.</summary>
    protected virtual void Hit(ExplodeData data) => base.WaitExplode(data);

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        Take(key, itemObj, type);
        if (!IsMain)
        {
            SetImageNull();
            return;
        }
        itemObj.SetLevel(hits - 1);
        ShowView(look);
    }

    public override void InitRefresh()
    {
        MainItem = FindMain();
        if (MainItem is null)
        {
            EngineLog.Warning($"{Key} at {ItemObj.Point} has lost its main part");
            ItemObj.ExplodeEnd(0, true);
        }
        else if (IsMain)
        {
            InitSaveBoardData();
            ShowState();
        }
    }

    public sealed override void WaitExplode(ExplodeData data)
    {
        if (IsMain) Hit(data);
        else
        {
            ItemObj.ItemState = ItemState.Normal;
            PassOn(data);
        }
    }

    /// <summary>Another part than the main one was hit.</summary>
    protected virtual void PassOn(ExplodeData data) => MainItem!.TryExplode(data);

    public override bool IsCanSwap() => false;
    public override bool IsStaticItem() => true;
    public override bool IsCanExplodeWithSideExplode() => true;

    public override int GetGoalCount(GoalType goal) => IsMain && goal == ItemObj.GoalType ? Math.Clamp(ItemObj.Level + 1, 0, units) : 0;

    public override void RefreshGoal(GoalObj goal, GoalData data)
    {
        if (units > 1) goal.RefreshGoalCount(true);
        else goal.DecreaseGoal(1);
    }

    public override void ShowTapAnim(bool isMain)
    {
        if (IsMain) Tap(AudioKey.Common_tap_2, ItemObj.Level);
        else MainItem?.Item.ShowTapAnim(false);
    }

    public override string? GetItemDataStr() => IsMain ? LevelText() : null;
    public override void InitItemDataStr(string? dataStr) => TakeLevel(dataStr);

    protected override void LayerLost(int level)
    {
        if (units > 1) Report();
    }

    /// <summary>Tells the goals and takes the whole piece off the board. Its cells open together.</summary>
    /// <param name="delay">Seconds in which the look still shows how it ends.</param>
    protected void Leave(float delay = 0)
    {
        const float ClosedTime = 0.2f;
        ItemObj.SetLevel(-1);
        ItemObj.ItemState = ItemState.Explode;
        Report();
        foreach (var part in Parts().ToArray())
        {
            GameManager.Instance.SetLockGridObj(part.Point, ClosedTime);
            part.ExplodeEnd(part == ItemObj ? delay : 0, true);
        }
    }
}
