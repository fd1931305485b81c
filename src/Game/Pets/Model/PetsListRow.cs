namespace Game;

/// <summary>A kind of pet. Each list has an entry for every level.</summary>
/// <param name="ID">Also the key of its name, and the name of the reward that gives one.</param>
/// <param name="Level">The player's level from which on it can come out of an egg.</param>
/// <param name="Tickets">What it costs in the hatchery.</param>
/// <param name="Hatch">The minutes that the hatchery takes.</param>
/// <param name="Sell">The coins that the player gets for it.</param>
public sealed record PetsListRow([TextKey] string ID, PetQuality Quality, int Level, int[] Attack, int[] HP, int[] Tickets, int[] Hatch, int[] Sell) : TableRow<PetsListRow>
{
    public int LevelMax { get; } = Attack.Length;

    // Two pets that can't hurt each other would fight for ever.
    public int[] Attack { get; } = Attack.All(static attack => attack > 0) ? Attack : throw new FormatException($"{ID} has an Attack below 1");

    public int[] Sell { get; } = new[] { HP, Tickets, Hatch, Sell }.All(list => list.Length == Attack.Length) ? Sell : throw new FormatException($"{ID} needs as many entries in each list as it has levels in Attack");
}
