using SkiaSharp;

namespace Engine;

/// <summary>Colours all particles below that have no colour of their own, so that one effect serves every kind of piece.</summary>
public sealed class EffectColour : Component
{
    /// <summary>Taken over when the particles start.</summary>
    public SKColor Colour { get; set; } = SKColors.White;
}
