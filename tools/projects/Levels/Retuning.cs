/*
 * Adjusts the number of moves in existing level files until the simple player's share of wins
 * suits the place. The public Tune skips missing files and coin levels, then runs the private one
 * for all others at once in a shared temporary folder. Skipped levels don't count against the exit
 * code.
 */
namespace Levels;

/// <summary>Sets the moves of levels that were drawn or changed by hand.</summary>
internal static class Retuning
{
    public static async Task<int> Tune(Place[] places)
    {
        var folder = Directory.CreateTempSubdirectory("levels").FullName;
        // Where coins are collected all moves are played, however many there are.
        var tunable = places.Where(static place => File.Exists(place.File) && !new LevelSource(place.File).Goals.Exists(static goal => goal.Key == "Coin"));
        var isGood = await Task.WhenAll(tunable.Select(place => Tune(place, folder)));
        Directory.Delete(folder, recursive: true);
        return Array.TrueForAll(isGood, static good => good) ? 0 : 1;
    }

    private static async Task<bool> Tune(Place place, string folder)
    {
        var number = place.Level * 1000;
        Draft.Compile(place.File, number, folder);
        var games = await Draft.Play(number, folder, Way.Simple, Tuning.FirstOfSample, Tuning.Sample * 2);
        if (Array.Find(games, static game => game.Trouble != "") is { } failed)
        {
            Console.WriteLine($"{place.Level}: left as it is, since a game failed: {failed.Trouble}");
            return false;
        }
        var (sample, all) = (MovesNeeded.By(games.Take(Tuning.Sample)), MovesNeeded.By(games));
        var before = new LevelSource(place.File).Moves;
        // Moves that already fit stay, so tuning a good level again doesn't shift it.
        var moves = Tuning.Fits(sample, before, place.Rate) ? before : Tuning.Moves(sample, all, place.Rate);
        // Just the moves line is replaced, which keeps comments and maps that were edited by hand.
        File.WriteAllText(place.File, File.ReadAllText(place.File).Replace($"\nmoves {before}\n", $"\nmoves {moves}\n"));
        Console.WriteLine($"{place.Level}: {before} -> {moves} moves, won by {MovesNeeded.Share(sample, moves):P0} instead of {place.Rate:P0}");
        return Tuning.Fits(sample, moves, place.Rate);
    }
}
