using System.Security.Cryptography;
using System.Text;

namespace ContentBuilder;

/// <summary>Synthesises the sounds and music written under "sounds" in the content folder.</summary>
public static class SoundBaker
{
    /// <summary>Remembers from which source each sound was baked.</summary>
    private const string RecordName = "baked.txt";

    /// <summary>A changed synthesiser sounds different, so all is baked again.</summary>
    private static readonly string Version = SoundClip.Version + CodeVersion.Of("Sounds");

    /// <summary>Bakes what changed since the last time, and removes what is no longer written. Returns how many were baked.</summary>
    public static int Bake(string contentFolder, string outputFolder)
    {
        var pieces = SoundReader.ReadFolder(Path.Combine(contentFolder, "sounds"));
        var folder = Path.Combine(outputFolder, "sounds");
        Directory.CreateDirectory(folder);

        var marks = pieces.ToDictionary(piece => piece.Path, Mark);
        var baked = ReadRecord(folder);
        var due = pieces
            .Where(piece => baked.GetValueOrDefault(piece.Path) != marks[piece.Path] || !File.Exists(FileOf(folder, piece.Path)))
            // Long pieces first, so that no core is left alone with one at the end.
            .OrderByDescending(piece => piece.Loop ?? 0)
            .ToList();
        Parallel.ForEach(due, piece => new SoundClip(piece.Path, piece.Stereo ? 2 : 1, PieceRenderer.Render(piece)).Save(FileOf(folder, piece.Path)));

        RemoveOthers(folder, [.. marks.Keys.Select(path => FileOf(folder, path))]);
        File.WriteAllLines(Path.Combine(folder, RecordName), marks.Select(mark => $"{mark.Value} {mark.Key}"));
        return due.Count;
    }

    private static string Mark(Piece piece) =>
        Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Version + piece.Source)));

    private static Dictionary<string, string> ReadRecord(string folder)
    {
        var file = Path.Combine(folder, RecordName);
        return File.Exists(file)
            ? File.ReadLines(file).Select(line => line.Split(' ', 2)).Where(parts => parts.Length == 2).ToDictionary(parts => parts[1], parts => parts[0])
            : [];
    }

    private static string FileOf(string folder, string path) => Path.GetFullPath(Path.Combine(folder, path + SoundClip.Extension));

    private static void RemoveOthers(string folder, HashSet<string> wanted)
    {
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            if (!wanted.Contains(Path.GetFullPath(file)) && Path.GetFileName(file) != RecordName)
                File.Delete(file);
        foreach (var directory in Directory.GetDirectories(folder, "*", SearchOption.AllDirectories).OrderByDescending(name => name.Length))
            if (!Directory.EnumerateFileSystemEntries(directory).Any())
                Directory.Delete(directory);
    }
}
