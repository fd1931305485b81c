namespace Game;

/// <summary>The eight cells around one.</summary>
public enum FindDir
{
    Up, Down, Right, Left, LeftUp, LeftDown, RightUp, RightDown
}
