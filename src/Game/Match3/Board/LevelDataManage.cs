namespace Game;

/// <summary>What the file of the present level says.</summary>
public sealed class LevelDataManage : Singleton<LevelDataManage>
{
    /// <summary>0 usual, 1 hard, 2 very hard.</summary>
    public int levelTpye;

    /// <summary>Not 0 for a fight against a monster.</summary>
    public int pveType;

    /// <summary>The codes of what has to be done, in the order in which the level names them.</summary>
    public readonly List<string> gameGoal = [];

    public bool CheckIsPVE() => pveType != 0;

    /// <summary>The monster of the level, or null.</summary>
    public string? GetPveGoalType() => CheckIsPVE() ? gameGoal.FirstOrDefault() : null;
}
