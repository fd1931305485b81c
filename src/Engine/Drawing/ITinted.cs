using SkiaSharp;

namespace Engine;

/// <summary>Whatever has a colour that can be tweened and animated, its opacity included.</summary>
public interface ITinted
{
    SKColor Colour { get; set; }
}
