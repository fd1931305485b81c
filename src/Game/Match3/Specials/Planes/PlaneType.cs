namespace Game;

/// <summary>Whether a paper plane flies alone or carries another special piece.</summary>
public enum PlaneType
{
    Single, Combo
}
