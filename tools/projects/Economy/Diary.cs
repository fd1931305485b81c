namespace Economy;

/// <summary>A player's life, level by level.</summary>
internal sealed class Diary
{
    public List<Day> Days { get; } = [];

    /// <summary>What follows after the last level.</summary>
    public List<Day> Stages { get; } = [];

    public Day Today => Stages.Count > 0 ? Stages[^1] : Days[^1];
    public HashSet<string> Made { get; } = [];

    /// <summary>Goods that came from nowhere, or got lost.</summary>
    public List<string> Mistakes { get; } = [];
}
