namespace Game;

/// <summary>Two pets have hit each other.</summary>
/// <param name="Mine">The player's, by its place in the team.</param>
/// <param name="Theirs">The opponent's.</param>
/// <param name="MyHP">What the player's has left; 0 when it falls.</param>
public readonly record struct PetRound(int Mine, int Theirs, int MyHP, int TheirHP);
