namespace Game;

/// <summary>A site on the page of the pets: one of those from which they go out, or one where they wait.</summary>
public readonly record struct PetPlace(bool IsDeploy, int Site);
