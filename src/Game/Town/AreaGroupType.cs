namespace Game;

/// <summary>What a step of building up the town works on.</summary>
public enum AreaGroupType
{
    Ruins, Areas
}
