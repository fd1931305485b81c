namespace Game;

/// <summary>What a speaker looks like while saying a line.</summary>
public enum RoleFace { None = -1, Normal, Happy, LoseHope, Shocked }
