namespace Game;

/// <summary>How rare a pet is. The best comes first; the names are also those of badges.</summary>
public enum PetQuality { S, A, B, C }
