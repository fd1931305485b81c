namespace Game;

/// <summary>What can be the occasion of a talk.</summary>
public enum RoleEventTrigger { AppStart = 101, PassLevel, Build, Return, LevelWin, PlantFirst }
