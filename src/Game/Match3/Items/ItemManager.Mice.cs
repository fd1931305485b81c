namespace Game;

/// <summary>Finds a place for a mouse that is thrown onto the board.</summary>
public sealed partial class ItemManager
{
    private const string mousePath = "Scenes/Game/Items/MouseItem/";

    /// <summary>Throws a mouse from a place of the world. False when there is nowhere to throw it.</summary>
    public bool ShowDuckFly(Vector2 position)
    {
        var (item, grid) = (FindDuckFlyTarget(), FindDuckFlyTargetByGrid());
        if (item is null && grid is null) return false;
        AudioPlayManager.PlaySFX2D(AudioKey.BirdnestThrow, $"{Dice.Range(1, 3)}");
        var mouse = SceneObjectPool.GetPoolObject(mousePath + "MouseFlyObj", GameManager.Instance.FXParent);
        mouse.Object.Position = position;
        mouse.Object.LocalScale = Vector2.One;
        if (item is not null) mouse.Get<MouseFlyView>()!.InitData(item);
        else mouse.Get<MouseFlyView>()!.InitData(grid!);
        return true;
    }

    /// <summary>False while a piece in the column may stay for ever: whatever lands above it never gets down.</summary>
    public static bool CheckCanFallEnd(int col)
    {
        for (var row = 0; row < DataManage.iGridHeight; row++)
            if (GameManager.Instance.GetItemObj(row, col) is { } item && !item.item.IsExplodeEnd()) return false;
        return true;
    }

    public static bool CheckPointIsEnd(Point point) => GameManager.Instance.GetGridObj(point) is { isBirdEndPoint: true };

    /// <summary>A plain piece that can become a mouse, as high up as possible.</summary>
    private static ItemObj? FindDuckFlyTarget() => FindHighest(static point => GameManager.Instance.GetItem(point) is { } item && item.IsCanChangeType() ? item : null);

    private static GridObj? FindDuckFlyTargetByGrid() => FindHighest(static point => GameManager.Instance.GetGridObj(point) is { } grid && grid.IsCanFly() ? grid : null);

    // Where new pieces enter comes first, then the highest row that has anything.
    private static T? FindHighest<T>(Func<Point, T?> at) where T : class
    {
        List<T> found = [];
        foreach (var point in CellGridManager.Instance.startPoints) Offer(point);
        for (var row = DataManage.iGridHeight - 1; row >= 0 && found.Count == 0; row--)
            for (var col = 0; col < DataManage.iGridWidth; col++)
                Offer(new Point(row, col));
        return found.Count == 0 ? null : Dice.Pick(found);

        void Offer(Point point)
        {
            if (!CheckPointIsEnd(point) && at(point) is { } target && CheckCanFallEnd(point.col)) found.Add(target);
        }
    }
}
