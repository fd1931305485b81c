namespace Levels;

/// <summary>How many cells two boards have different.</summary>
internal static class Likeness
{
    /// <summary>Fewer, and players say that they have seen it before.</summary>
    public const int Least = 14;

    /// <summary>Levels within which no board may come again.</summary>
    public const int Reach = 60;

    /// <summary>Before, boards are plain: they teach one thing each.</summary>
    private const int First = 35;

    /// <summary>What one sees in each cell, its layers left out.</summary>
    public static string[] Look(LevelSource level) =>
        [.. from row in Enumerable.Range(0, LevelSource.Side) from col in Enumerable.Range(0, LevelSource.Side) select row < level.Height ? See(level, row, col) : ""];

    public static int Difference(string[] one, string[] other) => one.Zip(other).Count(static cell => cell.First != cell.Second);

    /// <summary>The most alike of all levels that are there around a place, and its difference.</summary>
    public static (int Level, int Difference) Nearest(Place place, string[] look) =>
        Enumerable.Range(place.Level - Reach, 2 * Reach + 1).Where(level => level != place.Level && Math.Min(level, place.Level) >= First && File.Exists(new Place(level).File))
            .Select(level => (level, Difference(look, Look(new LevelSource(new Place(level).File))))).DefaultIfEmpty((0, LevelSource.Side * LevelSource.Side)).MinBy(static near => near.Item2);

    private static string See(LevelSource level, int row, int col)
    {
        var sign = level.Maps["board"][row, col];
        var piece = sign is '#' or '_' ? "#" : level.Signs.TryGetValue(sign, out var known) && !PieceKind.IsColour(known.Key) ? known.Key : ".";
        return $"{piece}{Of("grass")}{Of("covers")}";

        char Of(string map) => level.Maps.TryGetValue(map, out var found) ? char.ToLowerInvariant(found[row, col]) : '.';
    }
}
