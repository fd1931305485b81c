namespace Economy;

/// <summary>Looks at what opens when: new things come one at a time, and never too long after each other.</summary>
internal static class PaceCheck
{
    /// <summary>While the player still gets to know the game.</summary>
    private const int FirstLevels = 100;

    private static int MostLevelsWithoutNews(int level) => level < FirstLevels ? 10 : level / 4;

    public static void Print() => Console.WriteLine(
        $"\nopens: {string.Join("  ", Opening.All().GroupBy(static opening => opening.Level).OrderBy(static level => level.Key).Select(static level => $"{level.Key}: {string.Join(", ", level.Select(static opening => opening.IsLarge ? opening.Name.ToUpperInvariant() : opening.Name))}"))}");

    public static IEnumerable<string> Find()
    {
        var openings = Opening.All();
        foreach (var level in openings.Where(static opening => opening.IsLarge).GroupBy(static opening => opening.Level))
            if (level.Count() > 1 && level.Any(static opening => !opening.IsFixed)) yield return $"level {level.Key} opens {string.Join(" and ", level.Select(static opening => opening.Name))} at once";

        int[] levels = [.. openings.Select(static opening => opening.Level).Append(Player.LastLevel).Distinct().Order()];
        foreach (var (last, next) in levels.Zip(levels.Skip(1)))
            if (next - last > MostLevelsWithoutNews(last)) yield return $"nothing opens between the levels {last} and {next}";
    }
}
