using System.Runtime.InteropServices;

namespace ContentBuilder;

/// <summary>Writes samples as a plain 16-bit wave file, which the game maps into memory as it is.</summary>
internal static class WaveFile
{
    private const int HeaderSize = 44;

    public static void Write(string file, short[] samples, int channels)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // A game that is running keeps the old file mapped: replace it, never write into it.
        string unfinished = file + ".new";
        using (var writer = new BinaryWriter(File.Create(unfinished)))
        {
            int size = samples.Length * sizeof(short);
            writer.Write("RIFF"u8);
            writer.Write(HeaderSize - 8 + size);
            writer.Write("WAVEfmt "u8);
            writer.Write(16);
            writer.Write((short)1);
            writer.Write((short)channels);
            writer.Write(NoteSynth.Rate);
            writer.Write(NoteSynth.Rate * channels * sizeof(short));
            writer.Write((short)(channels * sizeof(short)));
            writer.Write((short)16);
            writer.Write("data"u8);
            writer.Write(size);
            writer.Write(MemoryMarshal.AsBytes(samples.AsSpan()));
        }
        File.Move(unfinished, file, overwrite: true);
    }
}
