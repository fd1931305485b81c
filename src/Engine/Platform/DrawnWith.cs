namespace Engine;

/// <summary>What draws a window.</summary>
public enum DrawnWith
{
    /// <summary>A graphics card where there is one, otherwise memory.</summary>
    Fastest,

    Memory,

    /// <summary>OpenGL wherever it works, also where the processor has to stand in for the card.</summary>
    OpenGl,
}
