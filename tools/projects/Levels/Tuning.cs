namespace Levels;

/// <summary>The moves that games took, and what follows for the moves that a level should give.</summary>
internal static class Tuning
{
    /// <summary>Games that tell well enough how often a level is won, and the first of them, which none are chosen by before.</summary>
    public const int Sample = 60, FirstOfSample = 1;

    /// <summary>The moves that each game took, the shortest first; those never won come last.</summary>
    public static int[] Needed(IEnumerable<Result> games) => [.. games.Select(static game => game.IsWon ? game.Moves * 2 - game.MovesLeft : int.MaxValue).Order()];

    public static double Share(int[] needed, int moves) => (double)needed.Count(one => one <= moves) / needed.Length;

    public static int At(int[] needed, double share) => needed[Math.Min((int)(needed.Length * share), needed.Length - 1)];

    /// <summary>The number of moves that comes closest to a rate: for the games of the sample, and a little for all others too.</summary>
    public static int Moves(int[] sample, int[] all, double rate) =>
        Enumerable.Range(5, 60).MinBy(moves => Math.Abs(Share(all, moves) - rate) + Math.Max(0, Math.Abs(Share(sample, moves) - rate) - Place.Tolerance * 0.8) * 3);

    public static bool Fits(int[] sample, int moves, double rate) => Math.Abs(Share(sample, moves) - rate) <= Place.Tolerance;
}
