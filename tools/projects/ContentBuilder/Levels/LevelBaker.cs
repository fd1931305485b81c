/*
 * Compiles each level file in memory, then brings the output folder in line with the result. A
 * level gives one file, and up to two more for the pieces that fall first and for its lesson.
 * Nothing is deleted or written until all levels have compiled, so a mistake in one leaves the
 * folder as it was.
 */
using System.Text.RegularExpressions;

namespace ContentBuilder;

/// <summary>Turns the maps of all levels into the files that the game reads.</summary>
internal static partial class LevelBaker
{
    /// <summary>Returns how many files have changed.</summary>
    public static int Bake(string content, string output)
    {
        var sources = Path.Combine(content, "levels");
        var folder = Directory.CreateDirectory(Path.Combine(output, "files", "Config", "Level")).FullName;
        var baked = new Dictionary<string, string>();
        // Has to come before the loop, for LessonCompiler asks Texts whether a key exists.
        Texts.Open(Path.Combine(content, "texts"));
        foreach (var file in Directory.Exists(sources) ? Directory.GetFiles(sources, "*.txt") : [])
        {
            // The pattern refuses leading zeros, so lv7 and lv07 can't both stand for a level.
            if (Name().Match(Path.GetFileName(file)) is not { Success: true } name) throw new ContentException(file, 1, "levels are named like lv12.txt");
            var source = new LevelSource(file);
            var compiler = new LevelCompiler(source);
            baked.Add($"lv{name.Groups[1]}.txt", compiler.Compile());
            if (compiler.CompileFirst() is { } first) baked.Add($"d_{name.Groups[1]}.txt", first);
            if (new LessonCompiler(source).Compile() is { } lesson) baked.Add($"g_{name.Groups[1]}.txt", lesson);
        }
        baked.Add("last.txt", Last(baked.Keys).ToString());
        // Deleted files are not part of the number returned.
        foreach (var old in Directory.GetFiles(folder).Where(file => OwnFile().IsMatch(Path.GetFileName(file)) && !baked.ContainsKey(Path.GetFileName(file)))) File.Delete(old);
        // The predicate does the writing, so Count has to visit every entry.
        return baked.Count(file => Write(Path.Combine(folder, file.Key), file.Value));
    }

    /// <summary>Where the ladder ends: the last level before the first gap.</summary>
    private static int Last(ICollection<string> files)
    {
        // With levels 1, 2 and 4 this gives 2; without level 1 it gives 0.
        var last = 0;
        while (files.Contains($"lv{last + 1}.txt")) last++;
        return last;
    }

    private static bool Write(string file, string text)
    {
        // An unchanged file is left alone and keeps its time.
        if (File.Exists(file) && File.ReadAllText(file) == text) return false;
        File.WriteAllText(file, text);
        return true;
    }

    [GeneratedRegex(@"^lv([1-9]\d*)\.txt$")] private static partial Regex Name();

    // Others may keep files for the levels here too.
    [GeneratedRegex(@"^(lv|d_|g_)\d+\.txt$")] private static partial Regex OwnFile();
}
