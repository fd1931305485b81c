namespace Game;

/// <summary>Files that a developer tries out in place of the game's own.</summary>
public static class DeveloperFolder
{
    /// <summary>Null when there is no such file. It may stay open in an editor.</summary>
    public static string? Text(string file)
    {
        if (Outside.Current.DeveloperFolder is not { Length: > 0 } folder) return null;
        var path = Path.Combine(folder, file);
        if (!File.Exists(path)) return null;
        using var reader = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
