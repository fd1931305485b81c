namespace Game;

/// <summary>The kinds of events that visitors of the town bring.</summary>
public enum RoleEventType
{
    Normal, New, Return, GameFail, Build, Talk,
    Game = 100, Fishing, Jigsaw, FindGood
}
