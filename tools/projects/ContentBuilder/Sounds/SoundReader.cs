/*
 * Turns the XML sound files below a folder into finished pieces, keyed by path. ReadFolder loads
 * the files into one list of elements, registers the instruments, and only then builds sounds and
 * music, which look their instruments up by name. Both dictionaries belong to the one reader that
 * ReadFolder makes, so a name used twice is caught across files too. A mistake ends the whole read
 * with an exception made by the element at fault.
 */
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace ContentBuilder;

/// <summary>Reads all sound sources of a folder into pieces.</summary>
internal sealed partial class SoundReader
{
    private readonly Dictionary<string, Instrument> instruments = [];
    private readonly Dictionary<string, Piece> pieces = [];

    public static IReadOnlyCollection<Piece> ReadFolder(string folder)
    {
        var reader = new SoundReader();
        // Instruments first: any file may play those of any other.
        var elements = Directory.GetFiles(folder, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .SelectMany(reader.ReadFile).ToList();
        // ToList above has loaded the files by now, so both loops walk the same elements; a lazy
        // query would load them again for the second loop.
        foreach (var (element, _) in elements)
            if (element.Name == "instrument")
                reader.AddInstrument(element);
        foreach (var (element, prefix) in elements)
            if (element.Name != "instrument")
                reader.AddPieces(element, prefix);
        return reader.pieces.Values;
    }

    private IEnumerable<(SoundElement Element, string Prefix)> ReadFile(string file)
    {
        XDocument document;
        try
        {
            // Without SetLineInfo the tree would forget where its elements stood, and mistakes
            // found later could not tell their line.
            document = XDocument.Load(file, LoadOptions.SetLineInfo | LoadOptions.PreserveWhitespace);
        }
        catch (XmlException mistake)
        {
            throw new ContentException(file, mistake.LineNumber, mistake.Message);
        }
        var root = new SoundElement(document.Root!, file);
        if (root.Name != "sounds")
            throw root.Mistake($"a sound file holds <sounds>, not <{root.Name}>");
        // With folder="ui" a sound "click" becomes "ui/click"; without a folder the name stands
        // alone.
        var prefix = root.Has("folder") ? root.Text("folder") + "/" : "";
        root.CheckAllRead();
        return root.Children.Select(child => (child, prefix));
    }

    private void AddInstrument(SoundElement element)
    {
        var instrument = InstrumentReader.Read(element);
        if (!instruments.TryAdd(instrument.Name, instrument))
            throw element.Mistake($"there are two instruments \"{instrument.Name}\"");
    }

    private void AddPieces(SoundElement element, string prefix)
    {
        var name = element.Text("name");
        // The pattern knows no "#", so the place of the number is tested as a digit: "step#" is
        // checked as "step1". A part between slashes must begin with a word character, which rules
        // out "..", empty parts and a leading slash.
        if (!PathShape().IsMatch(prefix + name.Replace("#", "1")))
            throw element.Mistake($"\"{prefix}{name}\" is no resource path");
        switch (element.Name)
        {
            case "music":
                Add(element, new MusicReader(element, FindInstrument).Read(prefix + name));
                break;
            case "sound" when element.Has("steps"):
                AddSeries(element, prefix + name);
                break;
            case "sound":
                Add(element, ReadSound(element, prefix + name, 0));
                break;
            default:
                throw element.Mistake($"<{element.Name}> is not known here");
        }
    }

    /// <summary>A series is one sound at several pitches, "#" in its name counting from 1.</summary>
    private void AddSeries(SoundElement element, string path)
    {
        // Without "#" the steps would share one path, and the second of them would fail in Add as
        // a duplicate.
        if (!path.Contains('#'))
            throw element.Mistake("a sound with steps needs # in its name, for the number");
        var number = 0;
        // For "ui/step#", steps="0 4 7" gives ui/step1, ui/step2 and ui/step3, raised by 0, 4 and
        // 7 semitones. The number counts the steps and has nothing to do with the pitch. ReadSound
        // reads the whole element anew for each of them.
        foreach (var step in element.Text("steps").Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!int.TryParse(step, out var semitones))
                throw element.Mistake($"\"{step}\" is no number of semitones");
            number++;
            Add(element, ReadSound(element, path.Replace("#", number.ToString()), semitones));
        }
    }

    private void Add(SoundElement element, Piece piece)
    {
        if (!pieces.TryAdd(piece.Path, piece))
            throw element.Mistake($"there are two sounds \"{piece.Path}\"");
    }

    private Piece ReadSound(SoundElement element, string path, int semitones)
    {
        // Tempo is in beats per minute, so 120 gives 60 / 120 = 0.5 seconds for a beat. Note
        // starts and lengths are multiplied by it below: a start of 3 beats becomes 1.5 seconds.
        double beatLength = 60 / element.Number("tempo", 60, 20, 300);
        var settings = new TrackSettings(element);
        var tracks = new List<Track>();
        foreach (var child in element.Children)
        {
            if (child.Name != "play")
                throw child.Mistake($"<{child.Name}> is not known in a sound");
            var instrument = FindInstrument(child, child.Text("on"));
            double at = child.Number("at", 0, 0, 60);
            var (text, line) = child.Content;
            var notes = new List<Note>();
            new NoteReader(child.File, 4).Read(text, line, at, notes);
            tracks.Add(settings.Read(child, instrument, [.. notes.Select(note => note with
            {
                Start = note.Start * beatLength, Length = note.Length * beatLength, Pitch = note.Pitch + semitones,
            })]));
            child.CheckAllRead();
        }
        // Zero, which is also the default, means that the piece doesn't loop, and becomes null
        // below. The semitones at the end of Source keep the pieces of a series apart, since they
        // share the element and its instruments.
        var loop = element.Number("loop", 0, 0, 60);
        var piece = new Piece(path, tracks)
        {
            Loop = loop > 0 ? loop : null,
            RoomLength = element.Number("roomLength", 0.8f, 0.1f, 5),
            EchoTime = element.Number("echoTime", 0.14f, 0.02f, 2),
            Volume = element.Number("volume", 0, -30, 6),
            Source = SourceOf(element, tracks) + semitones,
        };
        element.Text("steps", "");
        element.CheckAllRead();
        // One track with notes is enough. A sound without any <play> fails here as well, because
        // All is true for an empty list.
        if (tracks.All(track => track.Notes.Count == 0))
            throw element.Mistake($"\"{path}\" has no notes");
        return piece;
    }

    /// <summary>
    /// Works only once the instruments are registered, which is why ReadFolder goes through the
    /// elements twice. MusicReader gets this method as a delegate and so sees the same instruments.
    /// </summary>
    private Instrument FindInstrument(SoundElement user, string name) =>
        instruments.TryGetValue(name, out var instrument) ? instrument : throw user.Mistake($"there is no instrument \"{name}\"");

    /// <summary>
    /// Joins the element's own source with that of each instrument played, once per distinct
    /// source, so a changed instrument also changes the source of the pieces that use it.
    /// </summary>
    public static string SourceOf(SoundElement element, IEnumerable<Track> tracks) =>
        string.Join('\n', tracks.Select(track => track.Instrument.Source).Distinct().Prepend(element.Source));

    [GeneratedRegex(@"^\w[\w -]*(/\w[\w -]*)*$")]
    private static partial Regex PathShape();
}
