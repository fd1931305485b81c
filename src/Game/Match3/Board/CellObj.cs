namespace Game;

/// <summary>The floor of one place on the board, or a hole. Every blast and every side hit comes here first and is passed on.</summary>
public sealed partial class CellObj : PoolObject
{
    private readonly List<int> explodeIndexList = [];

    /// <summary>What enters the board here, if the level says so.</summary>
    public readonly List<CellItemInfo> cellItemInfos = [];

    public SpriteRenderer image => Get<SpriteRenderer>()!;
    public Collider boxCollider => Get<Collider>()!;

    public CellType cellType;
    public Point point;
    public string key = "";

    public void InitCellObj(string key, int row, int col, CellType cellType)
    {
        (this.key, point, this.cellType) = (key, new Point(row, col), cellType);
        InitAsset();
        InitData();
    }

    public void InitAsset()
    {
        var look = ItemManager.CheckIsMonsterCol(point.col) ? "game_underframe_lit_" : "game_underframe_";
        image.Sprite = Sprites.Find(look + ((point.row + point.col) % 2 == 0 ? "1" : "2"));
        image.Enabled = boxCollider.Enabled = cellType == CellType.Normal;
    }

    public void InitData()
    {
        explodeIndexList.Clear();
        InitCellItemInfo();
    }

    /// <summary>Reads texts such as "Bird:8#@:92".</summary>
    public void InitCellItemInfo()
    {
        cellItemInfos.Clear();
        if (LevelDataManage.Instance.itemInfo?[point.row, point.col] is not { } text || text == "@") return;
        var last = 0;
        foreach (var part in text.Split('#'))
        {
            var fields = part.Split(':');
            if (fields.Length < 2)
            {
                cellItemInfos.Add(new CellItemInfo(fields[0], 0, 0, 0));
                last = 0;
                continue;
            }
            var chance = int.Parse(fields[1]);
            cellItemInfos.Add(new CellItemInfo(fields[0], chance, last <= 0 ? 0 : last + 1, last + chance));
            last += chance;
        }
    }

    public bool IsNull() => cellType == CellType.Blank;

    /// <summary>Pieces fall through this hole.</summary>
    public bool IsCanPenetrate() => CellsRow.Get(key).isPenetrate;

    /// <summary>The monster of a fight takes hits on cells that are holes for pieces.</summary>
    public void ChangeCellPVEMode(bool isPVE) => boxCollider.Enabled = isPVE;

    /// <summary>The finger rests on the cell.</summary>
    public void OnTouchCell()
    {
        if (GameManager.Instance.GetTopObj(point) is { } top && top.OnTapItem()) return;
        if (GetItemObj() is not { } item) return;
        item.touch.SelectItemAni(true);
        item.touch.PlayTouch();
        GameManager.Instance.cellLight.LocalPosition = Object.LocalPosition;
        GameManager.Instance.cellLight.SetActive(true);
    }

    public void OnStopTouch()
    {
        GameManager.Instance.cellLight.SetActive(false);
        if (GetItemObj() is not { } item) return;
        item.touch.SelectItemAni(false);
        item.touch.EndTouch();
    }

    public ItemObj? GetItemObj() => GameManager.Instance.GetItem(point);

    /// <summary>Off the board, or a hole.</summary>
    public static bool CheckSubNull(int col, int row) => DataManage.CheckPointIsNull(row, col) || GameManager.Instance.IsNullCell(new Point(row, col));
}
