namespace Game;

/// <summary>A won level, and all that it brings.</summary>
/// <param name="Pieces">Collected for the running task.</param>
/// <param name="Points">What the level is worth in contests and passes: 1, 3 or 5, by its difficulty.</param>
public sealed record LevelWin(int Coins, int Stars, int Pieces = 0, int Points = 1)
{
    /// <summary>The level was begun by somebody in the town and is no step of the ladder.</summary>
    public bool IsMapEvent { get; } = Progress.CheckIsMapEventGame();

    /// <summary>What the won level is called.</summary>
    public string Title { get; } = Progress.CheckIsMapEventGame() ? Texts.Get("txt_role_game") : Progress.GetLevelTitle();
}
