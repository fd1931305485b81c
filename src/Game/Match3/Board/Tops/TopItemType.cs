namespace Game;

/// <summary>What covers a piece; the names stand in the level files.</summary>
public enum TopItemType
{
    N, Honey, Chain, IceCake, Tile
}
