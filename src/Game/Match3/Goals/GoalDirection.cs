namespace Game;

/// <summary>How the pieces of a match lie.</summary>
public enum GoalDirection
{
    Horizontal, Vertical, Shaped
}
