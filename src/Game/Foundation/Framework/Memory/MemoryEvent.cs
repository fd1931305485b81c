namespace Game;

/// <summary>Tells all who keep a cache, through <see cref="GlobalEvent"/>, that it is time to let go.</summary>
public enum MemoryEvent { FreeHeapMemory, FreeMemory }
