namespace Game;

/// <summary>What came of a pet that was put somewhere.</summary>
public enum PetMove { None, Moved, Swapped, Merged }
