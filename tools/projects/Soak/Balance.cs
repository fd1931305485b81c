/*
 * Prints one row for each level, with the share of games of each way of playing that are won
 * within the level's moves. The shares come from how many moves the games needed to win, so other
 * move limits can be judged from the same games. The number returned depends on the troubles
 * alone: a level far too hard still gives 0.
 */
namespace Soak;

/// <summary>Tells how much a level asks of its player, from games that went on until they were won.</summary>
internal static class Balance
{
    public static int Tell(List<Result> results)
    {
        Console.WriteLine("level  moves   keen  simple  careless   simple wins after: 1 of 10, half, 9 of 10   and with other moves");
        foreach (var level in results.GroupBy(static result => result.Level))
        {
            var simple = Needed(level, Way.Simple);
            var moves = level.Max(static result => result.Moves);
            // With 20 moves the simple games are also judged at 16, 18, 22, 24 and 26.
            var others = string.Join("  ", new[] { -4, -2, 2, 4, 6 }.Select(more => $"{moves + more}: {Share(simple, moves + more):0} %"));
            Console.WriteLine($"{level.Key,5}  {moves,5}  {Share(Needed(level, Way.Keen), moves),3:0} %  {Share(simple, moves),4:0} %  {Share(Needed(level, Way.Careless), moves),6:0} %  " +
                $"{At(simple, 0.1),19} {At(simple, 0.5),3} {At(simple, 0.9),3}                        {others}");
        }
        return Report.TellTroubles(results) ? 0 : 1;
    }

    private static int[] Needed(IEnumerable<Result> results, Way way) => MovesNeeded.By(results.Where(result => result.Way == way));

    private static double Share(int[] needed, int moves) => 100 * MovesNeeded.Share(needed, moves);

    private static string At(int[] needed, double share) => MovesNeeded.At(needed, share) is var moves and < int.MaxValue ? $"{moves}" : "-";
}
