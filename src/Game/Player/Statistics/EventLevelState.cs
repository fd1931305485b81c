namespace Game;

/// <summary>What happened to a level.</summary>
public enum EventLevelState { Enter, Failure, Success, Restart }
