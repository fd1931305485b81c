namespace Gallery;

/// <summary>All that can be filmed.</summary>
internal static class Films
{
    private const string Level = "level-";

    /// <summary>Levels with many kinds of pieces, and a fight.</summary>
    private static readonly int[] UsualLevels = [1, 22, 47, 88, 133, 210, 340, 560];

    /// <summary>The films of some levels, such as "23-26", and those that have one of these words in their name. Without any, the usual ones.</summary>
    public static IEnumerable<Film> Choose(string[] wanted) => wanted is [] ? [.. Tours.All(), .. UsualLevels.Select(Film.OfLevel)] : wanted.SelectMany(Choose).DistinctBy(static film => film.Name);

    public static Film Find(string name) =>
        name.StartsWith(Level, StringComparison.Ordinal) && int.TryParse(name[Level.Length..], out var level) ? Film.OfLevel(level) : All().First(film => film.Name == name);

    private static IEnumerable<Film> Choose(string wanted) =>
        Soak.Program.Levels(wanted) is [_, ..] levels ? levels.Select(Film.OfLevel) : All().Where(film => film.Name.Contains(wanted, StringComparison.OrdinalIgnoreCase));

    /// <summary>In another language all moves alike.</summary>
    private static IEnumerable<Film> All() => [.. Tours.All(), .. Pictures.All().Where(static picture => !picture.Name.EndsWith("-chinese", StringComparison.Ordinal)).Select(Film.Of)];
}
