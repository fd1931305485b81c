namespace Levels;

/// <summary>The moves that a level should give, by those that games took.</summary>
internal static class Tuning
{
    /// <summary>Games that tell well enough how often a level is won, and the first of them, which none are chosen by before.</summary>
    public const int Sample = 60, FirstOfSample = 1;

    /// <summary>The number of moves that comes closest to a rate: for the games of the sample, and a little for all others too.</summary>
    public static int Moves(int[] sample, int[] all, double rate) =>
        Enumerable.Range(5, 60).MinBy(moves => Math.Abs(MovesNeeded.Share(all, moves) - rate) + Math.Max(0, Math.Abs(MovesNeeded.Share(sample, moves) - rate) - Place.Tolerance * 0.8) * 3);

    public static bool Fits(int[] sample, int moves, double rate) => Math.Abs(MovesNeeded.Share(sample, moves) - rate) <= Place.Tolerance;
}
