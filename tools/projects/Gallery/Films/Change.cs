using SkiaSharp;

namespace Gallery;

/// <summary>A drawing that is another one than a step before.</summary>
/// <param name="Area">In pixels; empty beside the screen.</param>
internal sealed record Change(string What, Trace Trace, SKRect Area);
