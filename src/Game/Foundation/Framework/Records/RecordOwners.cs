namespace Game;

/// <summary>
/// Puts the records of one player aside and brings back those of another. That moves two folders, so what is to be done is written down
/// first: a game that is killed meanwhile does the rest when it starts again.
/// </summary>
internal static class RecordOwners
{
    private const string Prefix = "Record-";

    public static void Change(string folder, string from, string to)
    {
        SafeFile.Write(PlanOf(folder), $"{FolderOf(from)}\n{FolderOf(to)}\n");
        EndChange(folder);
    }

    /// <summary>Does what is left of a change, if there is any. A plan that is damaged is dropped.</summary>
    public static void EndChange(string folder)
    {
        var plan = PlanOf(folder);
        if (!File.Exists(plan)) return;
        if (File.ReadAllLines(plan) is [var from, var to] && IsFolder(from) && IsFolder(to))
        {
            var (aside, back) = (Beside(from), Beside(to));
            if (Directory.Exists(folder) && !Directory.Exists(aside)) Directory.Move(folder, aside);
            if (Directory.Exists(back) && !Directory.Exists(folder)) Directory.Move(back, folder);
        }
        File.Delete(plan);

        string Beside(string name) => Path.Combine(Path.GetDirectoryName(folder)!, name);
    }

    // Ids are made of letters and digits; whatever else one might hold has no place in a path.
    private static string FolderOf(string owner) => Prefix + Uri.EscapeDataString(owner);

    private static bool IsFolder(string name) => name.StartsWith(Prefix, StringComparison.Ordinal) && name == FolderOf(Uri.UnescapeDataString(name[Prefix.Length..]));

    private static string PlanOf(string folder) => folder + ".change";
}
