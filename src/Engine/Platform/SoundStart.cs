namespace Engine;

/// <summary>A clip that was started, and the second at which it began to sound.</summary>
public readonly record struct SoundStart(string Name, float Volume, bool Loop, double Time);
