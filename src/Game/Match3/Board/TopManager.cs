/*
 * Gives the cells of the board their cover holders and answers questions about ice cakes. InitTop
 * reads the level text, makes a holder for a cell and hands it to GameManager, and the later
 * queries look the holders up there. A holder exists for an open cell too; whether it carries a
 * cover is settled in InitTopItem.
 */
namespace Game;

/// <summary>The covers over the pieces.</summary>
public sealed class TopManager : LevelComponent<TopManager>
{
    private const string Template = "Scenes/Game/TopItems/TopItemObj";

    /// <summary>What the ice cakes still wait for, one for each block of covers.</summary>
    public readonly List<GoalCounter> iceCakePools = [];

    public void InitManager() => InitTop();

    public void InitTop()
    {
        var level = LevelDataManage.Instance;
        for (var row = 0; row < DataManage.iGridHeight; row++)
        {
            for (var col = 0; col < DataManage.iGridWidth; col++)
            {
                // One text holds key, level, count and group, which LevelCell picks out
                // separately.
                var text = level.top[row, col];
                var holder = InstantiateItem(row, col, LevelCell.GetTopKeyByID(text), LevelCell.GetTopLevelByID(text),
                    LevelCell.GetTopCountByID(text), LevelCell.GetTopGroupByID(text));
                GameManager.Instance.SetTopObj(new Point(row, col), holder);
            }
        }
        // A second pass, so the holders are all registered with GameManager before the first cover
        // is created.
        foreach (var holder in GameManager.Instance.topObjs) holder!.InitTopItem();
    }

    public TopItemObj InstantiateItem(int row, int col, string key, int level, int count, int group)
    {
        var holder = (TopItemObj)SceneObjectPool.GetPoolObject(Template, GameManager.Instance.TopParent);
        holder.Object.LocalPosition = GameManager.GetPositionByRowCol(row, col);
        holder.Object.Name += $"-{row}_{col}";
        holder.Init(row, col, key, level, count, group);
        return holder;
    }

    /// <summary>An ice cake waits for pieces of this colour.</summary>
    public bool CheckIceCakeMatchType(string key)
    {
        // For an ice cake the level names the colour, one lower than in MatchType: level 0 waits
        // for the colour whose value is 1.
        var colour = ItemsRow.Get(key).MatchType;
        foreach (var holder in GameManager.Instance.topObjs)
            if (holder is { topsKey: TopItemType.IceCake } && (MatchType)holder.level + 1 == colour) return true;
        return false;
    }

    /// <summary>
    /// Gives null when no counter has this group.
    /// </summary>
    public GoalCounter? GetIceCakePoolByGroup(int group) => iceCakePools.Find(pool => pool.group == group);

    public static bool CheckPointIsIceCake(Point point) => GameManager.Instance.GetTopObj(point) is { } top && top.CheckKeyIsIceCake();
}
