namespace Engine;

/// <summary>A baked sound: 16-bit samples at 44,100 a second, channels interleaved.</summary>
public sealed class SoundClip(string name, int channels, ReadOnlyMemory<byte> samples)
{
    public const int Rate = 44100;

    public string Name { get; } = name;
    public int Channels { get; } = channels;
    public ReadOnlyMemory<byte> Samples { get; } = samples;
    public float Length => Samples.Length / 2f / Channels / Rate;
}
