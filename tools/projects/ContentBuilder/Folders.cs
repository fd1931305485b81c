namespace ContentBuilder;

/// <summary>Where the sources of the content lie, for commands that are run by hand inside the repository.</summary>
internal static class Folders
{
    public static string Content => Path.Combine(Root(), "content");
    public static string NodeModules => Path.Combine(Root(), "node_modules");

    private static string Root()
    {
        for (var folder = new DirectoryInfo(Environment.CurrentDirectory); folder != null; folder = folder.Parent)
            if (File.Exists(Path.Combine(folder.FullName, "Velbrook.slnx")))
                return folder.FullName;
        throw new DirectoryNotFoundException("run this inside the repository");
    }
}
