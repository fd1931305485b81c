namespace Game;

/// <summary>The way in which a piece falls into a cell.</summary>
public enum FallType
{
    FallLeft = -1,
    FallNormal = 0,
    FallRight = 1,
    FlyEnd = 2
}
