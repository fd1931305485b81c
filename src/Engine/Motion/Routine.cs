namespace Engine;

/// <summary>A running routine.</summary>
public sealed class Routine;
