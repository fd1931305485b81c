using SkiaSharp;

namespace Engine;

/// <summary>How a run of letters differs from the text around it.</summary>
internal readonly record struct TextStyle(float Size, SKColor? Colour, bool Bold, bool Italic);
