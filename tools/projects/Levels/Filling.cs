namespace Levels;

/// <summary>A kind of thing that fills a motif, and what is sensible for it.</summary>
/// <param name="Key">A code of tables/Items.txt, without its colour; or G, Chain, Honey, Tile, IceCake.</param>
/// <param name="Words">As one would call many of them.</param>
/// <param name="Least">So many of it make a level interesting.</param>
/// <param name="Most">More would be a chore.</param>
/// <param name="Layers">The most that one has.</param>
/// <param name="Gives">What it brings for its goal, each; 0 when the board tells the number.</param>
/// <param name="Goal">Its goal, if it has another name, or none.</param>
/// <param name="NeedsBangs">Matches alone don't get it.</param>
/// <param name="LastRow">It starts above, for it wants down.</param>
internal sealed record Filling(string Key, string Words, int Least, int Most, int Layers = 1, int Gives = 0, string? Goal = null, bool NeedsBangs = false, int LastRow = 8)
{
    private const string None = "";

    private static readonly Dictionary<string, Filling> All = new Filling[]
    {
        new("Box", "boxes", 6, 30, Layers: 3),
        new("Cake", "eggs", 5, 24),
        new("Barrel", "barrels", 4, 14),
        new("Pumpkin", "pumpkins", 4, 16),
        new("Lamp", "lamps", 3, 10),
        new("Shell", "sheep", 3, 12),
        new("Owl", "owls", 3, 8, Layers: 2, NeedsBangs: true),
        new("Flower", "sunflowers", 2, 8),
        new("Wood", "planks", 1, 9),
        new("Bomb", "bombs", 1, 5),
        new("Gourd", "lights", 1, 5),
        new("Hat", "hats", 1, 3, Gives: 10),
        new("Toas", "hives", 1, 4, Gives: 8),
        new("Pot", "pots", 1, 4, Gives: 5, Goal: "Pumpkin"),
        new("CB", "crates", 5, 18, Layers: 2),
        new("Stone", "geodes", 3, 10, NeedsBangs: true),
        new("Bird", "mice", 2, 7, LastRow: 4),
        new("SeedBox", "seed boxes", 1, 3, Gives: 8, Goal: "G"),
        new("SC", "beams", 1, 6, NeedsBangs: true),
        new("Fridge", "cupboards", 1, 3),
        new("Pig", "piggy banks", 2, 9, NeedsBangs: true),
        new("GA", "capsules", 4, 14),
        new("SP", "parcels", 2, 6, Goal: None),
        new("FC", "tins", 1, 4, NeedsBangs: true),
        new("TD", "ducks", 2, 8),
        new("Drill", "drills", 1, 4, Goal: None),
        new("CC", "candy jars", 1, 4, Gives: 9),
        new("UFO", "saucers", 1, 3, Gives: 4, NeedsBangs: true),
        new("Charger", "charging stations", 1, 2, Goal: "Battery"),
        new("JumpOwl", "frogs", 2, 6, LastRow: 5),
        new("CL", "flasks", 1, 2),
        new("Bush", "bushes", 1, 4),
        new("S", "safes", 1, 4, NeedsBangs: true),
        new("Soda", "bottles", 1, 5),
        new("Hamster", "hamsters", 1, 4),
        new("BN", "nests", 1, 2, LastRow: 5),
        new("FW", "clocks", 1, 3),
        new("G", "grass", 10, 40, Layers: 2),
        new("Water", "water", 4, 14),
        new("Chain", "chains", 4, 20, Layers: 2, Goal: None),
        new("Honey", "clouds", 6, 24, Goal: None),
        new("Tile", "panes", 4, 14, NeedsBangs: true),
        new("IceCake", "curtains", 1, 3, Goal: None),
    }.ToDictionary(static filling => filling.Key);

    public bool IsFloor => Key is "G" or "Water";

    public bool IsCover => Key is "Chain" or "Honey" or "Tile" or "IceCake";

    /// <summary>It comes in five colours, each with a code of its own.</summary>
    public bool IsColoured => Key is "CB" or "CL" or "Drill";

    public bool IsGoal => Goal != None;

    public PieceKind? Piece => PieceKind.Of(IsColoured ? Key + 'A' : Key);

    public static Filling Of(string key) => All.TryGetValue(key, out var filling) ? filling : throw new FormatException($"nobody says how to fill a shape with {key}");
}
