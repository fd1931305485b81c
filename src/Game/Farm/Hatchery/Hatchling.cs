namespace Game;

/// <summary>A pet that the hatchery can breed.</summary>
/// <param name="Tickets">Its price.</param>
/// <param name="Seconds">How long that takes.</param>
/// <param name="LevelText">How its level is written.</param>
public sealed record Hatchling(string PetID, int Level, int Tickets, int Seconds, string LevelText, Sprite? Icon, Sprite? Badge);
