namespace Game;

/// <summary>Where the monster of a fight stands.</summary>
public sealed partial class ItemManager
{
    private const int MonsterRow = 2;

    public static bool CheckIsMonsterPoint(Point point) => CheckIsMonsterPoint(point.Row, point.Col);

    public static bool CheckIsMonsterPoint(int row, int col) => row == MonsterRow && CheckIsMonsterCol(col);

    /// <summary>What goes up here hits the monster.</summary>
    public static bool CheckIsMonsterCol(int col)
    {
        var (first, last) = GetMonsterCols();
        return first <= col && col <= last;
    }

    /// <summary>The first and the last column below the monster.</summary>
    public static (int First, int Last) GetMonsterCols() => LevelDataManage.Instance.GetPveGoalType() switch
    {
        nameof(GoalType.Monster1) => (3, 5),
        nameof(GoalType.Monster2) => (2, 5),
        nameof(GoalType.Monster3) => (2, 6),
        _ => (0, -1)
    };
}
