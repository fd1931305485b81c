/*
 * Turns the XML of one music into a Piece whose notes are in seconds. The constructor walks the
 * children once, top to bottom, and fills tracks and sections; Read then follows the form, lets
 * ReadLine append notes in beats to one list per track, and passes those lists through InTime to
 * ReadTrack. Lines stay unparsed until a section is played, because chord tones depend on the
 * chords of the section that plays them.
 */
namespace ContentBuilder;

/// <summary>Reads a music: tracks, sections with chords and lines, and the form in which the sections follow each other.</summary>
internal sealed class MusicReader
{
    private readonly SoundElement element;
    private readonly Func<SoundElement, string, Instrument> findInstrument;
    private readonly double barBeats;
    /// <summary>
    /// Keeps the very SoundElement made in the constructor, since it remembers which attributes
    /// were read until ReadTrack checks them.
    /// </summary>
    private readonly Dictionary<string, SoundElement> tracks = [];
    private readonly Dictionary<string, Section> sections = [];

    public MusicReader(SoundElement element, Func<SoundElement, string, Instrument> findInstrument)
    {
        this.element = element;
        this.findInstrument = findInstrument;
        barBeats = element.Number("meter", 4, 1, 12);
        // Order counts: a section finds only the tracks and sections above it, so it cannot be
        // like itself or like a later one.
        foreach (var child in element.Children)
        {
            switch (child.Name)
            {
                case "track":
                    if (!tracks.TryAdd(child.Text("name"), child))
                        throw child.Mistake($"there are two tracks \"{child.Text("name")}\"");
                    break;
                case "section":
                    // The name is read before ReadSection runs, as arguments are evaluated from
                    // left to right; otherwise CheckAllRead in there would refuse the name
                    // attribute.
                    if (!sections.TryAdd(child.Text("name"), ReadSection(child)))
                        throw child.Mistake($"there are two sections \"{child.Text("name")}\"");
                    break;
                default:
                    throw child.Mistake($"<{child.Name}> is not known in a music");
            }
        }
    }

