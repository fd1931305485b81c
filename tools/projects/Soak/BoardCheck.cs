namespace Soak;

/// <summary>Knows how a resting board has to look.</summary>
internal static class BoardCheck
{
    /// <summary>The first thing that is wrong, or null.</summary>
    public static string? Find()
    {
        var count = 0;
        foreach (var item in GameManager.Instance.itemObjs)
        {
            if (item is null) continue;
            count++;
            if (!item.Exists() || !item.Object.IsActive) return Tell($"the piece at {item.point} has gone, but its place is taken");
            if (GameManager.Instance.GetItem(item.point) != item) return Tell($"a piece that thinks it is at {item.point} is elsewhere");
            if (System.Numerics.Vector2.Distance(item.Object.LocalPosition, GameManager.GetPositionByRowCol(item.point)) > 0.01f) return Tell($"the piece at {item.point} is shown elsewhere");
        }
        var shown = GameManager.Instance.ItemParent.Children.Count;
        if (shown != count) return Tell($"{shown} pieces are shown, but {count} have a place");
        foreach (var grid in GameManager.Instance.gridObjs)
            if (grid!.fallingItem is not null) return Tell($"{grid.point} is kept for a piece that never comes");
        return null;
    }

    /// <summary>What keeps the board from coming to rest.</summary>
    public static string Busy()
    {
        List<string> found = [];
        foreach (var item in GameManager.Instance.itemObjs)
            if (item is not null && (item.itemState != ItemState.Normal || item.IsFalling() || item.isLigthballLock))
                found.Add($"{item.GetKey()} at {item.point} is {item.itemState} and {item.GetFallState()}");
        foreach (var grid in GameManager.Instance.gridObjs)
            if (grid!.IsLockGridFall()) found.Add($"{grid.point} is locked");
        foreach (var layer in (ReadOnlySpan<SceneObject>)[GameManager.Instance.FXParent, GameManager.Instance.PlaneParent, GameManager.Instance.SpecialParent])
            found.AddRange(layer.Children.Select(child => $"{child} is left in {layer}"));
        if (GameGoalManager.Instance.IsGoalFlying()) found.Add("something flies to its goal");
        if (ShuffleManager.Instance.isShuffling) found.Add("the pieces are being mixed");
        return string.Join(", ", found);
    }

    /// <summary>The board as text, the upper row first.</summary>
    public static string Map()
    {
        var rows = Enumerable.Range(0, DataManage.iGridHeight).Reverse();
        return string.Join('\n', rows.Select(static row => string.Join(' ', Enumerable.Range(0, DataManage.iGridWidth).Select(col => Sign(new Point(row, col))))));
    }

    private static string Tell(string what) => $"{what}\n{Map()}";

    private static string Sign(Point point) =>
        (GameManager.Instance.IsNullCell(point) ? "#" : GameManager.Instance.GetItem(point)?.GetKey() ?? "-") + (GameManager.Instance.GetTopObj(point) is { } top && top.IsNeedExplode() ? "'" : "");
}
