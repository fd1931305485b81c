/*
 * Bakes sounds and music described in XML and checks them by their samples: pitch, loudness,
 * length and the seam of a loop. Write stores the source in a temporary folder, Bake turns it into
 * files below "out", and Samples or FrequencyOf reads them back through SoundClip, as the game
 * does. Further tests check which sounds are baked again and how mistakes are reported.
 */
namespace ContentBuilder.Tests;

public sealed class SoundBakerTest : IDisposable
{
    private const string Tone = """<instrument name="tone" held="true"><tone attack="0.01"/></instrument>""";

    private readonly string folder = Directory.CreateTempSubdirectory("sounds").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ASeriesSoundsAtItsStepsSoftlyBegunAndEnded()
    {
        // The # in the name is replaced by the place in the series, from 1. Steps are semitones,
        // so 12 is an octave and takes 440 Hz to 880.
        Write("a.xml", Tone + """<sound name="Up#" steps="0 12"><play on="tone">A4:0.5</play></sound>""");
        Bake();

        Assert.Equal(440, FrequencyOf("Up1"), 5.0);
        Assert.Equal(880, FrequencyOf("Up2"), 5.0);
        var samples = Samples("Up1");
        // The cast to int matters, because Math.Abs throws for the lowest short.
        Assert.InRange(Math.Abs((int)samples[0]), 0, 50);
        Assert.InRange(Math.Abs((int)samples[^1]), 0, 50);
        // Loud enough to be heard, yet below the limit of 32767, where the wave would be cut flat.
        Assert.InRange(samples.Max(), 1000, 30000);
    }

    [Theory]
    [InlineData("C3")]
    [InlineData("A4")]
    [InlineData("E5")]
    public void StringsAreInTune(string note)
    {
        Write("a.xml", $"""<instrument name="string"><string decay="3" bright="0.1"/></instrument><sound name="s"><play on="string">{note}:1</play></sound>""");
        Bake();

        var wanted = note switch { "C3" => 130.8, "A4" => 440, _ => 659.3 };
        // A twentieth of a semitone.
        Assert.Equal(wanted, FrequencyOf("s"), wanted * 0.003);
    }

    [Fact]
    public void TheEndOfAMusicLeadsIntoItsBeginning()
    {
        Write("a.xml", Tone + """
            <music name="m" tempo="120" form="A B" room="0.3">
              <track name="t" on="tone" from="C4"/>
              <section name="A" chords="C"><line track="t">1:1 2 3 4</line></section>
              <section name="B" like="A" chords="F G"/>
            </music>
            """);
        Bake();

        var samples = Samples("m");
        // Eight beats at a tempo of 120 last 4 seconds, and two channels double the number of
        // samples. What rings on after the last beat must not lengthen the file.
        Assert.Equal(4 * SoundClip.Rate * 2, samples.Length);
        var largest = 0;
        // The channels alternate, so the previous sample of the same channel is two places back.
        for (var i = 2; i < samples.Length; i++)
            largest = Math.Max(largest, Math.Abs(samples[i] - samples[i - 2]));
        // The step from the last left sample to the first may not exceed the largest step within
        // the music, or the loop would click.
        Assert.InRange(Math.Abs(samples[0] - samples[^2]), 0, largest);
        // The last note still rings there.
        Assert.Contains(samples[..200], sample => Math.Abs((int)sample) > 50);
    }

    [Fact]
    public void OnlyWhatChangedIsBakedAgainAndWhatIsGoneIsRemoved()
    {
        const string Other = """<sound name="Deep/b"><play on="tone">C4:0.1</play></sound>""";
        Write("a.xml", Tone + """<sound name="a"><play on="tone">C4:0.1</play></sound>""" + Other);
        Assert.Equal(2, Bake());
        Assert.Equal(0, Bake());

        Write("a.xml", Tone + """<sound name="a"><play on="tone">D4:0.1</play></sound>""" + Other);
        Assert.Equal(1, Bake());

        // Sound a is gone and the instrument has changed, so the one sound made is Deep/b, whose
        // own text is the same as before.
        Write("a.xml", Tone.Replace("0.01", "0.02") + Other);
        Assert.Equal(1, Bake());
        Assert.False(File.Exists(FileOf("a")));
        Assert.True(File.Exists(FileOf("Deep/b")));
    }

