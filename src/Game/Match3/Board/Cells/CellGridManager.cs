/*
 * Sets up the floor cells and grid objects of a level and hides pieces outside their entrances and
 * exits. InitManager runs the steps in the order they depend on: InitCell places and counts the
 * cells, InitGrid places the grid objects and gathers the entry points, and InitGameMask then
 * reads the marks on those objects. All objects come from the pool through Place and are
 * registered with GameManager, whose collections the later passes walk.
 */
using SkiaSharp;

namespace Game;

/// <summary>Lays the two lower layers of the board: the floor with its frame, and what lies on it.</summary>
public sealed class CellGridManager : LevelComponent<CellGridManager>
{
    /// <summary>Only pieces are drawn in these orders.</summary>
    private const int FirstPieceOrder = 90, LastPieceOrder = 300;

    /// <summary>Where new pieces enter, the lower rows first.</summary>
    public readonly List<Point> StartPoints = [];

    /// <summary>Cells that are no holes.</summary>
    public int AllCellCount;

    /// <summary>
    /// AllCellCount goes back to 0 only here, while InitGrid clears StartPoints itself; a repeated
    /// InitCell on its own would count the cells twice.
    /// </summary>
    public void InitManager(SceneObject cellParentObj)
    {
        AllCellCount = 0;
        InitCell();
        InitGrid();
        InitGameMask(cellParentObj);
    }

    public void InitCell()
    {
        // Reads one cell id for each place, so the level's table must be at least as large as the
        // grid.
        for (var row = 0; row < DataManage.GridHeight; row++)
            for (var col = 0; col < DataManage.GridWidth; col++)
                GameManager.Instance.SetCellObj(new Point(row, col), InstantiateCell(row, col, LevelCell.GetCellKeyByID(LevelDataManage.Instance.Cell[row, col])));
        foreach (var cell in GameManager.Instance.CellObjs) cell!.InitBorder();
        GameManager.Instance.CellParent.Get<Still>()!.Refresh();
    }

    public CellObj InstantiateCell(int row, int col, string key)
    {
        var cell = Place<CellObj>("Scenes/Game/CellItems/CellObj", GameManager.Instance.CellParent, row, col);
        var isHole = CellsRow.Get(key).IsNull;
        // Holes are left out of the count but still get an object, which CellObj keeps without
        // picture or collider.
        if (!isHole) AllCellCount++;
        cell.InitCellObj(key, row, col, isHole ? CellType.Blank : CellType.Normal);
        return cell;
    }

    public void InitGrid()
    {
        StartPoints.Clear();
        for (var row = 0; row < DataManage.GridHeight; row++)
        {
            for (var col = 0; col < DataManage.GridWidth; col++)
            {
                var grid = InstantiateGrid(row, col);
                grid.InitGridObj(row, col);
                GameManager.Instance.SetGridObj(grid.Point, grid);
                // Read only after InitGridObj has set up the object. Going from row 0 upwards puts
                // the lower rows first.
                if (grid.IsStartPoint) StartPoints.Add(grid.Point);
            }
        }
        // Waits for the first loop to finish, so transfers and bird ends are set up with the whole
        // grid registered.
        foreach (var grid in GameManager.Instance.GridObjs)
        {
            grid!.CheckBirdEndPoint();
            grid.InitTransfer();
        }
        RefreshGrid();
    }

    public GridObj InstantiateGrid(int row, int col) => Place<GridObj>("Scenes/Game/GridItems/GridObj", GameManager.Instance.GridParent, row, col);

    /// <summary>Draws grass and water anew.</summary>
    public void RefreshGrid()
    {
        foreach (var grid in GameManager.Instance.GridObjs) grid!.InitRefresh();
    }

    public int GetGridCountByType(GoalType goalType)
    {
        // Nothing is cached: each call walks the whole grid, which must have been filled by
        // InitGrid.
        var count = 0;
        foreach (var grid in GameManager.Instance.GridObjs)
            if (grid!.GoalType == goalType) count++;
        return count;
    }

    /// <summary>Hides pieces in the squares through which they enter and leave the board.</summary>
    private static void InitGameMask(SceneObject cellParent)
    {
        var mask = new SceneObject("GameMaskLayer", cellParent).Add<SpriteMask>();
        (mask.FromOrder, mask.ToOrder) = (FirstPieceOrder, LastPieceOrder);
        foreach (var grid in GameManager.Instance.GridObjs)
        {
            // Pieces appear from above at an entry or transfer exit and vanish downwards at a
            // transfer entrance, so the covered square lies on that side. One place can add both.
            if (grid!.IsStartPoint || grid.IsTransferOutPoint) mask.Areas.Add(SquareAt(grid.Point.Step(FindDir.Up)));
            if (grid.IsTransferInPoint) mask.Areas.Add(SquareAt(grid.Point.Step(FindDir.Down)));
        }
    }

    // Neighbours overlap by a hair, or their edges would let a line of the pieces through.
    private static SKRect SquareAt(Point point) => StaticFuns.GetRectByVecSize(GameManager.GetPositionByRowCol(point), new Vector2(DataManage.GridVectorSize + 0.004f));

    private static T Place<T>(string template, SceneObject parent, int row, int col) where T : PoolObject
    {
        // The cast throws if the template holds another type than T. Position and name are set
        // here; the caller still has to initialise the object.
        var made = (T)SceneObjectPool.GetPoolObject(template, parent);
        made.Object.LocalPosition = GameManager.GetPositionByRowCol(row, col);
        made.Object.Name += $"-{row}_{col}";
        return made;
    }
}
