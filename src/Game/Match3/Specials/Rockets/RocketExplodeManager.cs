/*
 * Turns one rocket blast into two pooled halves that start at the same cell and fly in opposite
 * directions. CreateRocket locks the cells of the line first, then launches both halves with one
 * shared Blast. From then on each RocketTrigger drives the hits: it calls back for each cell it
 * enters, and TriggerCell decides what that cell takes.
 */
namespace Game;

/// <summary>Lets two halves of a rocket fly apart, which hit every cell on their way.</summary>
public sealed class RocketExplodeManager : Singleton<RocketExplodeManager>
{
    private const string Half = "Scenes/Game/Items/SpecialItems/RocketItem/FX/fx_special_rocket_rg";

    /// <summary>Cells that each half flies, which takes it off any board.</summary>
    private const int RocketEndCount = 20;

    private sealed record Blast(Point Center, ExplodeType Hit, bool IgnoreCenter);

    /// <param name="type"><see cref="ItemType.RocketH"/> clears the row, <see cref="ItemType.RocketV"/> the column.</param>
    /// <param name="ignoreCenter">The cell where the blast starts takes no hit.</param>
    public void CreateRocket(Point iPoint, ItemType type, int explodeIndex, bool ignoreCenter, bool isWater)
    {
        var isColumn = type == ItemType.RocketV;
        // A half needs TimeRocketGrid for each cell. Row 2 with a GridHeight of 9 gives max(2, 7)
        // + 2 = 9 cell times.
        var lockTime = (Math.Max(iPoint.Row, DataManage.GridHeight - iPoint.Row) + 2) * DataManage.TimeRocketGrid;
        foreach (var point in isColumn ? FindPointListV(iPoint) : FindPointListH(iPoint)) GameManager.Instance.SetLockGridObj(point, lockTime);

        var blast = new Blast(iPoint, isColumn ? ExplodeType.RocketV : ExplodeType.RocketH, ignoreCenter);
        // Rows count upwards, so adding to the row flies up. One of the two offsets is zero, which
        // keeps each half in its line.
        var (up, right) = isColumn ? (RocketEndCount, 0) : (0, RocketEndCount);
        // The picture of a half looks to the left.
        Launch(blast, new Point(iPoint.Row + up, iPoint.Col + right), isColumn ? -90 : 180, explodeIndex, isWater);
        Launch(blast, new Point(iPoint.Row - up, iPoint.Col - right), isColumn ? 90 : 0, explodeIndex, isWater);
        AudioPlayManager.PlaySFX2D(AudioKey.Rocket_Explode);
    }

    public static List<Point> FindPointListV(Point iPoint)
    {
        List<Point> points = [];
        for (var row = 0; row < DataManage.GridHeight; row++) points.Add(iPoint with { Row = row });
        return points;
    }

    public static List<Point> FindPointListH(Point iPoint)
    {
        List<Point> points = [];
        for (var col = 0; col < DataManage.GridWidth; col++) points.Add(iPoint with { Col = col });
        return points;
    }

    private static void Launch(Blast blast, Point end, float turn, int explodeIndex, bool isWater)
    {
        var half = (RocketTrigger)SceneObjectPool.GetPoolObject(Half, GameManager.Instance.SpecialParent);
        half.Object.LocalPosition = GameManager.GetPositionByRowCol(blast.Center);
        half.Object.Turn = turn;
        half.Object.Name += $"-{blast.Center}-{explodeIndex}";
        // Follows the placing, because SetCallback clears the trails and the last cell that a
        // pooled half keeps from its earlier flight.
        half.SetCallback((cell, index, isHaveWater, dir, rocket) => TriggerCell(blast, cell, index, isHaveWater, dir, rocket), explodeIndex, isWater);
        // Linear easing keeps the speed even, at one cell per TimeRocketGrid, which the lock time
        // counts on.
        half.Object.MoveLocalTo(GameManager.GetPositionByRowCol(end), RocketEndCount * DataManage.TimeRocketGrid)
            .Ease(Ease.Linear).OnComplete(() => SceneObjectPool.DestroyPoolObject(half));
    }

    private static void TriggerCell(Blast blast, CellObj cell, int index, bool isHaveWater, DirType dir, RocketTrigger rocket)
    {
        // Both halves start on the centre and may each report it.
        if (blast.IgnoreCenter && cell.Point == blast.Center) return;
        // A monster met on the way down ends the flight: Stop drops the callback, so this half
        // reports no further cells, and the hit lands only after its short scaling.
        if (dir == DirType.TopToBottom && cell.GetItemObj()?.GetItemType() == ItemType.Monster)
            rocket.Stop(() => cell.TryExplode(blast.Hit, index));
        else
            cell.TryExplode(blast.Hit, index, 0, isHaveWater, dir);
    }
}
