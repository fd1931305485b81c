namespace Game;

/// <summary>Chooses the colours of random pieces.</summary>
public sealed partial class ItemManager
{
    /// <summary>After the win all colours fall alike, whatever the level has.</summary>
    private static readonly LevelObject[] WinColours = [new("A", 100), new("B", 100), new("C", 100), new("D", 100), new("E", 100)];

    private bool isInitDiff;

    /// <summary>The colour that comes less often to players who fail a lot.</summary>
    public LevelObject? DiffLevelObject { get; private set; }

    private readonly List<LevelObject> gemSpawnChance = [];
    private readonly List<string> outKey = [];

    /// <summary>A colour by the weights of the level.</summary>
    /// <param name="noExplode">Only colours that complete no match at this place.</param>
    public string GetRandomItem(int row, int col, string excludeKey, bool noExplode)
    {
        outKey.Clear();
        gemSpawnChance.Clear();
        if (noExplode) ExcludeMatches(row, col);
        if (excludeKey != "") outKey.Add(excludeKey);
        if (GameStateManager.Instance.Exists() && GameStateManager.Instance.IsWin()) gemSpawnChance.AddRange(WinColours);
        else TakeLevelColours();
        return Draw();
    }

    /// <summary>Of the colours that nobody has to collect, one of the rarest.</summary>
    public LevelObject? GetDynamicDifficultyObj()
    {
        var free = gemSpawnChance.FindAll(static colour => !CheckIsGoalKey(colour.Key) && !TopManager.Instance.CheckIceCakeMatchType(colour.Key));
        if (free.Count == 0) return null;
        var least = free.Min(static colour => colour.Value);
        return Dice.Pick(free.FindAll(colour => colour.Value == least));
    }

    /// <summary>For developers: that colour, and how often it still comes.</summary>
    public string GetDiffStr() => DiffLevelObject is { } colour ? $"{colour.Key}:{Difficulty.DynamicDifficulty.Value * 100}%" : "null";

    public static bool CheckIsGoalKey(string key)
    {
        foreach (var goal in LevelDataManage.Instance.GameGoal)
            if (goal.Key == key) return true;
        return false;
    }

    private void TakeLevelColours()
    {
        var colours = LevelDataManage.Instance.GemSpawnChance;
        foreach (var colour in colours)
            if (!outKey.Contains(colour.Key)) gemSpawnChance.Add(colour);
        if (isInitDiff) return;
        isInitDiff = true;
        DiffLevelObject = GetDynamicDifficultyObj();
        if (DiffLevelObject is not { } rare) return;
        var eased = rare with { Value = (int)(rare.Value * Difficulty.DynamicDifficulty.Value) };
        gemSpawnChance[gemSpawnChance.IndexOf(rare)] = colours[colours.IndexOf(rare)] = eased;
    }

    private string Draw()
    {
        var total = 0;
        foreach (var colour in gemSpawnChance) total += colour.Value;
        var drawn = Dice.Range(0, total);
        foreach (var colour in gemSpawnChance)
            if ((drawn -= colour.Value) < 0) return colour.Key;
        return (gemSpawnChance.Count > 0 ? gemSpawnChance : LevelDataManage.Instance.GemSpawnChance)[0].Key;
    }

    // Lines of three with this place at an end or in the middle, and squares with it in a corner.
    private void ExcludeMatches(int row, int col)
    {
        Exclude(row, col, (0, -1), (0, -2));
        Exclude(row, col, (0, 1), (0, 2));
        Exclude(row, col, (1, 0), (2, 0));
        Exclude(row, col, (-1, 0), (-2, 0));
        Exclude(row, col, (0, -1), (1, 0), (1, -1));
        Exclude(row, col, (0, 1), (1, 0), (1, 1));
        Exclude(row, col, (0, -1), (-1, 0), (-1, -1));
        Exclude(row, col, (0, 1), (-1, 0), (-1, 1));
        Exclude(row, col, (0, -1), (0, 1));
        Exclude(row, col, (-1, 0), (1, 0));
    }

    private void Exclude(int row, int col, params ReadOnlySpan<(int Up, int Right)> others)
    {
        string? key = null;
        foreach (var (up, right) in others)
        {
            if (GameManager.Instance.GetItem(new Point(row + up, col + right)) is not { } item || item.GetMatchType() == MatchType.None) return;
            if (key is not null && key != item.GetKey()) return;
            key = item.GetKey();
        }
        outKey.Add(key!);
    }
}
