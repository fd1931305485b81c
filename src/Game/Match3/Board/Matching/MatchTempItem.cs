namespace Game;

/// <summary>One piece as a search for matches sees it: where it stands, or where it would stand after a swap.</summary>
public sealed class MatchTempItem
{
    private Point? checkPoint;

    public ItemObj ItemObj { get; private set; } = null!;
    public ItemType ItemType { get; private set; }
    public MatchType MatchType { get; private set; }

    /// <summary>A coloured piece that is free to be part of a match.</summary>
    public bool CanMatch { get; private set; }

    /// <summary>The search has already put the piece into a group.</summary>
    public bool IsCheck { get; set; }

    /// <summary>The match makes its special piece here.</summary>
    public bool IsCenter { get; set; }

    public bool IsSpecial => ItemType is ItemType.Lightball or ItemType.Tnt or ItemType.RocketH or ItemType.RocketV or ItemType.Plane;

    public Point GetPoint() => checkPoint ?? ItemObj.Point;

    /// <param name="isSwap">Looks with the looser eyes that a swap has: pieces that still move count.</param>
    public void SetItemObj(ItemObj item, bool isSwap)
    {
        ItemObj = item;
        ItemType = item.GetItemType();
        MatchType = item.GetMatchType();
        CanMatch = item.IsMatchItem(isSwap);
        checkPoint = null;
        IsCheck = IsCenter = false;
    }

    /// <summary>Tries the piece at another place than its own.</summary>
    public void SetPoint(Point point) => checkPoint = point;

    public bool IsFalling() => ItemObj.IsFalling();
}
