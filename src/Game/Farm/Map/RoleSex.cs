namespace Game;

/// <summary>For whom a place is; <see cref="Agender"/> stands for everybody.</summary>
public enum RoleSex { Agender, Woman, Man }
