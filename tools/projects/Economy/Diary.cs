namespace Economy;

/// <summary>A player's life, level by level.</summary>
internal sealed class Diary
{
    public List<Day> Days { get; } = [];
    public Day Today => Days[^1];
    public HashSet<string> Made { get; } = [];

    /// <summary>Goods that came from nowhere, or got lost.</summary>
    public List<string> Mistakes { get; } = [];
}
