using SkiaSharp;

namespace Gallery;

/// <summary>A thing that changed from one step to the next. Whether anybody saw it, the pixels tell.</summary>
/// <param name="Order">Its place in the order of drawing.</param>
internal sealed record Suspect(string What, string Name, int Order, SKRectI Area, Change[] Parts)
{
    /// <summary>What is larger by so much a moment after it appeared has popped up.</summary>
    private const float Sprouting = 1.3f;

    /// <summary>It has only begun to move or to grow in that step.</summary>
    public bool GoesOn(long step) => What switch
    {
        "jumps" or "resizes" => Parts.All(part => part.Trace.WentOn > step),
        "appears" => Parts.All(static part => SizeOf(part.Trace.Area) > Sprouting * SizeOf(part.Area)),
        _ => false
    };

    private static float SizeOf(SKRect area) => area.Width * area.Height;
}
