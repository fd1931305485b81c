namespace Game;

/// <summary>What lies on the floor, under a piece.</summary>
public enum GridItemType
{
    None, Grass, GrassY, Water
}
