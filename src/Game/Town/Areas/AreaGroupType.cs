namespace Game;

/// <summary>What a step does to its area: it clears something away, or brings something new.</summary>
public enum AreaGroupType { Ruins, Areas }
