using System.Buffers.Binary;

namespace Engine;

/// <summary>A baked sound: 16-bit samples at 44,100 a second, channels interleaved.</summary>
public sealed class SoundClip(string name, int channels, ReadOnlyMemory<byte> samples)
{
    public const int Rate = 44100;

    public const string Extension = ".wav";

    private const int HeaderSize = 44;

    public string Name { get; } = name;
    public int Channels { get; } = channels;
    public ReadOnlyMemory<byte> Samples { get; } = samples;
    public float Length => Samples.Length / 2f / Channels / Rate;

    /// <summary>Maps a baked wave file into memory; samples are read from disk when they first sound.</summary>
    public static SoundClip Load(string name, string file)
    {
        var bytes = new MappedFile(file).Memory;
        var header = bytes.Span;
        if (header.Length < HeaderSize
            || !header[..4].SequenceEqual("RIFF"u8)
            || !header[36..40].SequenceEqual("data"u8)
            || header[22] is not (1 or 2)
            || BinaryPrimitives.ReadInt32LittleEndian(header[24..]) != Rate
            || header[34] != 16
            || BinaryPrimitives.ReadInt32LittleEndian(header[40..]) != header.Length - HeaderSize)
            throw new InvalidDataException($"{file} is not a baked sound");
        return new SoundClip(name, header[22], bytes[HeaderSize..]);
    }
}
