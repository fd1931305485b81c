/*
 * Builds the static layers of a level's board from its data and registers them with GameManager.
 * InitManager fixes the order: cells first, then the grid objects on them, and last the mask,
 * which reads the entry and transfer marks of the grid objects. Each place gets a cell and a grid
 * object from the pool, holes included. The list of entry points and the count of cells are left
 * for other code to read.
 */
using SkiaSharp;

namespace Game;

/// <summary>Lays the two lower layers of the board: the floor with its frame, and what lies on it.</summary>
public sealed class CellGridManager : LevelComponent<CellGridManager>
{
    /// <summary>Only pieces are drawn in these orders.</summary>
    private const int FirstPieceOrder = 90, LastPieceOrder = 300;

    /// <summary>Where new pieces enter, the lower rows first.</summary>
    public readonly List<Point> startPoints = [];

    /// <summary>Cells that are no holes.</summary>
    public int allCellCount;

    /// <summary>
    /// The count is reset here and not in InitCell, so calling InitCell alone again would add to
    /// the old count.
    /// </summary>
    public void InitManager(SceneObject CellParentObj)
    {
        allCellCount = 0;
        InitCell();
        InitGrid();
        InitGameMask(CellParentObj);
    }

    public void InitCell()
    {
        // The cell table of the level must cover the whole height and width, or the lookup throws.
        for (var row = 0; row < DataManage.iGridHeight; row++)
            for (var col = 0; col < DataManage.iGridWidth; col++)
                GameManager.Instance.SetCellObj(new Point(row, col), InstantiateCell(row, col, LevelCell.GetCellKeyByID(LevelDataManage.Instance.cell[row, col])));
        foreach (var cell in GameManager.Instance.cellObjs) cell!.InitBorder();
        GameManager.Instance.CellParent.Get<Still>()!.Refresh();
    }

    public CellObj InstantiateCell(int row, int col, string key)
    {
        var cell = Place<CellObj>("Scenes/Game/CellItems/CellObj", GameManager.Instance.CellParent, row, col);
        var isHole = CellsRow.Get(key).isNull;
        // A hole still gets its object, so its slot is filled, but as Blank its picture and
        // collider are switched off and it is not counted.
        if (!isHole) allCellCount++;
        cell.InitCellObj(key, row, col, isHole ? CellType.Blank : CellType.Normal);
        return cell;
    }

    public void InitGrid()
    {
        startPoints.Clear();
        for (var row = 0; row < DataManage.iGridHeight; row++)
        {
            for (var col = 0; col < DataManage.iGridWidth; col++)
            {
                var grid = InstantiateGridl(row, col);
                grid.InitGridObj(row, col);
                GameManager.Instance.SetGridObj(grid.point, grid);
                // Rows are walked from 0 upwards, which gives the list its order.
                if (grid.isStartPoint) startPoints.Add(grid.point);
            }
        }
        // A second pass, so that all grid objects are registered before any of them sets up its
        // transfer or bird end.
        foreach (var grid in GameManager.Instance.gridObjs)
        {
            grid!.CheckBirdEndPoint();
            grid.InitTransfer();
        }
        RefreshGrid();
    }

    public GridObj InstantiateGridl(int row, int col) => Place<GridObj>("Scenes/Game/GridItems/GridObj", GameManager.Instance.GridParent, row, col);

    /// <summary>Draws grass and water anew.</summary>
    public void RefreshGrid()
    {
        foreach (var grid in GameManager.Instance.gridObjs) grid!.InitRefresh();
    }

    public int GetGridCountByType(GoalType goalType)
    {
        var count = 0;
        // Counts afresh on each call, so the result follows changes of goalType; with no such grid
        // object it is 0.
        foreach (var grid in GameManager.Instance.gridObjs)
            if (grid!.goalType == goalType) count++;
        return count;
    }

    /// <summary>Hides pieces in the squares through which they enter and leave the board.</summary>
    private static void InitGameMask(SceneObject cellParent)
    {
        var mask = new SceneObject("GameMaskLayer", cellParent).Add<SpriteMask>();
        (mask.FromOrder, mask.ToOrder) = (FirstPieceOrder, LastPieceOrder);
        foreach (var grid in GameManager.Instance.gridObjs)
        {
            // An entry or transfer exit hides the square one step up, a transfer entrance the one
            // one step down. A place that is both adds two squares.
            if (grid!.isStartPoint || grid.isTransferOutPoint) mask.Areas.Add(SquareAt(grid.point.Step(FIND_DIR.UP)));
            if (grid.isTransferInPoint) mask.Areas.Add(SquareAt(grid.point.Step(FIND_DIR.DOWN)));
        }
    }

    private static SKRect SquareAt(Point point)
    {
        // Neighbours overlap by a hair, or their edges would let a line of the pieces through.
        const float half = DataManage.GridVectorSize / 2 + 0.002f;
        var (x, y) = (GameManager.GetPositionByRowCol(point).X, GameManager.GetPositionByRowCol(point).Y);
        return new SKRect(x - half, y - half, x + half, y + half);
    }

    private static T Place<T>(string template, SceneObject parent, int row, int col) where T : PoolObject
    {
        // The template must carry a T, or the cast throws. The object comes back placed and named,
        // such as "-2_5" at the end, but its own Init call is left to the caller.
        var made = (T)SceneObjectPool.GetPoolObject(template, parent);
        made.Object.LocalPosition = GameManager.GetPositionByRowCol(row, col);
        made.Object.Name += $"-{row}_{col}";
        return made;
    }
}
