namespace Game;

/// <summary>A folder whose files go before the game's own, to try out changes without building. There is none unless a developer names one.</summary>
public static class DeveloperFolder
{
    static DeveloperFolder() => Statics.OnReset(static () => Path = "");

    public static string Path { get; set; } = "";

    /// <summary>Null when there is no such file. It may stay open in an editor.</summary>
    public static string? Text(string file)
    {
        if (Path == "") return null;
        var path = System.IO.Path.Combine(Path, file);
        if (!File.Exists(path)) return null;
        using var reader = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
