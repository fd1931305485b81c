/*
 * Reads the command line, turns it into jobs or a single long run, and gives the outcome back as
 * the exit code. Main matches the arguments against list patterns; level and random games become
 * one Job for each combination, which Workers plays and Balance or Report sums up. Number and
 * Levels answer unreadable text with 0 or an empty array, so that a pattern fails and the usage is
 * printed with code 2.
 */
using System.Globalization;

namespace Soak;

internal static class Program
{
    /// <summary>
    /// The default of 20 seeds is written out here and again in two cases of Main; they have to
    /// change together.
    /// </summary>
    private const string Usage =
        """
        tools/soak FROM-TO [SEEDS]
            plays levels to their end, each with 20 or SEEDS different seeds, and prints for each how many were won, the moves
            left then, and the longest time that the board took to settle after a move
        tools/soak balance FROM-TO [SEEDS]
            lets a keen player, a simple one and a careless one play on until they have won, and prints how often each had the
            moves for it: where they differ little, luck decides
        tools/soak journey LAST [SEED]
            starts the game for the first time and goes on to level LAST, with nothing but a finger and what the screen shows. The seed
            chooses habits too: quick or slow, skipping lessons, leaving windows open, losing the data folder. Fails when something
            doesn't come that comes once to every player, or comes twice
        tools/soak random GAMES [FIRST]
            plays on random boards, a different one each game; FIRST repeats a game that failed
        tools/soak stray TAPS [SEED]
            a finger strays over the whole game, in a team and in all contests of the game's own server, over a wire that
            loses calls and answers, with a mate who throws it out, a wrong clock, a New Year, kills and restores; tells what
            it met, and fails when a prize, cup, egg or life doesn't add up, or the back key doesn't lead home
        tools/soak farm [DAYS] [SEED]
            looks after the farm for 30 or DAYS days with nothing but a finger, tells what is new each day, and names
            what there was never met; in the first month, three days without anything new fail the run

        Every third game is closed after each move and goes on from its saved board. An exception, a board that never settles,
        one that comes back changed, a lost piece or a level that nobody wins fails the run. So does, wherever a finger goes, a free button that
        doesn't answer a tap, and a screen that for over a second takes none, while nothing moves or says why.
        """;

    private static int Main(string[] arguments)
    {
        switch (arguments)
        {
            case [Worker.Argument]:
                return Workers.Serve();
            // The slice holds whatever follows, so its length has to be checked: one argument too
            // many leads to the usage.
            case ["journey", var last, .. var seed] when Number(last) > 0 && seed.Length < 2:
                return Journey.Go(Number(last), seed is [var chosen] ? Number(chosen) : 1) ? 0 : 1;
            case ["stray", var taps, .. var seed] when Number(taps) > 0 && seed.Length < 2:
                return Stray.Go(Number(taps), seed is [var picked] ? Number(picked) : 1) ? 0 : 1;
            case ["balance", var measured, .. var seeds] when Levels(measured) is [_, ..] compared && seeds.Length < 2:
                var repeats = seeds is [var wanted] ? Number(wanted) : 20;
                // All three ways play the same level with the same seeds, so 2 levels and 20 seeds
                // make 120 jobs.
                return Balance.Tell(Workers.Play(compared.SelectMany(level => Enumerable.Range(1, repeats).SelectMany(seed => new[] { Way.Simple, Way.Keen, Way.Careless }.Select(way => new Job(level, seed, way))))));
            case ["farm", .. var month] when month.Length < 3:
                return FarmMonth.Go(month is [var days, ..] ? Number(days) : FarmMonth.Days, month is [_, var chance] ? Number(chance) : 1) ? 0 : 1;
            case ["random", var games, .. var first] when Number(games) > 0:
                var start = first is [var from] ? Number(from) : 1;
                // Level 0 asks for a random board made from the seed. The number of the game is
                // its seed, so "random 1 37" plays game 37 alone.
                return Report.OfRandom(Workers.Play(Enumerable.Range(start, Number(games)).Select(static seed => new Job(0, seed))));
            // Has no leading word and therefore stands last; a mistyped command gives no levels
            // here and falls through to the usage.
            case [var levels, .. var seeds] when Levels(levels) is [_, ..] range && seeds.Length < 2:
                var count = seeds is [var given] ? Number(given) : 20;
                return Report.OfLevels(Workers.Play(range.SelectMany(level => Enumerable.Range(1, count).Select(seed => new Job(level, seed)))));
            default:
                Console.Error.WriteLine(Usage);
                return 2;
        }
    }

    /// <summary>
    /// Takes digits only: a sign, a space, an empty text or a number too large for an int gives 0,
    /// which callers use as "not a number".
    /// </summary>
    private static int Number(string text) => int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;

    /// <summary>"7" or "1-20", without numbers for which there is no level.</summary>
    internal static int[] Levels(string text)
    {
        // "7" gives one end, which is both first and last. "5-" gives 5 and 0, and is turned down
        // like "5-3" or "1-2-3".
        var ends = text.Split('-').Select(Number).ToArray();
        return ends.Length <= 2 && ends[0] > 0 && ends[^1] >= ends[0] ? [.. AllLevels().Where(level => level >= ends[0] && level <= ends[^1])] : [];
    }

    /// <summary>
    /// "lv12.txt" gives 12. Sorted as numbers, since by name lv10 would come before lv2.
    /// </summary>
    internal static IEnumerable<int> AllLevels() => Directory
        .EnumerateFiles(Path.Combine(Engine.Resources.FindFolder(), "files", "Config", "Level"), "lv*.txt")
        .Select(static file => Number(Path.GetFileNameWithoutExtension(file)[2..]))
        .Order();
}
