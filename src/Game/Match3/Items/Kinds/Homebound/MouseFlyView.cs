namespace Game;

/// <summary>A mouse on its way from a nest to the top of the board. From there it has to get home.</summary>
public sealed class MouseFlyView : ThrownPiece
{
    /// <summary>Throws one, unless there is no place for it just now.</summary>
    public static bool Throw(Vector2 from)
    {
        if (!Throw("Scenes/Game/Items/MouseItem/MouseFlyObj", from)) return false;
        GameGoalManager.Instance.GetGoalObj(GoalType.Bird)?.AddCount(1);
        AudioPlayManager.PlaySFX2D(AudioKey.BirdnestThrow, $"{Dice.Range(1, 3)}");
        return true;
    }

    protected override Point? FindTarget() =>
        PickHighest(static grid => grid.GetItemObj()?.IsCanChangeType() ?? false) ?? PickHighest(static grid => grid.IsCanFly());

    protected override void Lost() => GameGoalManager.Instance.GetGoalObj(GoalType.Bird)?.DecreaseGoal(1);

    /// <summary>Where pieces come in, or else in the highest row that has a good place.</summary>
    private static Point? PickHighest(Predicate<GridObj> isGood)
    {
        if (Pick(grid => grid.IsStartPoint && IsGood(grid)) is { } start) return start;
        for (var row = DataManage.GridHeight - 1; row >= 0; row--)
            if (Pick(grid => grid.Point.Row == row && IsGood(grid)) is { } place) return place;
        return null;

        bool IsGood(GridObj grid) => isGood(grid) && !grid.IsBirdEndPoint && CheckCanFallEnd(grid.Point.Col);
    }

    /// <summary>Nothing in the column stays there for good.</summary>
    private static bool CheckCanFallEnd(int col)
    {
        for (var row = 0; row < DataManage.GridHeight; row++)
            if (GameManager.Instance.GetItem(new Point(row, col)) is { } item && !item.Item.IsExplodeEnd()) return false;
        return true;
    }
}