    public Piece Read(string path)
    {
        double beatLength = 60 / element.Number("tempo", 100, 20, 300);
        double swing = element.Number("swing", 0, 0, 0.3f);
        var notes = this.tracks.Keys.ToDictionary(name => name, _ => new List<Note>());
        double beat = 0;
        foreach (var name in element.Text("form").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!sections.TryGetValue(name, out var section))
                throw element.Mistake($"there is no section \"{name}\"");
            foreach (var (track, line) in section.Lines)
                ReadLine(section, line, beat, notes[track]);
            beat += section.Beats;
        }
        // A section has at least one bar of at least one beat, so zero means that the form held no
        // names.
        if (beat == 0)
            throw element.Mistake("form=\"…\" names no section");
        var settings = new TrackSettings(element);
        var tracks = this.tracks.Select(track => ReadTrack(track.Value, settings, InTime(notes[track.Key], beatLength, swing))).ToList();
        // At tempo 100 a beat lasts 0.6 seconds, so 32 beats loop after 19.2 seconds and an echo
        // time of 0.75 beats becomes 0.45 seconds.
        var piece = new Piece(path, tracks)
        {
            Stereo = true,
            Loop = beat * beatLength,
            RoomLength = element.Number("roomLength", 1.6f, 0.1f, 5),
            EchoTime = element.Number("echoTime", 0.75f, 0.05f, 4) * (float)beatLength,
            Volume = element.Number("volume", 0, -30, 6),
            Source = SoundReader.SourceOf(element, tracks),
        };
        element.CheckAllRead();
        return piece;
    }

    private Track ReadTrack(SoundElement element, TrackSettings settings, IReadOnlyList<Note> notes)
    {
        var track = settings.Read(element, findInstrument(element, element.Text("on")), notes);
        // Marks "from" as read: ReadLine asks for it only when a line of this track is played, and
        // an unused track must still pass the check.
        element.Text("from", "");
        element.CheckAllRead();
        return track;
    }

    /// <summary>A section like another takes over its chords and every line that it does not write itself.</summary>
    private Section ReadSection(SoundElement element)
    {
        Section? model = null;
        if (element.Has("like") && !sections.TryGetValue(element.Text("like"), out model))
            throw element.Mistake($"there is no section \"{element.Text("like")}\" above");
        // With chords of its own, a section plays the inherited lines over these instead of the
        // model's.
        var chords = element.Has("chords") || model == null ? ReadChords(element) : model.Chords;
        // A copy, so that lines written here do not change the model.
        var lines = model == null ? [] : new Dictionary<string, SoundElement>(model.Lines);
        foreach (var line in element.Children)
        {
            if (line.Name != "line")
                throw line.Mistake($"<{line.Name}> is not known in a section");
            var track = line.Text("track");
            if (!tracks.ContainsKey(track))
                throw line.Mistake($"there is no track \"{track}\" above");
            lines[track] = line;
            line.CheckAllRead();
        }
        element.CheckAllRead();
        return new Section(chords, chords.Count * barBeats, lines);
    }

    /// <summary>Bars divided by "|"; the chords of one bar share it evenly.</summary>
    private static List<Chord[]> ReadChords(SoundElement element)
    {
        var bars = new List<Chord[]>();
        // With four beats to a bar, "C | F G" gives C four beats, F and G two each. A "|" at
        // either end leaves an empty bar, which is refused.
        foreach (var bar in element.Text("chords").Split('|'))
        {
            var names = bar.Split([' ', '\n', '\t'], StringSplitOptions.RemoveEmptyEntries);
            if (names.Length == 0)
                throw element.Mistake("a bar without a chord");
            bars.Add([.. names.Select(name => Chord.Parse(name) ?? throw element.Mistake($"\"{name}\" is no chord"))]);
        }
        return bars;
    }

    /// <summary>A line shorter than its section is repeated until the section is full.</summary>
    private void ReadLine(Section section, SoundElement line, double start, List<Note> notes)
    {
        var track = tracks[line.Text("track")];
        // The reader counts beats from the start of the music, ChordAt from the start of the
        // section; hence the subtraction.
        var reader = new NoteReader(line.File, barBeats)
        {
            Chords = beat => section.ChordAt(beat - start, barBeats),
            From = Pitch.Parse(track.Text("from", "C4")) ?? throw track.Mistake($"from=\"{track.Text("from")}\" is no note"),
        };
        var (text, textLine) = line.Content;
        double beat = 0;
        // In a section of 16 beats a line of 4 is read four times, while one of 6 stops at 18 and
        // is refused below. The 0.001 absorbs rounding in the summed lengths.
        while (beat < section.Beats - 0.001)
        {
            var length = reader.Read(text, textLine, start + beat, notes);
            // A text without notes or rests would loop forever. It leaves the track silent, which
            // is also how a section mutes an inherited line.
            if (length == 0)
                return;
            beat += length;
        }
        if (beat > section.Beats + 0.001)
            throw line.Mistake(FormattableString.Invariant($"the line does not fill the {section.Beats} beats of its section evenly"));
    }

    /// <summary>Beats to seconds; swing delays what stands between the beats.</summary>
    private static List<Note> InTime(List<Note> notes, double beatLength, double swing) =>
        [.. notes.Select(note =>
        {
            // The small push counts a start of 2.99995 as beat 3, not as the end of beat 2.
            var whole = Math.Floor(note.Start + 0.0001);
            var part = note.Start - whole;
            // With swing 0.2 a part of 0.25 moves to 0.35, 0.5 to 0.7 and 0.75 to 0.85. Whole
            // beats stay, and lengths are not swung.
            var swung = part < 0.5 ? part * (1 + 2 * swing) : 1 - (1 - part) * (1 - 2 * swing);
            return note with { Start = (whole + swung) * beatLength, Length = note.Length * beatLength };
        })];

    private sealed record Section(List<Chord[]> Chords, double Beats, Dictionary<string, SoundElement> Lines)
    {
        public Chord ChordAt(double beat, double barBeats)
        {
            // In bars of four beats, beat 6 gives 1.5001: the second bar, and the second of two
            // chords there. The push covers rounding, and the upper limit keeps both indices
            // inside their lists.
            var bar = Math.Min(beat / barBeats + 0.0001, Chords.Count - 0.0001);
            var chords = Chords[(int)bar];
            return chords[(int)((bar - (int)bar) * chords.Length)];
        }
    }
}
