namespace Game;

/// <summary>Grass springs up below a piece that is leaving, and all around it.</summary>
public static class GrassSpread
{
    private const float FlyTime = 0.2f;

    /// <param name="side">The cells across the piece, the upper left of which is the item.</param>
    /// <param name="effect">Flies from the piece to each cell.</param>
    /// <param name="sproutTime">From there until the grass shows.</param>
    public static void Start(ItemObj item, int side, GridItemType kind, string effect, float sproutTime)
    {
        var (top, left) = item.Point;
        for (var row = top - side; row <= top + 1; row++)
        {
            for (var col = left - 1; col <= left + side; col++)
            {
                var point = new Point(row, col);
                if (GameManager.Instance.GetGridObj(point) is not { } grid || !grid.IsCanOvergrow()) continue;
                var nearest = new Point(Math.Clamp(row, top - side + 1, top), Math.Clamp(col, left, left + side - 1));
                var delay = point == nearest ? 0 : Dice.Range(0.1f, 0.19f);
                grid.Grow(kind, delay + sproutTime);
                Fly(item.Effect(effect, GameManager.Instance.FXParent, GameManager.GetPositionByRowCol(nearest)), point, delay);
            }
        }
        GameGoalManager.Instance.GetGoalObj(kind == GridItemType.Grass ? GoalType.Grass : GoalType.GrassY)?.RefreshGoalCount(true);
    }

    private static void Fly(PoolObject effect, Point to, float delay)
    {
        effect.Object.MoveLocalTo(GameManager.GetPositionByRowCol(to), FlyTime).Delay(delay);
        SceneObjectPool.DestroyPoolObject(effect, delay + 1);
    }
}
