namespace Game;

/// <summary>How much a hit on a cell helps one goal, and what would be hit there.</summary>
public readonly record struct PlaneTargetObj(TargetType TargetType, int Score);
