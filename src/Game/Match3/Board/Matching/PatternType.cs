namespace Game;

/// <summary>The shape of a match, which decides the special piece it makes.</summary>
public enum PatternType
{
    None, Simple, Plane, Vertical, Horizontal, TShaped, LShaped, Lightball, Combo
}
