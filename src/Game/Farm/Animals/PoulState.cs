namespace Game;

/// <summary>What an animal does: waits for its feed, digests it, or is proud of what it has to give.</summary>
public enum PoulState { Hungry, Fed, Ready }
