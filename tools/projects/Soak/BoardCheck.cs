namespace Soak;

/// <summary>Knows how a resting board has to look.</summary>
internal static class BoardCheck
{
    /// <summary>The first thing that is wrong, or null.</summary>
    public static string? Find()
    {
        var count = 0;
        foreach (var item in GameManager.Instance.ItemObjs)
        {
            if (item is null) continue;
            count++;
            if (!item.Exists() || !item.Object.IsActive) return Tell($"the piece at {item.Point} has gone, but its place is taken");
            if (GameManager.Instance.GetItem(item.Point) != item) return Tell($"a piece that thinks it is at {item.Point} is elsewhere");
            if (Vector2.Distance(item.Object.LocalPosition, GameManager.GetPositionByRowCol(item.Point)) > 0.01f) return Tell($"the piece at {item.Point} is shown elsewhere");
        }
        var shown = GameManager.Instance.ItemParent.Children.Count(static child => !IsSinking(child));
        if (shown != count) return Tell($"{shown} pieces are shown, but {count} have a place");
        foreach (var grid in GameManager.Instance.GridObjs)
            if (grid!.FallingItem is not null) return Tell($"{grid.Point} is kept for a piece that never comes");
        return null;
    }

    /// <summary>Those of the goals that still want something.</summary>
    public static IEnumerable<GoalObj> OpenGoals(IEnumerable<string> keys) =>
        keys.Select(static key => GameGoalManager.Instance.GetGoalObj(Enum.Parse<GoalType>(DataManage.GetGoalNameByKey(key)))).OfType<GoalObj>().Where(static goal => goal.CurrCount > 0);

    /// <summary>An open goal of these for which nothing lies there any more, or null.</summary>
    public static string? FindLostGoal(IEnumerable<string> keys) =>
        OpenGoals(keys).FirstOrDefault(static goal => !GameManager.Instance.ItemObjs.Cast<ItemObj?>().Any(item => item?.GoalType == goal.GoalType)) is { } lost
            ? Tell($"a goal can't be reached any more\n{lost.CurrCount} {lost.GoalType} are wanted")
            : null;

    /// <summary>What keeps the board from coming to rest.</summary>
    public static string Busy()
    {
        List<string> found = [];
        foreach (var item in GameManager.Instance.ItemObjs)
            if (item is not null && (item.ItemState != ItemState.Normal || item.IsFalling() || item.IsLightballLock))
                found.Add($"{item.GetKey()} at {item.Point} is {item.ItemState} and {item.GetFallState()}");
        foreach (var grid in GameManager.Instance.GridObjs)
            if (grid!.IsLockGridFall()) found.Add($"{grid.Point} is locked");
        foreach (var layer in (ReadOnlySpan<SceneObject>)[GameManager.Instance.FXParent, GameManager.Instance.PlaneParent, GameManager.Instance.SpecialParent])
            found.AddRange(layer.Children.Select(child => $"{child} is left in {layer}"));
        if (GameGoalManager.Instance.IsGoalFlying()) found.Add("something flies to its goal");
        if (ShuffleManager.Instance.IsShuffling) found.Add("the pieces are being mixed");
        return string.Join(", ", found);
    }

    /// <summary>The board as text, the upper row first.</summary>
    public static string Map()
    {
        var rows = Enumerable.Range(0, DataManage.GridHeight).Reverse();
        return string.Join('\n', rows.Select(static row => string.Join(' ', Enumerable.Range(0, DataManage.GridWidth).Select(col => Sign(new Point(row, col))))));
    }

    /// <summary>The last of a piece that has gone through a portal, and may be at rest at its other end.</summary>
    private static bool IsSinking(SceneObject shown) => shown.Get<ItemObj>() is { } item && item.IsFalling() && GameManager.Instance.GetItem(item.Point) != item;

    private static string Tell(string what) => $"{what}\n{Map()}";

    private static string Sign(Point point) =>
        (GameManager.Instance.IsNullCell(point) ? "#" : GameManager.Instance.GetItem(point)?.GetKey() ?? "-") + (GameManager.Instance.GetTopObj(point) is { } top && top.IsNeedExplode() ? "'" : "");
}
