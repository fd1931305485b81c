namespace Engine;

/// <summary>The four edges of a nine-sliced picture that keep their width while its middle stretches, in design pixels.</summary>
public readonly record struct Border(float Left, float Top, float Right, float Bottom)
{
    public bool IsEmpty => this == default;
}
