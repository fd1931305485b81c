namespace Game;

/// <summary>Triggers that the looks of special pieces know.</summary>
public enum ItemAnimState
{
    Create, FallEnd, Explode, CreateTake, Slow
}
