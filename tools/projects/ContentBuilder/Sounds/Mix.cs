/*
 * Adds the scaled sound onto the target in place, in whole vectors first and then sample by
 * sample.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace ContentBuilder;

/// <summary>Adds one sound to another, many samples at a time.</summary>
internal static class Mix
{
    public static void Add(ReadOnlySpan<float> sound, Span<float> target, float strength = 1)
    {
        // Throws if the target is shorter than the sound; a longer one keeps its end unchanged.
        target = target[..sound.Length];
        var wideSound = MemoryMarshal.Cast<float, Vector<float>>(sound);
        var wideTarget = MemoryMarshal.Cast<float, Vector<float>>(target);
        for (var i = 0; i < wideTarget.Length; i++)
            wideTarget[i] += wideSound[i] * strength;
        // The rest that fills no vector: with 8 floats in each, 19 samples leave 16 to 18.
        for (var i = wideTarget.Length * Vector<float>.Count; i < target.Length; i++)
            target[i] += sound[i] * strength;
    }
}
