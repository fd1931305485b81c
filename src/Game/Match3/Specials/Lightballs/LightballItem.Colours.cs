namespace Game;

/// <summary>Which pieces a ball of light takes, and in which order.</summary>
public partial class LightballItem
{
    /// <summary>The colour with most pieces that no other ball is taking already.</summary>
    public MatchType FindMaxMatch()
    {
        var (found, most) = (MatchType.None, 0);
        for (var colour = MatchType.Red; colour <= MatchType.Pink; colour++)
        {
            var count = GetAllMatchCount(colour);
            if (count > most && !GameManager.Instance.GetLightballLineMatchType().Contains(colour)) (found, most) = (colour, count);
        }
        return found;
    }

    /// <summary>Pieces of the colour that no ray holds yet.</summary>
    public int GetAllMatchCount(MatchType matchType)
    {
        var count = 0;
        foreach (var item in GameManager.Instance.ItemObjs)
            if (IsTarget(item, matchType, ExplodeType.Lightball)) count++;
        return count;
    }

    /// <summary>There are pieces of the colour, if only ones that still fall.</summary>
    public bool IsCanMatch(MatchType matchType)
    {
        foreach (var item in GameManager.Instance.ItemObjs)
            if (IsTarget(item, matchType, ExplodeType.Simple)) return true;
        return false;
    }

    /// <summary>From the ball to the farthest piece of the colour.</summary>
    public float GetMaxDistance(MatchType matchType)
    {
        var distance = 0f;
        foreach (var item in GameManager.Instance.ItemObjs)
            if (IsTarget(item, matchType, ExplodeType.Lightball)) distance = Math.Max(distance, GetDistance(item!));
        return distance;
    }

    /// <summary>How long a ray to a piece so far away is seen: it grows, stands a little and draws itself in.</summary>
    public static float GetLineTimeByDistance(float distance) => distance / DataManage.SpeedLightballLine * 2 + DataManage.TimeLightballLineDelay;

    /// <summary>The next piece of the colour: from the fullest column, and there from below.</summary>
    public ItemObj? FindExplodeItem()
    {
        ItemObj? found = null;
        foreach (var item in GameManager.Instance.ItemObjs)
        {
            if (!IsTarget(item, FindMatchType, ExplodeType.Lightball)) continue;
            item!.CurrRowCount = GetItemRowCount(item);
            if (found is null || item.CurrRowCount > found.CurrRowCount) found = item;
        }
        return found;
    }

    /// <summary>Plain and special pieces in the column of a piece, itself included.</summary>
    public static int GetItemRowCount(ItemObj itemObj)
    {
        var count = 1;
        for (var row = 0; row < DataManage.GridHeight; row++)
            if (GameManager.Instance.GetItemObj(row, itemObj.Point.Col) is { } item && item != itemObj && (item.IsMatchItem(false) || item.IsSpecialItem())) count++;
        return count;
    }

    private bool IsTarget(ItemObj? item, MatchType colour, ExplodeType hit) =>
        item is not null && item.GetMatchType() == colour && item.IsMatchItem(false) && item.IsCanExplodeBySkill(hit) && IsCanChange(item);

    /// <summary>What lies under a cover can't become a special piece.</summary>
    private bool IsCanChange(ItemObj item) => CreatePatternType == PatternType.None || !item.IsHaveTopLock();

    private float GetDistance(ItemObj item) => Vector2.Distance(GetViewPosition(), GameManager.GetPositionByRowCol(item.Point));
}
