namespace Game;

/// <summary>How far something is that loads beside the game.</summary>
/// <param name="Progress">0 to 1.</param>
public readonly record struct LoadState(bool IsDone, float Progress)
{
    public static LoadState CompleteState => new(true, 1);
}
