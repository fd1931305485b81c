using System.Globalization;

namespace Levels;

/// <summary>A level's place on the ladder, and what it asks of the board there.</summary>
internal readonly record struct Place(int Level)
{
    /// <summary>Levels of a chapter.</summary>
    public const int Chapter = 20;

    /// <summary>By so much a level may miss its rate.</summary>
    public const double Tolerance = 0.08;

    /// <summary>The levels of the player's first steps say themselves how hard they are.</summary>
    private const int FirstCounted = 35;

    /// <summary>Where all levels lie, as the one who calls sees them.</summary>
    public static string Folder { get; } = Path.Combine(FindRoot(), "content", "levels");

    public string File => Path.Combine(Folder, $"lv{Level}.txt");

    public int FirstOfChapter => (Level - 1) / Chapter * Chapter + 1;

    /// <summary>0 usual, 1 hard, 2 very hard.</summary>
    public int Hardness => Level < FirstCounted && System.IO.File.Exists(File) ? new LevelSource(File).HardType : (Level % 10) switch { 9 => 2, 5 => 1, _ => 0 };

    /// <summary>How many of all games the simple player should win.</summary>
    public double Rate => Hardness switch { 2 => 0.35, 1 => 0.6, _ => 0.9 };

    /// <summary>"7", "101-120" or several such with commas; null for anything else.</summary>
    public static Place[]? Range(string text) =>
        text.Split(',').Select(Between).ToArray() is var parts && parts.All(static part => part is not null) ? [.. parts.SelectMany(static part => part!)] : null;

    private static Place[]? Between(string text)
    {
        var ends = text.Split('-').Select(static end => int.TryParse(end, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0).ToArray();
        return ends.Length <= 2 && ends[0] > 0 && ends[^1] >= ends[0] ? [.. Enumerable.Range(ends[0], ends[^1] - ends[0] + 1).Select(static level => new Place(level))] : null;
    }

    private static string FindRoot()
    {
        var folder = AppContext.BaseDirectory;
        while (!System.IO.File.Exists(Path.Combine(folder, "Velbrook.slnx"))) folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("Velbrook.slnx");
        return folder;
    }
}
