/*
 * Reads the command line and hands the work to Drawing, Retuning, CurveTable or, in a worker
 * process, Workers. What they return becomes the exit code; 2 means that the arguments fit no
 * command and Usage was printed. Place.Range decides within the patterns whether the levels make
 * sense, so a malformed range ends at Usage too.
 */
namespace Levels;

internal static class Program
{
    private const string Usage =
        """
        tools/levels draft FROM-TO [SEED]
            writes the levels that aren't there yet, from the shapes and chapters in content/levels: tries many boards for each
            place, plays them, and keeps the one where skill counts most and luck least. Look at them, edit them or delete
            them; another SEED brings others
        tools/levels tune FROM-TO
            plays levels and writes the moves with which the simple player wins as often as their places ask for
        tools/levels table FROM-TO [GAMES]
            shows for each level how often the simple player wins, how often that should be, and the level that looks most alike
        FROM-TO may also be one level, or several such with commas.
        """;

    private static async Task<int> Main(string[] arguments)
    {
        switch (arguments)
        {
            case [Worker.Argument]:
                return Workers.Serve();
            // The slice takes whatever follows the range: "draft 7" leaves it empty and uses seed
            // 1, "draft 7 3" uses 3, and a further argument falls through to Usage.
            case ["draft", var range, .. var seed] when Place.Range(range) is { } places && seed.Length < 2:
                return await Drawing.Draft(places, seed is [var chosen] ? int.Parse(chosen) : 1);
            case ["tune", var range] when Place.Range(range) is { } places:
                return await Retuning.Tune(places);
            case ["table", var range, .. var games] when Place.Range(range) is { } places && games.Length < 2:
                return CurveTable.Print(places, games is [var count] ? int.Parse(count) : Tuning.Sample);
            default:
                Console.Error.WriteLine(Usage);
                return 2;
        }
    }
}
