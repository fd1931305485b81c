/*
 * Creates the folder where needed, then remembers it and loads the preferences inside; Path is
 * empty before Open and after a reset.
 */
namespace Engine;

/// <summary>Where the player's progress lives.</summary>
public static class DataFolder
{
    static DataFolder() => Statics.OnReset(static () => Path = "");

    public static string Path { get; private set; } = "";

    public static void Open(string folder)
    {
        Directory.CreateDirectory(folder);
        Path = folder;
        Preferences.Open(System.IO.Path.Combine(folder, "preferences.txt"));
    }
}
