using SkiaSharp;

namespace Engine;

/// <summary>A drawing as it lies in the picture of the screen.</summary>
/// <param name="Area">In pixels, cut to what clip areas let through. Of what flies, only the surroundings of its source.</param>
/// <param name="Opacity">0 to 1, with all groups around it.</param>
public readonly record struct Seen(Renderer Drawing, SKRect Area, float Opacity);
