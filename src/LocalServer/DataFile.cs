namespace LocalServer;

/// <summary>The files of the folder Data, which are part of the program.</summary>
internal static class DataFile
{
    public static Stream Open(string name) => typeof(DataFile).Assembly.GetManifestResourceStream(name) ?? throw new FileNotFoundException(null, name);
}
