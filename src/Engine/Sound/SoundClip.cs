using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// A baked sound: 16-bit samples at 44,100 a second, channels interleaved. It is packed without loss, second by second, and unpacked while
/// it plays, so that music needs next to no memory.
/// </summary>
public sealed class SoundClip
{
    public const int Rate = 44100;

    public const string Extension = ".sound";

    /// <summary>Raised whenever the layout of the file changes.</summary>
    public const int Version = 1;

    /// <summary>Version, channels, samples of each channel.</summary>
    private const int HeaderSize = 3 * sizeof(int);

    /// <summary>Header, where each second ends, and the packed seconds, as they stand in the file.</summary>
    private readonly ReadOnlyMemory<byte> bytes;

    private readonly int length;
    private short[] unpacked = [];
    private int unpackedSecond = -1;

    /// <param name="samples">As many for each channel.</param>
    public SoundClip(string name, int channels, ReadOnlySpan<short> samples) : this(name, Pack(channels, samples)) { }

    private SoundClip(string name, ReadOnlyMemory<byte> bytes)
    {
        Name = name;
        this.bytes = bytes;
        Channels = Number(1);
        length = Number(2);
    }

    public string Name { get; }
    public int Channels { get; }

    /// <summary>In seconds.</summary>
    public float Length => (float)length / Rate;

    /// <summary>How often <see cref="Second"/> has something to give.</summary>
    public int Seconds => SecondsIn(length);

    /// <summary>Maps a baked sound into memory; what is packed there is read from disk when it first sounds.</summary>
    public static SoundClip Load(string name, string file)
    {
        var bytes = new MappedFile(file).Memory;
        var numbers = MemoryMarshal.Cast<byte, int>(bytes.Span);
        if (numbers.Length < 3 || numbers[0] != Version || numbers[1] is not (1 or 2) || numbers[2] < 0
            || numbers.Length < 3 + SecondsIn(numbers[2]) || (numbers[2] > 0 ? numbers[2 + SecondsIn(numbers[2])] : HeaderSize) != bytes.Length)
            throw new InvalidDataException($"{file} is not a baked sound");
        return new SoundClip(name, bytes);
    }

    public void Save(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // A game that is running keeps the old file mapped: replace it, never write into it.
        var unfinished = file + ".new";
        File.WriteAllBytes(unfinished, bytes.Span);
        File.Move(unfinished, file, overwrite: true);
    }

    /// <summary>The samples of one second, the last of which may be shorter. They hold until another one is asked for; short sounds keep theirs.</summary>
    public ReadOnlySpan<short> Second(int index)
    {
        var count = Math.Min(Rate, length - index * Rate) * Channels;
        if (index != unpackedSecond)
        {
            if (unpacked.Length < count) unpacked = new short[count];
            var start = index == 0 ? HeaderSize + Seconds * sizeof(int) : Number(2 + index);
            Unpack(bytes[start..Number(3 + index)].ToArray(), unpacked.AsSpan(0, count), Channels);
            unpackedSecond = index;
        }
        return unpacked.AsSpan(0, count);
    }

    private static int SecondsIn(int length) => (length + Rate - 1) / Rate;

    private int Number(int index) => MemoryMarshal.Read<int>(bytes.Span[(index * sizeof(int))..]);

    private static byte[] Pack(int channels, ReadOnlySpan<short> samples)
    {
        var length = samples.Length / channels;
        var seconds = SecondsIn(length);
        var file = new MemoryStream();
        Span<int> header = [Version, channels, length, .. new int[seconds]];
        file.Write(MemoryMarshal.AsBytes(header));
        for (var second = 0; second < seconds; second++)
        {
            var start = second * Rate * channels;
            using (var deflate = new DeflateStream(file, CompressionLevel.Optimal, leaveOpen: true))
                deflate.Write(Differ(samples.Slice(start, Math.Min(Rate * channels, samples.Length - start)), channels));
            header[3 + second] = (int)file.Length;
        }
        file.Position = 0;
        file.Write(MemoryMarshal.AsBytes(header));
        return file.ToArray();
    }

    /// <summary>
    /// What is left of a wave that goes on as it did just before is small. All low bytes come first, then the high ones, which are mostly 0.
    /// The second channel is told by its difference from the first.
    /// </summary>
    private static byte[] Differ(ReadOnlySpan<short> samples, int channels)
    {
        var count = samples.Length / channels;
        var differences = new byte[samples.Length * 2];
        for (var channel = 0; channel < channels; channel++)
        {
            int last = 0, slope = 0;
            for (var i = 0; i < count; i++)
            {
                var sample = (short)(samples[i * channels + channel] - (channel == 1 ? samples[i * channels] : 0));
                var difference = (short)(sample - last - slope);
                (slope, last) = (sample - last, sample);
                // Small numbers of either sign have an empty high byte.
                var folded = (ushort)((difference << 1) ^ (difference >> 15));
                (differences[channel * count + i], differences[samples.Length + channel * count + i]) = ((byte)folded, (byte)(folded >> 8));
            }
        }
        return differences;
    }

    private static void Unpack(byte[] packed, Span<short> samples, int channels)
    {
        var count = samples.Length / channels;
        var differences = new byte[samples.Length * 2];
        using (var deflate = new DeflateStream(new MemoryStream(packed), CompressionMode.Decompress)) deflate.ReadExactly(differences);
        for (var channel = 0; channel < channels; channel++)
        {
            int last = 0, slope = 0;
            for (var i = 0; i < count; i++)
            {
                var folded = differences[channel * count + i] | differences[samples.Length + channel * count + i] << 8;
                var sample = (short)(last + slope + ((folded >> 1) ^ -(folded & 1)));
                (slope, last) = (sample - last, sample);
                samples[i * channels + channel] = (short)(sample + (channel == 1 ? samples[i * channels] : 0));
            }
        }
    }
}
