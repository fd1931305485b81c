namespace Engine;

/// <summary>How a sound reaches the ears, which are in the middle of what the main camera shows.</summary>
/// <param name="Volume">What the way leaves of it.</param>
/// <param name="Side">From -1, the left, to 1.</param>
internal readonly record struct Hearing(float Volume, float Side)
{
    /// <summary>Units of the world, half a screen, within which a sound is as loud as it is. Twice as far away it has half of that.</summary>
    private const float NearDistance = 5;

    /// <summary>The other ear always hears a little.</summary>
    private const float MostSide = 0.8f;

    /// <param name="place">Null for what is heard everywhere alike.</param>
    public static Hearing Of(SceneObject? place)
    {
        if (place is null || Camera.Main is not { } camera) return new Hearing(1, 0);
        var way = place.Position - camera.Object.Position;
        var distance = Math.Max(way.Length(), NearDistance);
        return new Hearing(NearDistance / distance, MostSide * way.X / distance);
    }
}
