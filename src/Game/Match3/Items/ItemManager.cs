namespace Game;

/// <summary>Makes all pieces, and knows which of them belong together.</summary>
public sealed partial class ItemManager : LevelComponent<ItemManager>
{
    private const string Template = "Scenes/Game/Items/ItemObj", NoPiece = "K";

    /// <summary>What pieces on the board collect themselves. They add their counters when they are made.</summary>
    public readonly List<GoalCounter> GoalCounters = [];

    public void InitManager() => InitItem();

    /// <summary>Lays out the pieces of the level: first those that it names, then random ones that match none of them.</summary>
    public void InitItem()
    {
        for (var row = 0; row < DataManage.GridHeight; row++)
            for (var col = 0; col < DataManage.GridWidth; col++)
                PlaceGiven(row, col);
        for (var row = 0; row < DataManage.GridHeight; row++)
            for (var col = 0; col < DataManage.GridWidth; col++)
                if (KeyAt(row, col) == DataManage.AnyPiece && !CheckIsMonsterPoint(row, col) && !GameManager.Instance.IsNullCell(new Point(row, col)))
                    Place(row, col, DataManage.AnyPiece, 0, true, 0);
        RefreshItem();
        LevelDataManage.Instance.SavedBoard?.ForgetStates();
    }

    /// <summary>All pieces stand: now they may look at their neighbours.</summary>
    public void RefreshItem()
    {
        foreach (var item in GameManager.Instance.ItemObjs)
        {
            item?.InitRefresh();
            item?.Item.CheckViewVecPVE();
        }
    }

    /// <summary>Makes a piece at a place. Whoever asks for it puts it into the board.</summary>
    /// <param name="key">"@" for a random colour.</param>
    /// <param name="excludeKey">A colour that it must not be.</param>
    /// <param name="noExplode">It must not complete a match.</param>
    public ItemObj InstantiateItem(int row, int col, string key, string excludeKey = "", int level = 0, bool noExplode = false, int group = 0)
    {
        if (key == DataManage.AnyPiece) key = GetRandomItem(row, col, excludeKey, noExplode);
        if (key == "LB" && LightballSuperItem.IsLightballSuper) key = "LBS";
        return Make(row, col, key, level, isMatchCreate: false, group);
    }

    internal static ItemObj Make(int row, int col, string key, int level, bool isMatchCreate, int group)
    {
        var item = SceneObjectPool.GetPoolObject(Template, GameManager.Instance.ItemParent).Get<ItemObj>()!;
        item.Object.LocalPosition = GameManager.GetPositionByRowCol(row, col);
        item.Object.Name = $"ItemObj-{row}_{col}";
        item.Init(row, col, key, level, isMatchCreate, group);
        return item;
    }

    /// <summary>The pieces on the board that belong together. Group 0 is none.</summary>
    public static List<ItemObj> GetListByGroup(int group)
    {
        List<ItemObj> members = [];
        foreach (var item in GameManager.Instance.ItemObjs)
            if (group != 0 && item?.Item.GroupID == group) members.Add(item);
        return members;
    }

    /// <summary>The upper left piece of a group, or null.</summary>
    public static ItemObj? GetGroupMainItem(int group) => GetListByGroup(group).MinBy(static item => (-item.Point.Row, item.Point.Col));

    /// <summary>A group leaves together, as soon as none of its pieces has a layer left.</summary>
    public static void CheckGroupExplodeAll(int group, ExplodeType explodeType)
    {
        var members = GetListByGroup(group);
        if (members.Exists(static item => item.Level > 0)) return;
        foreach (var item in members) item.TryExplode(new ExplodeData(explodeType, default));
    }

    public void CheckItemsArriveEnd(bool isTop)
    {
        foreach (var item in GameManager.Instance.ItemObjs) item?.Item.CheckArriveEnd(isTop);
    }

    private static string KeyAt(int row, int col) => LevelCell.GetItemKeyByID(LevelDataManage.Instance.Obj[row, col]);

    private void PlaceGiven(int row, int col)
    {
        var text = LevelDataManage.Instance.Obj[row, col];
        var key = LevelCell.GetItemKeyByID(text);
        if (CheckIsMonsterPoint(row, col))
        {
            key = nameof(ItemType.Monster);
            GameManager.Instance.GetCellObj(new Point(row, col))!.ChangeCellPVEMode(true);
        }
        else if (GameManager.Instance.IsNullCell(new Point(row, col))) return;
        if (key is not (DataManage.AnyPiece or NoPiece)) Place(row, col, key, LevelCell.GetItemLevelByID(text), false, LevelCell.GetItemGroupByID(text));
    }

    private void Place(int row, int col, string key, int level, bool noExplode, int group) =>
        GameManager.Instance.SetItemObj(new Point(row, col), InstantiateItem(row, col, key, "", level, noExplode, group));
}
