using SkiaSharp;

namespace ContentBuilder;

/// <summary>One effect on what an element draws, and how far it reaches beyond it.</summary>
internal readonly record struct EffectLayer(SKPaint Paint, float Reach);
