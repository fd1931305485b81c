namespace Game;

/// <summary>What can lie under a piece. Only the goal is read.</summary>
public sealed class DataGrass : ConfigTable<DataGrass, GrassKey, GrassType>;

public enum GrassKey { G, GY, Water }

public enum GrassType
{
    key, ItemType, MatchType,
    [Cell(typeof(GoalType))] GoalType,
    ResName, ResShadowName, ResShineName
}
