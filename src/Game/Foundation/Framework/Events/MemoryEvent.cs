namespace Game;

/// <summary>Asks whoever holds memory that can be had again to let go of it.</summary>
public enum MemoryEvent { FreeHeapMemory, FreeMemory }
