namespace Game;

/// <summary>What can cover a piece. Only the goal is read.</summary>
public sealed class DataTops : ConfigTable<DataTops, TopsKey, TopsType>;

public enum TopsKey { Honey, Chain, Tile }

public enum TopsType
{
    key, ItemType, MatchType,
    [Cell(typeof(GoalType))] GoalType,
    ResName, ResShadowName, ResShineName
}
