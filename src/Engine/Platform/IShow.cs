using SkiaSharp;

namespace Engine;

/// <summary>What a window, a test or a tool drives: steps of 1/60 second, and a picture whenever one is wanted.</summary>
public interface IShow
{
    void Handle(in InputEvent input);

    /// <summary>Advances the game by 1/60 second.</summary>
    void Step();

    /// <summary>Draws the present state over the whole canvas of the given size in pixels.</summary>
    void Draw(SKCanvas canvas, int width, int height);

    /// <summary>Writes down the same.</summary>
    internal void Draw(Recording recording, int width, int height) => Draw(recording.Canvas, width, height);

    /// <summary>True once the game wants to end.</summary>
    bool HasEnded { get; }

    /// <summary>Where in the picture the player writes; null while no text field has the focus. Only then the desktop delivers typed text.</summary>
    SKRect? WritingPlace { get; }
}
