namespace Engine;

/// <summary>A mistake in a content source, told so that an editor can jump to it.</summary>
public sealed class ContentException(string file, int line, string text) : Exception($"{file}:{line}: {text}")
{
    public string File { get; } = file;
    public int Line { get; } = line;
    public string Text { get; } = text;
}
