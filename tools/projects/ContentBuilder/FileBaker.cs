/*
 * Mirrors a source folder into an output folder, except for .md files. Bake copies first and notes
 * each wanted path, then deletes whatever else lies in the output, so no one else may keep files
 * there.
 */
namespace ContentBuilder;

/// <summary>Brings the files that the game reads as they are written: templates and texts.</summary>
internal static class FileBaker
{
    /// <summary>Copies what changed and removes what is gone. Returns how many files that were.</summary>
    public static int Bake(string source, string output)
    {
        Directory.CreateDirectory(output);
        var changed = 0;
        var wanted = new HashSet<string>(StringComparer.Ordinal);
        foreach (var file in Files(source).Where(file => Path.GetExtension(file) != ".md"))
        {
            wanted.Add(file);
            changed += Copy(Path.Combine(source, file), Path.Combine(output, file)) ? 1 : 0;
        }
        // A missing source folder yields no files, so everything in the output is then deleted.
        // Emptied folders stay.
        foreach (var old in Files(output).Where(file => !wanted.Contains(file)))
        {
            File.Delete(Path.Combine(output, old));
            changed++;
        }
        return changed;
    }

    private static string[] Files(string folder) => Directory.Exists(folder)
        ? [.. Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(folder, file))]
        : [];

    private static bool Copy(string from, string to)
    {
        // Contents are not compared: an edit that keeps both time and length goes unnoticed.
        if (File.Exists(to) && File.GetLastWriteTimeUtc(to) == File.GetLastWriteTimeUtc(from) && new FileInfo(to).Length == new FileInfo(from).Length) return false;
        Directory.CreateDirectory(Path.GetDirectoryName(to)!);
        File.Copy(from, to, overwrite: true);
        // The copy carries the time of its source, which the next run compares.
        File.SetLastWriteTimeUtc(to, File.GetLastWriteTimeUtc(from));
        return true;
    }
}
