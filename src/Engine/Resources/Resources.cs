namespace Engine;

/// <summary>The read-only content that the builder baked, by path and without file endings.</summary>
public static class Resources
{
    static Resources() => Statics.OnReset(static () => Folder = "");

    public static string Folder { get; private set; } = "";

    public static void Open(string folder)
    {
        if (!Directory.Exists(folder)) throw new DirectoryNotFoundException($"The baked content is missing: {folder}");
        Folder = folder;
        Sprites.Open(Path.Combine(folder, "atlases"));
        FontFace.Open(Path.Combine(folder, "fonts"));
        Templates.Open(Path.Combine(folder, "templates"));
        Texts.Open(Path.Combine(folder, "texts"));
    }

    /// <summary>The folder that the build baked for a program at this place: beside it, or further up while developing.</summary>
    public static string FindFolder()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
        {
            var folder = Path.Combine(at.FullName, "content");
            if (File.Exists(Path.Combine(folder, "atlases", Sprites.IndexName))) return folder;
        }
        throw new DirectoryNotFoundException("The baked content is missing. Build the project once with: dotnet build");
    }

    /// <summary>Whatever lies at a path: a template, the text of a plain file, or a sound; null when nothing does. Any thread may ask.</summary>
    public static object? Load(string path) => Templates.Find(path) ?? Text(path) ?? (object?)(File.Exists(SoundFileOf(path)) ? Sound(path) : null);

    public static T? Load<T>(string path) where T : class => Load(path) as T;

    /// <summary>A plain file such as a table or level; null when there is none.</summary>
    public static byte[]? Bytes(string path)
    {
        var file = FileOf(path);
        return File.Exists(file) ? File.ReadAllBytes(file) : null;
    }

    public static string? Text(string path)
    {
        var file = FileOf(path);
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    /// <summary>For files that have to be there.</summary>
    public static string ReadTextFile(string path) => Text(path) ?? throw new FileNotFoundException("ReadTextFile not find " + path);

    /// <summary>A sound or music; null when there is none.</summary>
    public static SoundClip? Sound(string path)
    {
        var file = SoundFileOf(path);
        if (File.Exists(file)) return SoundClip.Load(path, file);
        EngineLog.Error("Can not find AudioClip:" + path);
        return null;
    }

    /// <summary>True for a sound, and for the name of several, which goes on with "1", "_1" or "_v1".</summary>
    public static bool HasSound(string path)
    {
        var file = Path.Combine(Folder, "sounds", path);
        return File.Exists(file + SoundClip.Extension) || Directory.EnumerateFiles(Path.GetDirectoryName(file)!, Path.GetFileName(file) + "*" + SoundClip.Extension)
            .Any(found => found.AsSpan(file.Length).TrimStart("_v") is [>= '0' and <= '9', ..]);
    }

    private static string FileOf(string path) => Path.Combine(Folder, "files", path + ".txt");

    private static string SoundFileOf(string path) => Path.Combine(Folder, "sounds", path + SoundClip.Extension);
}
