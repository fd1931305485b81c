using SkiaSharp;

namespace Engine;

/// <summary>What an atlas file says about one of its sprites; <see cref="Sprite"/> explains each value.</summary>
public sealed record SpriteEntry(
    string Name, int Page, SKRectI Source, SKRect Bounds, Vector2 Size, Vector2 Pivot, Border Border);
