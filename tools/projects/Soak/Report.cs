/*
 * Prints what a batch of games came to and turns it into an exit code, 0 for good and 1 for bad.
 * Both kinds of run end in TellTroubles, where a single trouble is enough for 1. A run by levels
 * also fails when one of its levels was won by nobody.
 */
namespace Soak;

/// <summary>Tells what came of the games, and with its exit code whether all is well.</summary>
internal static class Report
{
    private const int MostTroubles = 10;

    public static int OfLevels(List<Result> results)
    {
        Console.WriteLine("level    won  moves left  settled within");
        var isGood = true;
        foreach (var level in results.GroupBy(static result => result.Level))
        {
            var won = level.Where(static result => result.IsWon).ToArray();
            var left = won.Length == 0 ? "-" : $"{won.Min(static result => result.MovesLeft)} to {won.Max(static result => result.MovesLeft)}";
            Console.WriteLine($"{level.Key,5} {won.Length,3}/{level.Count(),-3} {left,9}  {level.Max(static result => result.LongestSettling),11:0.0} s{(won.Length == 0 ? "  nobody wins" : "")}");
            isGood &= won.Length > 0;
        }
        // TellTroubles stands first because && would skip its printing once a level without a win
        // has made isGood false.
        return TellTroubles(results) && isGood ? 0 : 1;
    }

    public static int OfRandom(List<Result> results)
    {
        // Max and Average throw on an empty list, so there must be at least one result.
        Console.WriteLine($"{results.Count} games, settled within {results.Max(static result => result.LongestSettling):0.0} s, {results.Average(static result => result.Seconds) * 1000:0} ms each");
        return TellTroubles(results) ? 0 : 1;
    }

    /// <summary>Tells each kind of trouble once, with the first game that had it.</summary>
    public static bool TellTroubles(List<Result> results)
    {
        var troubles = results.Where(static result => result.Trouble != "").ToArray();
        // The first line of a trouble decides its kind, so texts that differ only further down
        // count together. Kinds beyond the ten commonest are not printed, but their games are
        // still in the total below.
        foreach (var alike in troubles.GroupBy(static result => result.Trouble.Split('\n')[0]).OrderByDescending(static group => group.Count()).Take(MostTroubles))
        {
            var first = alike.First();
            Console.WriteLine($"\n{alike.Count()} times, first in {(first.Level == 0 ? "random board" : $"level {first.Level}, seed")} {first.Seed}: {first.Trouble}");
        }
        if (troubles.Length > 0) Console.WriteLine($"\n{troubles.Length} of {results.Count} games had trouble");
        return troubles.Length == 0;
    }
}
