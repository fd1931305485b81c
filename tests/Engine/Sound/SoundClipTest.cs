/*
 * Saves generated 16-bit samples as a clip, loads the file again and compares the samples second
 * by second, then cuts off the last byte and expects loading to refuse the rest.
 */
namespace Engine.Tests;

public sealed class SoundClipTest
{
    /// <summary>Silence, a wave, noise and both extremes come back as they were, also over the end of a second.</summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(1, 500)]
    [InlineData(2, SoundClip.Rate)]
    [InlineData(2, SoundClip.Rate * 2 + 7)]
    public void EverySampleComesBackAsItWas(int channels, int length)
    {
        var random = new Random(1);
        var samples = new short[length * channels];
        // Blocks of 100 samples take turns: 0 to 99 are silence, 100 to 199 a wave, 200 to 299
        // noise, 300 to 399 jump between the extremes. Sample 450 gives 450 / 100 % 4 = 0, silence
        // again.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (i / 100 % 4) switch { 0 => 0, 1 => (short)(20000 * Math.Sin(i * 0.05)), 2 => (short)random.Next(short.MinValue, short.MaxValue + 1), _ => i % 2 == 0 ? short.MinValue : short.MaxValue };
        var file = Path.GetTempFileName();
        new SoundClip("a", channels, samples).Save(file);

        var clip = SoundClip.Load("a", file);
        Assert.Equal((channels, (float)length / SoundClip.Rate), (clip.Channels, clip.Length));
        Assert.Equal(samples, Enumerable.Range(0, clip.Seconds).SelectMany(second => clip.Second(second).ToArray()));

        File.WriteAllBytes(file, File.ReadAllBytes(file)[..^1]);
        Assert.Throws<InvalidDataException>(() => SoundClip.Load("a", file));
        File.Delete(file);
    }
}
