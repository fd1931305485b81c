using System.Collections.Concurrent;
using System.Security.Cryptography;
using Engine;

namespace ContentBuilder;

/// <summary>The files an atlas was drawn from, and whether any of them has changed since.</summary>
internal sealed class Sources
{
    private readonly ConcurrentDictionary<string, bool> files = new();

    public void Add(string file) => files.TryAdd(file, true);

    /// <summary>
    /// Notes the present content of every file: one line "hash path" each, after that of the drawing code. The paths begin at the stamp's own
    /// folder, so that a copied project looks at its own files.
    /// </summary>
    public void Save(string stamp) =>
        File.WriteAllLines(stamp, files.Keys.Order(StringComparer.Ordinal).Select(file => Line(file, Path.GetRelativePath(FolderOf(stamp), file))).Prepend(CodeHash));

    public static bool AreUnchanged(string stamp)
    {
        if (!File.Exists(stamp))
            return false;
        var lines = File.ReadAllLines(stamp);
        return lines.Length > 0 && lines[0] == CodeHash
            && lines.Skip(1).All(line => line.Split(' ', 2) is [_, var path] && Path.Combine(FolderOf(stamp), path) is var file && File.Exists(file) && Line(file, path) == line);
    }

    /// <summary>A changed brush repaints every picture.</summary>
    private static string CodeHash { get; } = $"{AtlasFile.Version}-{CodeVersion.Of("Art")}";

    private static string FolderOf(string stamp) => Path.GetDirectoryName(Path.GetFullPath(stamp))!;

    private static string Line(string file, string path) => $"{Hash(File.ReadAllBytes(file))} {path}";

    private static string Hash(byte[] bytes) => Convert.ToHexString(SHA256.HashData(bytes), 0, 16);
}
