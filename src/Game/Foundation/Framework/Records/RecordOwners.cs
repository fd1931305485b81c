namespace Game;

/// <summary>
/// Puts the records of one player aside and brings back those of another. That moves two folders, so what is to be done is written down
/// first: a game that is killed meanwhile does the rest when it starts again.
/// </summary>
internal static class RecordOwners
{
    private const string Prefix = "Record-";

    private const string User = "UserData", Former = "FormerIDs";

    /// <summary>Ids under which the records were played on before. Whichever of these players comes back, the records are theirs.</summary>
    public static readonly Saved<string> FormerIDs = new(User, Former);

    /// <summary>Records of others wait beside these.</summary>
    public static bool HaveLeft(string folder) => Directory.EnumerateDirectories(Path.GetDirectoryName(folder)!, Prefix + "*").Any();

    public static void Change(string folder, string from, string to)
    {
        SafeFile.Write(PlanOf(folder), $"{FolderOf(from)}\n{Find(folder, to)}\n");
        EndChange(folder);
    }

    /// <summary>Does what is left of a change, if there is any. A plan that is damaged is dropped.</summary>
    public static void EndChange(string folder)
    {
        var plan = PlanOf(folder);
        if (!File.Exists(plan)) return;
        if (File.ReadAllLines(plan) is [var from, var to] && IsFolder(from) && IsFolder(to))
        {
            var (aside, back) = (Beside(folder, from), Beside(folder, to));
            if (Directory.Exists(folder) && !Directory.Exists(aside)) Directory.Move(folder, aside);
            if (Directory.Exists(back) && !Directory.Exists(folder)) Directory.Move(back, folder);
        }
        File.Delete(plan);
    }

    /// <summary>Where the records of a player wait, perhaps under the name of somebody who has played on with them.</summary>
    private static string Find(string folder, string owner)
    {
        var own = FolderOf(owner);
        if (Directory.Exists(Beside(folder, own))) return own;
        return Directory.GetDirectories(Path.GetDirectoryName(folder)!, Prefix + "*").Where(aside => WereOf(owner, aside)).Select(Path.GetFileName).FirstOrDefault(own)!;
    }

    private static bool WereOf(string owner, string aside) =>
        new RecordFile(aside, User).Read().TryGet(Former, out var ids) && StaticFuns.CheckIdByStr(owner, ids.GetString());

    // Ids are made of letters and digits; whatever else one might hold has no place in a path.
    private static string FolderOf(string owner) => Prefix + Uri.EscapeDataString(owner);

    private static bool IsFolder(string name) => name.StartsWith(Prefix, StringComparison.Ordinal) && name == FolderOf(Uri.UnescapeDataString(name[Prefix.Length..]));

    private static string Beside(string folder, string name) => Path.Combine(Path.GetDirectoryName(folder)!, name);

    private static string PlanOf(string folder) => folder + ".change";
}
