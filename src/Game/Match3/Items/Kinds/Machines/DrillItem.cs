namespace Game;

/// <summary>
/// A drill on two cells. Nothing harms it; it collects pieces of its colour, and when it has enough it bores through everything in
/// front of it.
/// </summary>
public sealed class DrillItem() : LargeItem(ItemType.Drill, "DrillItem/DrillItemObj", hits: 1)
{
    private const float CellTime = 0.06f, StartTime = 1;

    /// <summary>So many cells follow its head: its own, and those of its smoke.</summary>
    private const int Trail = 4;

    private DrillItemAni? View => Anim as DrillItemAni;

    /// <summary>From the tail to the head: a step in rows and columns.</summary>
    private (int Row, int Col) way;

    private Vector2 Way => new(way.Col, way.Row);

    public override void Init(int row, int col, string key, ItemObj itemObj, CreateItemType createItemType)
    {
        var count = itemObj.Level;
        MatchType = ItemsRow.Get(key).MatchType;
        base.Init(row, col, key, itemObj, createItemType);
        itemObj.SetLevel(count);
    }

    public override bool IsCanExplodeWithSideExplode() => false;
    public override bool IsExplodeByDrill() => false;
    public override bool IsCanDig() => false;
    public override bool IsTargetValid() => false;
    public override Vector2 GetViewPosition() => ItemObj.Object.LocalPosition - Way * (DataManage.GridVectorSize / 2);
    public override void PlayExplodeFX(ExplodeType explodeType) { }

    public void PlayCollectAni(int count)
    {
        ItemObj.SetLevel(count);
        View?.PlayAniByName("runSlow");
        AudioPlayManager.PlaySFX2D(AudioKey.Drill_fill);
        AudioPlayManager.PlaySFX2D(AudioKey.Drill_rotation2);
    }

    /// <summary>The drill leaves its cells, gathers speed, and hits one cell after the other.</summary>
    public Steps Shoot()
    {
        var (head, index) = (ItemObj.Point, DataManage.Instance.GetExplodeIndex());
        var reach = CountCellsInSight(head) + Trail;
        LockCellListDir(head, StartTime + reach * CellTime);
        var flying = SceneObjectPool.GetPoolObject(Root + "DrillItem/DrillItemTrigger", GameManager.Instance.FXParent);
        flying.Object.LocalPosition = GetViewPosition();
        var view = flying.Get<DrillItemAni>()!;
        view.InitData(Way, MatchType);
        view.PlayAniByName("quickLoop");
        AudioPlayManager.PlaySFX2D(AudioKey.Drill_rotation2);
        Leave();
        yield return StartTime;
        AudioPlayManager.PlaySFX2D(AudioKey.Drill_rotation1);
        flying.Object.MoveLocalTo(flying.Object.LocalPosition + Way * (DataManage.GridVectorSize * reach), reach * CellTime).Ease(Ease.Linear);
        for (var step = 0; step < reach; step++)
        {
            var point = new Point(head.Row + way.Row * step, head.Col + way.Col * step);
            GameManager.Instance.GetCellObj(point)?.TryExplode(ExplodeType.Drill, index);
            yield return CellTime;
        }
        SceneObjectPool.DestroyPoolObject(flying);
    }

    protected override void Hit(ExplodeData data)
    {
        ItemObj.ItemState = ItemState.Normal;
        Tap(AudioKey.Common_tap_2, 0);
    }

    protected override void End() { }

    protected override ItemObj? FindMain() => ItemManager.GetListByGroup(GroupID).Find(static part => part.Item.ItemIndex == 0);
    protected override IEnumerable<ItemObj> Parts() => ItemManager.GetListByGroup(GroupID);

    protected override void ShowState()
    {
        var tail = Parts().FirstOrDefault(part => part != ItemObj)?.Point ?? ItemObj.Point.Step(FindDir.Down);
        way = (ItemObj.Point.Row - tail.Row, ItemObj.Point.Col - tail.Col);
        if (View is not { Counter: { } counter } view) return;
        view.Object.LocalPosition = -Way * (DataManage.GridVectorSize / 2);
        view.InitData(Way with { Y = Way.Y * LevelDataManage.Instance.Upwards }, MatchType);
        counter.InitData(this, ItemObj.Level);
        ItemManager.Instance.GoalCounters.Add(counter);
    }

    /// <summary>From its head to the edge of the screen. The board waits until the drill is gone, and nobody waits for what isn't seen.</summary>
    private int CountCellsInSight(Point head)
    {
        var cells = 0;
        while (IsInSight(GameManager.GetPositionByRowCol(head.Row + way.Row * cells, head.Col + way.Col * cells))) cells++;
        return cells;
    }

    private static bool IsInSight(Vector2 place)
    {
        var pixel = GameManager.Instance.MainCamera.ToScreen(GameManager.Instance.FXParent.ToWorld(place));
        return pixel.X >= 0 && pixel.Y >= 0 && pixel.X <= Screen.Size.X && pixel.Y <= Screen.Size.Y;
    }

    /// <summary>Nothing falls in the whole row or column, behind the drill as little as before it, until it has left the board.</summary>
    private void LockCellListDir(Point head, float time)
    {
        var line = Math.Max(DataManage.GridWidth, DataManage.GridHeight);
        for (var step = -line; step < line; step++) GameManager.Instance.SetLockGridObj(new Point(head.Row + way.Row * step, head.Col + way.Col * step), time);
    }
}
