namespace Game;

/// <summary>One piece as a search for matches sees it: where it stands, or where it would stand after a swap.</summary>
public sealed class MatchTempItem
{
    private Point? checkPoint;

    public ItemObj itemObj { get; private set; } = null!;
    public ItemType itemType { get; private set; }
    public MatchType matchType { get; private set; }

    /// <summary>A coloured piece that is free to be part of a match.</summary>
    public bool canMatch { get; private set; }

    /// <summary>The search has already put the piece into a group.</summary>
    public bool isCheck { get; set; }

    /// <summary>The match makes its special piece here.</summary>
    public bool isCenter { get; set; }

    public bool IsSpecial => itemType is ItemType.Lightball or ItemType.Tnt or ItemType.RocketH or ItemType.RocketV or ItemType.Plane;

    public Point GetPoint() => checkPoint ?? itemObj.point;

    /// <param name="isSwap">Looks with the looser eyes that a swap has: pieces that still move count.</param>
    public void SetItemObj(ItemObj item, bool isSwap)
    {
        itemObj = item;
        itemType = item.GetItemType();
        matchType = item.GetMatchType();
        canMatch = item.IsMatchItem(isSwap);
        checkPoint = null;
        isCheck = isCenter = false;
    }

    /// <summary>Tries the piece at another place than its own.</summary>
    public void SetPoint(Point point) => checkPoint = point;

    public bool IsFalling() => itemObj.IsFalling();
}
