namespace Engine;

/// <summary>Ground that is pulled about, such as a map: the particles below it stay where they are on it, and not on the screen.</summary>
public sealed class EffectGround : Component;
