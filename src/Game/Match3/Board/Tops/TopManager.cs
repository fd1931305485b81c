/*
 * Builds the covers of a level and the pools that ice cakes of one group share. InitTop goes in
 * stages: holders first, then their covers, then the pools, then a redraw. GameManager keeps the
 * holders, and the queries and RefreshTop go through them there, while the pools are kept here.
 * RefreshTop also runs when a holder drops its cover, as its neighbours may then look different.
 */
namespace Game;

/// <summary>The covers over the pieces.</summary>
public sealed class TopManager : LevelComponent<TopManager>
{
    public const string Folder = "Scenes/Game/TopItems/";

    /// <summary>What the ice cakes still wait for, one for each block of covers.</summary>
    public readonly List<IceCakePool> IceCakePools = [];

    public void InitManager() => InitTop();

    public void InitTop()
    {
        var level = LevelDataManage.Instance;
        for (var row = 0; row < DataManage.GridHeight; row++)
        {
            for (var col = 0; col < DataManage.GridWidth; col++)
            {
                var text = level.Top[row, col];
                var holder = InstantiateItem(row, col, LevelCell.GetTopKeyByID(text), LevelCell.GetTopLevelByID(text),
                    LevelCell.GetTopCountByID(text), LevelCell.GetTopGroupByID(text));
                GameManager.Instance.SetTopObj(new Point(row, col), holder);
            }
        }
        // Sets TopsKey, by which the ice cakes are picked out below, so the pools can't be built
        // before this.
        foreach (var holder in GameManager.Instance.TopObjs) holder!.InitTopItem();
        // Pools from an earlier call would otherwise be found by group before the new ones.
        IceCakePools.Clear();
        // Ice cakes with the same group number share one pool: three covers of group 1 and two of
        // group 2 give two pools.
        foreach (var block in GameManager.Instance.TopObjs.Cast<TopItemObj>().Where(static holder => holder.CheckKeyIsIceCake()).GroupBy(static holder => holder.Group))
            IceCakePools.Add(InitIceCakePool([.. block]));
        // Comes last, when the covers that may look at their neighbours are all there.
        RefreshTop();
    }

    /// <summary>Draws covers anew that look different beside others.</summary>
    public static void RefreshTop()
    {
        // Passes over holders without a cover.
        foreach (var holder in GameManager.Instance.TopObjs) holder?.TopItem?.RefreshSprites();
    }

    public TopItemObj InstantiateItem(int row, int col, string key, int level, int count, int group)
    {
        // The holder comes from the pool and may have served before, so Init sets its place, key
        // and numbers anew.
        var holder = (TopItemObj)SceneObjectPool.GetPoolObject(Folder + "TopItemObj", GameManager.Instance.TopParent);
        holder.Object.LocalPosition = GameManager.GetPositionByRowCol(row, col);
        holder.Object.Name += $"-{row}_{col}";
        holder.Init(row, col, key, level, count, group);
        return holder;
    }

    /// <summary>An effect over the board, for some seconds.</summary>
    /// <param name="effect">Path in the folder of covers.</param>
    public static void ShowFX(string effect, Vector2 at, float time)
    {
        var shown = SceneObjectPool.GetPoolObject(Folder + effect, GameManager.Instance.FXParent);
        shown.Object.LocalPosition = at;
        // Hands the effect back after the given time, so callers need not keep hold of it.
        SceneObjectPool.DestroyPoolObject(shown, time);
    }

    /// <summary>An ice cake waits for pieces of this colour.</summary>
    public bool CheckIceCakeMatchType(string key)
    {
        // The level of an ice cake is its colour less one: a piece whose MatchType has the value 3
        // is wanted by covers of level 2.
        var colour = ItemsRow.Get(key).MatchType;
        foreach (var holder in GameManager.Instance.TopObjs)
            if (holder is { TopsKey: TopItemType.IceCake } && (MatchType)holder.Level + 1 == colour) return true;
        return false;
    }

    /// <summary>
    /// Gives null when no ice cake of this group was on the board at InitTop.
    /// </summary>
    public IceCakePool? GetIceCakePoolByGroup(int group) => IceCakePools.Find(pool => pool.Group == group);

    public static bool CheckPointIsIceCake(Point point) => GameManager.Instance.GetTopObj(point) is { } top && top.CheckKeyIsIceCake();

    private static IceCakePool InitIceCakePool(TopItemObj[] covers)
    {
        var pool = SceneObjectPool.CreateObject(Folder + "IceCakeItem/IceCakePool", GameManager.Instance.TopParent).Get<IceCakePool>()!;
        pool.InitData(covers);
        return pool;
    }
}
