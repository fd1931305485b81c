namespace Gallery;

/// <summary>Something that changed from one picture to the next.</summary>
/// <param name="What">One of the words in Meant.txt.</param>
/// <param name="Name">The names of the thing and of all that it lies in.</param>
/// <param name="Size">Part of the screen that changed.</param>
internal sealed record Snap(string What, string Name, float Time, float Size, string Picture);
