namespace Game;

/// <summary>The eight cells around one.</summary>
public enum FIND_DIR
{
    UP, DOWN, RIGHT, LEFT, LEFT_UP, LEFT_DOWN, RIGHT_UP, RIGHT_DOWN
}
