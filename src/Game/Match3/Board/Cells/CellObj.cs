namespace Game;

/// <summary>The floor of one place on the board, or a hole. Every blast and every side hit comes here first and is passed on.</summary>
public sealed partial class CellObj : PoolObject
{
    private readonly List<int> explodeIndexList = [];

    /// <summary>What enters the board here, if the level says so.</summary>
    public readonly List<CellItemInfo> CellItemInfos = [];

    public SpriteRenderer Image => Get<SpriteRenderer>()!;
    public Collider BoxCollider => Get<Collider>()!;

    public CellType CellType;
    public Point Point;
    public string CellKey = "";

    public void InitCellObj(string key, int row, int col, CellType cellType)
    {
        (CellKey, Point, CellType) = (key, new Point(row, col), cellType);
        InitAsset();
        InitData();
    }

    public void InitAsset()
    {
        var look = ItemManager.CheckIsMonsterCol(Point.Col) ? "game_underframe_lit_" : "game_underframe_";
        Image.Sprite = Sprites.Find(look + ((Point.Row + Point.Col) % 2 == 0 ? "1" : "2"));
        Image.Enabled = BoxCollider.Enabled = CellType == CellType.Normal;
    }

    public void InitData()
    {
        explodeIndexList.Clear();
        InitCellItemInfo();
    }

    /// <summary>Reads texts such as "Bird:8#@:92".</summary>
    public void InitCellItemInfo()
    {
        CellItemInfos.Clear();
        if (LevelDataManage.Instance.ItemInfo?[Point.Row, Point.Col] is not { } text || text == "@") return;
        var last = 0;
        foreach (var part in text.Split('#'))
        {
            var fields = part.Split(':');
            if (fields.Length < 2)
            {
                CellItemInfos.Add(new CellItemInfo(fields[0], 0, 0, 0));
                last = 0;
                continue;
            }
            var chance = int.Parse(fields[1]);
            CellItemInfos.Add(new CellItemInfo(fields[0], chance, last <= 0 ? 0 : last + 1, last + chance));
            last += chance;
        }
    }

    public bool IsNull() => CellType == CellType.Blank;

    /// <summary>Pieces fall through this hole.</summary>
    public bool IsCanPenetrate() => CellsRow.Get(CellKey).IsPenetrate;

    /// <summary>The monster of a fight takes hits on cells that are holes for pieces.</summary>
    public void ChangeCellPVEMode(bool isPVE) => BoxCollider.Enabled = isPVE;

    /// <summary>The finger rests on the cell.</summary>
    public void OnTouchCell()
    {
        if (GameManager.Instance.GetTopObj(Point) is { } top && top.OnTapItem()) return;
        if (GetItemObj() is not { } item) return;
        item.Touch.SelectItemAni(true);
        item.Touch.PlayTouch();
        GameManager.Instance.CellLight.LocalPosition = Object.LocalPosition;
        GameManager.Instance.CellLight.SetActive(true);
    }

    public void OnStopTouch()
    {
        GameManager.Instance.CellLight.SetActive(false);
        if (GetItemObj() is not { } item) return;
        item.Touch.SelectItemAni(false);
        item.Touch.EndTouch();
    }

    public ItemObj? GetItemObj() => GameManager.Instance.GetItem(Point);

    /// <summary>Off the board, or a hole.</summary>
    public static bool CheckSubNull(int col, int row) => DataManage.CheckPointIsNull(row, col) || GameManager.Instance.IsNullCell(new Point(row, col));
}
