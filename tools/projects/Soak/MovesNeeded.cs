namespace Soak;

/// <summary>The moves that games took, the shortest first; those never won come last.</summary>
internal static class MovesNeeded
{
    public static int[] By(IEnumerable<Result> games) => [.. games.Select(static game => game.IsWon ? game.Moves * 2 - game.MovesLeft : int.MaxValue).Order()];

    /// <summary>The part of the games for which so many moves are enough.</summary>
    public static double Share(int[] needed, int moves) => (double)needed.Count(one => one <= moves) / needed.Length;

    /// <summary>With so many moves this part of the games is won.</summary>
    public static int At(int[] needed, double share) => needed[Math.Min((int)(needed.Length * share), needed.Length - 1)];
}
