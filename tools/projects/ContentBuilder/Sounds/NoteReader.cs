using System.Globalization;
using System.Text.RegularExpressions;

namespace ContentBuilder;

/// <summary>
/// Reads written notes. A word is a note with what may follow it: ":1.5" its length in beats, kept by the notes
/// after it; "!" louder; "?" softer. Notes: "C4", "Bb3"; "-" a rest; "x" a stroke at middle C; "(C4 E4)" together.
/// Over chords also: "1", "2", … the chord's tones upwards; "r" its bass note, "f" the fifth, "o" the bass an octave up.
/// "|" must stand where a bar ends.
/// </summary>
internal sealed partial class NoteReader(string file, double barBeats)
{
    /// <summary>The chord at a beat.</summary>
    public Func<double, Chord>? Chords { get; init; }

    /// <summary>The pitch from which chord tones are counted.</summary>
    public int From { get; init; } = Pitch.MiddleC;

    /// <summary>Reads a text that starts at a beat, and adds its notes. Returns its length in beats.</summary>
    public double Read(string text, int line, double start, List<Note> notes)
    {
        double beat = 0;
        double length = 1;
        foreach (Match word in Words().Matches(text))
        {
            var wordLine = line + text.AsSpan(0, word.Index).Count('\n');
            if (word.Value == "|")
            {
                if (Math.Abs(beat / barBeats - Math.Round(beat / barBeats)) > 0.001)
                    throw Mistake(wordLine, $"the bar ends at beat {beat.ToString(CultureInfo.InvariantCulture)}, not with a full bar");
                continue;
            }
            var parts = WordParts().Match(word.Value);
            if (!parts.Success)
                throw Mistake(wordLine, $"\"{word.Value}\" is no note");
            if (parts.Groups["length"].Success)
            {
                length = double.Parse(parts.Groups["length"].ValueSpan, CultureInfo.InvariantCulture);
                if (length <= 0)
                    throw Mistake(wordLine, $"\"{word.Value}\" has no length");
            }
            var strength = parts.Groups["force"].Value switch { "!" => 1.3f, "?" => 0.6f, _ => 1 };
            foreach (var name in parts.Groups["name"].Value.Split(['(', ')', ' ', '\n', '\r', '\t'], StringSplitOptions.RemoveEmptyEntries))
                if (name != "-")
                    notes.Add(new Note(start + beat, length, ReadPitch(name, start + beat, wordLine), strength));
            beat += length;
        }
        return beat;
    }

    private int ReadPitch(string name, double beat, int line)
    {
        if (name == "x")
            return Pitch.MiddleC;
        if (Pitch.Parse(name) is { } pitch)
            return pitch;
        var ofChord = name is "r" or "f" or "o" || name.Length == 1 && name[0] is >= '1' and <= '9';
        if (!ofChord)
            throw Mistake(line, $"\"{name}\" is no note");
        if (Chords == null)
            throw Mistake(line, $"\"{name}\" needs chords, and there are none here");
        var chord = Chords(beat);
        return name switch
        {
            "r" => chord.Bass(From),
            "f" => chord.Fifth(From),
            "o" => chord.Bass(From) + 12,
            _ => chord.Tone(name[0] - '0', From),
        };
    }

    private ContentException Mistake(int line, string text) => new(file, line, text);

    [GeneratedRegex(@"\||\([^)]*\)\S*|[^\s|]+")]
    private static partial Regex Words();

    [GeneratedRegex(@"^(?<name>\([^()]+\)|[A-Za-z0-9#-]+)(:(?<length>\d*\.?\d+))?(?<force>[!?])?$")]
    private static partial Regex WordParts();
}
