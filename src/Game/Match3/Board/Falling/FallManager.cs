namespace Game;

/// <summary>Lets pieces fall, fills the board from above and sends pieces through portals: each frame, piece by piece, without rounds.</summary>
public sealed class FallManager : LevelComponent<FallManager>
{
    private readonly List<ItemObj> fakeItems = [];
    private readonly List<FallComponent> landed = [];

    /// <summary>For each column the key that entered last, and how often in a row.</summary>
    private (string Key, int Count)[] lastKeys = [];

    private int crossIndex = 1;

    public void InitManager() => lastKeys = new (string, int)[DataManage.GridWidth];

    public void OnUpdate()
    {
        if (GameManager.Instance.DebugMove) return;
        CalculateFalls();
        CreateItemFill();
        FallUpdate();
    }

    /// <summary>Where a piece goes next: straight down as far as it can, through a portal, or past an obstacle to one side.</summary>
    /// <param name="isFalling">A piece on its way needs no leave to start.</param>
    public GridObj? GetNextGrid(Point point, bool isFalling)
    {
        var grid = GameManager.Instance.GetGridObj(point)!;
        if (!isFalling && !grid.IsAvailableItemForFall()) return null;
        if (GetDownGrid(grid) is { } down) return down;
        if (grid.IsTransferInPoint && grid.TransferOutGrid is { } exit && exit.IsPossibleFall()) return exit;
        if (!grid.IsCanCross()) return null;
        var (left, right) = (GetCrossGrid(point, -1), GetCrossGrid(point, 1));
        return left is not null && right is not null ? Dice.Range(0, 2) == 0 ? left : right : left ?? right;
    }

    /// <summary>A piece that has entered a portal and still shows while it sinks away.</summary>
    public void AddFakeItem(ItemObj item) => fakeItems.Add(item);

    public bool CheckFakeItem(ItemObj item) => fakeItems.Contains(item);

    /// <summary>Lets the other end of a portal put out what has gone in at this one.</summary>
    public void CreateItemFillByItem(ItemObj item, Point exit)
    {
        var copy = ItemManager.Instance.InstantiateItem(exit.Row, exit.Col, item.GetKey(), "", item.Level, false, item.Item.GroupID);
        copy.Item.TakeOver(item.Item);
        Enter(copy, exit);
    }

    /// <summary>The piece rests from the next frame on.</summary>
    public void AddLanded(FallComponent fall) => landed.Add(fall);

    /// <summary>Pieces that slip past obstacles have two sounds in turn.</summary>
    public int AddCrossIndex() => crossIndex = 3 - crossIndex;

    protected override void LateFrame()
    {
        foreach (var fall in landed) fall.ResetData();
        landed.Clear();
    }

    // From the bottom up, so that a column unfolds one piece after another.
    private static void CalculateFalls()
    {
        for (var row = 0; row < DataManage.GridHeight; row++)
            for (var col = 0; col < DataManage.GridWidth; col++)
                if (GameManager.Instance.GetItemObj(row, col) is { } item && Instance.GetNextGrid(item.Point, false) is { } next)
                    item.SetFirstItemFall(next);
    }

    private void CreateItemFill()
    {
        for (var row = 0; row < DataManage.GridHeight; row++)
            for (var col = 0; col < DataManage.GridWidth; col++)
                if (GameManager.Instance.GetGridObj(row, col) is { IsStartPoint: true } grid && grid.IsPossibleFall())
                    CreateItemFillByCol(row, col);
    }

    private void CreateItemFillByCol(int row, int col)
    {
        ref var last = ref lastKeys[col];
        var key = NextKey(new Point(row, col));
        var item = ItemManager.Instance.InstantiateItem(row, col, key, last.Count > 1 ? last.Key : "", 0, false, 0);
        last = item.GetKey() == last.Key ? (last.Key, last.Count + 1) : (item.GetKey(), 1);
        Enter(item, new Point(row, col));
    }

    private static void Enter(ItemObj item, Point point)
    {
        item.Object.LocalPosition = GameManager.GetPositionByRowCol(point.Row + 1, point.Col);
        GameManager.Instance.SetItemObj(point, item);
        item.SetNewItemFall(GameManager.Instance.GetGridObj(point)!);
    }

    private static string NextKey(Point point)
    {
        var key = DataManage.AnyPiece;
        if (LevelDataManage.Instance.GetItemList().ElementAtOrDefault(point.Col) is { Count: > 0 } listed)
        {
            key = listed[0];
            listed.RemoveAt(0);
        }
        return key == DataManage.AnyPiece && !GameStateManager.Instance.IsWin() ? GetKeyByCell(point) : key;
    }

    /// <summary>Draws from what the level lets in at this cell, as far as it is still wanted.</summary>
    private static string GetKeyByCell(Point point)
    {
        var offers = GameManager.Instance.GetCellObj(point)!.CellItemInfos;
        if (offers.Count == 0) return DataManage.AnyPiece;
        var drawn = Dice.Range(0, 101);
        foreach (var offer in offers)
            if (offer.MinChance <= drawn && drawn <= offer.MaxChance && IsWanted(offer)) return offer.Key;
        return DataManage.AnyPiece;
    }

    private static bool IsWanted(CellItemInfo offer)
    {
        var most = LevelDataManage.Instance.GetMaxCountByKey(offer.Key);
        if (offer.Key == DataManage.AnyPiece) return most < 1 && offer.Chance >= 1;
        var name = DataManage.GetGoalNameByKey(offer.Key);
        var type = Enum.TryParse<GoalType>(name, out var parsed) ? parsed : GoalType.None;
        var count = GameManager.Instance.GetItemCountByKey(type);
        if (!LevelDataManage.Instance.CheckTargetDropByKey(name)) return most >= 1 ? count < most : offer.Chance >= 1;
        return GameGoalManager.Instance.GetGoalObj(type) is { } goal && count < goal.CurrCount - goal.FlyCount && (most < 1 || count < most);
    }

    private void FallUpdate()
    {
        for (var row = 0; row < DataManage.GridHeight; row++)
            for (var col = 0; col < DataManage.GridWidth; col++)
                GameManager.Instance.GetItemObj(row, col)?.OnFallUpdate();
        for (var i = fakeItems.Count - 1; i >= 0; i--)
            if (!fakeItems[i].OnFakeItemUpdate()) fakeItems.RemoveAt(i);
    }

    /// <summary>The lowest free cell below, also beyond holes that let pieces through.</summary>
    private static GridObj? GetDownGrid(GridObj grid)
    {
        GridObj? lowest = null;
        for (var row = grid.Point.Row - 1; row >= 0; row--)
        {
            var below = GameManager.Instance.GetGridObj(row, grid.Point.Col)!;
            if (below.IsPossibleFall()) lowest = below;
            else if (!below.IsSkipGrid()) break;
        }
        return lowest;
    }

    /// <summary>The free cell below and beside, unless something will fill it from above.</summary>
    private static GridObj? GetCrossGrid(Point point, int side) =>
        GameManager.Instance.GetGridObj(new Point(point.Row - 1, point.Col + side)) is { } grid &&
        grid.IsPossibleFall() && !grid.IsStraightFill() && !grid.IsUpCross() ? grid : null;
}