    [Theory]
    [InlineData("""<sound name="a"><play on="tuba">C4</play></sound>""", "no instrument \"tuba\"")]
    [InlineData("""<sound name="a"><play on="tone">C4 H4</play></sound>""", "\"H4\" is no note")]
    [InlineData("""<sound name="a"><play on="tone">1</play></sound>""", "needs chords")]
    [InlineData("""<sound name="a" colour="red"><play on="tone">C4</play></sound>""", "no attribute \"colour\"")]
    [InlineData("""<sound name="a" volume="loud"><play on="tone">C4</play></sound>""", "not a number")]
    [InlineData("""<sound name="../a"><play on="tone">C4</play></sound>""", "no resource path")]
    [InlineData("""<sound name="a"></sound>""", "no notes")]
    [InlineData("""<sound name="a"><play on="tone">C4</play>""", "end tag")]
    [InlineData("""<music name="a" form="A"><track name="t" on="tone"/><section name="A" chords="C"><line track="t">C4:3 | C4:1</line></section></music>""", "full bar")]
    [InlineData("""<music name="a" form="A"><track name="t" on="tone"/><section name="A" chords="C"><line track="t">C4:3</line></section></music>""", "evenly")]
    [InlineData("""<music name="a" form="A"><section name="A" chords="Cx"/></music>""", "no chord")]
    public void AMistakeIsToldWithItsPlace(string source, string told)
    {
        Write("a.xml", Tone + "\n" + source);
        var mistake = Assert.Throws<ContentException>(() => Bake());
        Assert.Contains(told, mistake.Message);
        Assert.EndsWith("a.xml", mistake.File);
        Assert.Equal(2, mistake.Line);
    }

    [Fact]
    public void TheGameReadsWhatWasBaked()
    {
        Write("a.xml", Tone + """<sound name="a"><play on="tone">C4:0.25</play></sound>""");
        Bake();
        var clip = SoundClip.Load("a", FileOf("a"));
        Assert.Equal(1, clip.Channels);
        // The note lasts 0.25 s; the rest is room for its fading end.
        Assert.InRange(clip.Length, 0.25f, 0.4f);

        File.WriteAllText(FileOf("a"), "no sound");
        Assert.Throws<InvalidDataException>(() => SoundClip.Load("a", FileOf("a")));
    }

    private void Write(string name, string elements)
    {
        Directory.CreateDirectory(Path.Combine(folder, "sounds"));
        File.WriteAllText(Path.Combine(folder, "sounds", name), $"<sounds>{elements}</sounds>");
    }

    private int Bake() => SoundBaker.Bake(folder, Path.Combine(folder, "out"));

    private string FileOf(string path) => Path.Combine(folder, "out", "sounds", path + SoundClip.Extension);

    private short[] Samples(string path)
    {
        var clip = SoundClip.Load(path, FileOf(path));
        return [.. Enumerable.Range(0, clip.Seconds).SelectMany(second => clip.Second(second).ToArray())];
    }

    /// <summary>Measures the time over which the wave repeats itself best.</summary>
    private double FrequencyOf(string path)
    {
        var samples = Samples(path);
        const int Start = 4000, Length = 8000, Longest = 400;
        var match = new double[Longest + 1];
        for (var lag = 30; lag <= Longest; lag++)
            for (var i = Start; i < Start + Length; i++)
                match[lag] += samples[i] * (double)samples[i + lag];
        var best = match.Max();
        // Two or three periods match about as well as one, so the first peak near the best is
        // taken, not the best itself; otherwise the result could be an octave too low. Lags 31 to
        // 399 keep both neighbours within the measured range.
        var period = Enumerable.Range(31, Longest - 31).First(lag => match[lag] > 0.9 * best && match[lag] >= match[lag - 1] && match[lag] >= match[lag + 1]);
        // A parabola through the peak and its neighbours finds the period between whole samples.
        // Matches of 8, 10 and 9 give a bend of -3 and a shift of (8 - 9) / -6, about 0.17 towards
        // the 9. Without it, a period near 50 samples could only be told in steps of 2%, too
        // coarse for the 0.3% allowed to strings.
        var bend = match[period - 1] - 2 * match[period] + match[period + 1];
        return SoundClip.Rate / (period + (match[period - 1] - match[period + 1]) / (2 * bend));
    }
}
