namespace Engine;

/// <summary>A running change of some value over time.</summary>
public sealed class Tween;
