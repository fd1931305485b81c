namespace ContentBuilder;

/// <summary>What the level builder has to know of a kind of piece.</summary>
/// <param name="Most">The highest number that may follow it: layers to break, or pieces that a drill collects.</param>
/// <param name="Units">How many its goal counts for one of it. 0: it can't be a goal.</param>
/// <param name="Gives">The goal for which it brings pieces in the course of the level.</param>
/// <param name="CanFall">It may come in from above.</param>
internal sealed record PieceKind(PieceShape Shape = PieceShape.One, int Most = 1, int Units = 1, string? Gives = null, bool CanFall = false)
{
    private static readonly Dictionary<string, PieceKind> Kinds = Make();

    /// <summary>Null for codes that no level may use.</summary>
    public static PieceKind? Of(string key) => Kinds.GetValueOrDefault(key);

    public static bool IsColour(string key) => key is "A" or "B" or "C" or "D" or "E";

    private static Dictionary<string, PieceKind> Make()
    {
        var kinds = new Dictionary<string, PieceKind>();
        Add(new(CanFall: true), "A", "B", "C", "D", "E");
        Add(new(Units: 0, CanFall: true), "P", "H", "V", "T", "LB");
        Add(new(Units: 0, CanFall: true), "SP", "SPLB", "SPT", "SPP", "SPH", "SPV");
        Add(new(CanFall: true), "Cake", "Coin", "Barrel", "Pumpkin", "Lamp", "Shell", "Stone",
            "Pig", "TD", "Bird", "JumpOwl", "Flower");
        Add(new(Most: 2, CanFall: true), "GA");
        Add(new(Most: 4), "Box", "Owl", "CBA", "CBB", "CBC", "CBD", "CBE");
        Add(new(Gives: "Toas"), "Toas");
        Add(new(Gives: "CC"), "CC");
        Add(new(Gives: "UFO"), "UFO");
        Add(new(Gives: "Hat"), "Hat");
        Add(new(Units: 0, Gives: "Pumpkin"), "Pot");
        Add(new(Units: 0), "SeedBox");
        Add(new(PieceShape.Square), "S", "Bush");
        Add(new(PieceShape.Square, Gives: "Bird"), "BN");
        Add(new(PieceShape.Square, Units: 4), "Soda", "SodaR", "SodaY", "SodaB", "SodaG", "SodaP", "Hamster");
        Add(new(PieceShape.Square, Units: 6), "FC");
        Add(new(PieceShape.Square, Units: 8), "FW");
        Add(new(PieceShape.Square, Units: 9), "Fridge");
        Add(new(PieceShape.Square, Units: 0), "Charger");
        Add(new(PieceShape.Block, Units: 5), "CLA", "CLB", "CLC", "CLD", "CLE");
        Add(new(PieceShape.Line), "Wood", "SC");
        Add(new(PieceShape.Pair, Most: 15, Units: 0), "DrillA", "DrillB", "DrillC", "DrillD", "DrillE");
        Add(new(PieceShape.Cluster), "Bomb", "Gourd");
        return kinds;

        void Add(PieceKind kind, params ReadOnlySpan<string> keys)
        {
            foreach (var key in keys) kinds.Add(key, kind);
        }
    }
}
