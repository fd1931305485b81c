using Game;

namespace ContentBuilder;

/// <summary>What the level builder has to know of a kind of piece.</summary>
/// <param name="Most">The highest number that may follow it: layers to break, or pieces that a drill collects.</param>
/// <param name="Units">How many its goal counts for one of it. 0: it can't be a goal.</param>
/// <param name="Gives">The goal for which it brings pieces in the course of the level.</param>
/// <param name="CanFall">It may come in from above.</param>
internal sealed record PieceKind(PieceShape Shape = PieceShape.One, int Most = 1, int Units = 1, ItemsKey? Gives = null, bool CanFall = false)
{
    private static readonly Dictionary<ItemsKey, PieceKind> Kinds = Make();

    /// <summary>Null for codes that no level may use.</summary>
    public static PieceKind? Of(ItemsKey key) => Kinds.GetValueOrDefault(key);

    public static bool IsColour(string key) => key is "A" or "B" or "C" or "D" or "E";

    private static Dictionary<ItemsKey, PieceKind> Make()
    {
        var kinds = new Dictionary<ItemsKey, PieceKind>();
        Add(new(CanFall: true), ItemsKey.A, ItemsKey.B, ItemsKey.C, ItemsKey.D, ItemsKey.E);
        Add(new(Units: 0, CanFall: true), ItemsKey.P, ItemsKey.H, ItemsKey.V, ItemsKey.T, ItemsKey.LB);
        Add(new(Units: 0, CanFall: true), ItemsKey.SP, ItemsKey.SPLB, ItemsKey.SPT, ItemsKey.SPP, ItemsKey.SPH, ItemsKey.SPV);
        Add(new(CanFall: true), ItemsKey.Cake, ItemsKey.Coin, ItemsKey.Barrel, ItemsKey.Pumpkin, ItemsKey.Lamp, ItemsKey.Shell, ItemsKey.Stone,
            ItemsKey.Pig, ItemsKey.TD, ItemsKey.Bird, ItemsKey.JumpOwl, ItemsKey.Flower);
        Add(new(Most: 2, CanFall: true), ItemsKey.GA);
        Add(new(Most: 4), ItemsKey.Box, ItemsKey.Owl, ItemsKey.CBA, ItemsKey.CBB, ItemsKey.CBC, ItemsKey.CBD, ItemsKey.CBE);
        Add(new(Gives: ItemsKey.Toas), ItemsKey.Toas);
        Add(new(Gives: ItemsKey.CC), ItemsKey.CC);
        Add(new(Gives: ItemsKey.UFO), ItemsKey.UFO);
        Add(new(Gives: ItemsKey.Hat), ItemsKey.Hat);
        Add(new(Units: 0, Gives: ItemsKey.Pumpkin), ItemsKey.Pot);
        Add(new(Units: 0), ItemsKey.SeedBox);
        Add(new(PieceShape.Square), ItemsKey.S, ItemsKey.Bush);
        Add(new(PieceShape.Square, Gives: ItemsKey.Bird), ItemsKey.BN);
        Add(new(PieceShape.Square, Units: 4), ItemsKey.Soda, ItemsKey.SodaR, ItemsKey.SodaY, ItemsKey.SodaB, ItemsKey.SodaG, ItemsKey.SodaP, ItemsKey.Hamster);
        Add(new(PieceShape.Square, Units: 6), ItemsKey.FC);
        Add(new(PieceShape.Square, Units: 8), ItemsKey.FW);
        Add(new(PieceShape.Square, Units: 9), ItemsKey.Fridge);
        Add(new(PieceShape.Square, Units: 0), ItemsKey.Charger);
        Add(new(PieceShape.Block, Units: 5), ItemsKey.CLA, ItemsKey.CLB, ItemsKey.CLC, ItemsKey.CLD, ItemsKey.CLE);
        Add(new(PieceShape.Line), ItemsKey.Wood, ItemsKey.SC);
        Add(new(PieceShape.Pair, Most: 15, Units: 0), ItemsKey.DrillA, ItemsKey.DrillB, ItemsKey.DrillC, ItemsKey.DrillD, ItemsKey.DrillE);
        Add(new(PieceShape.Cluster), ItemsKey.Bomb, ItemsKey.Gourd);
        return kinds;

        void Add(PieceKind kind, params ReadOnlySpan<ItemsKey> keys)
        {
            foreach (var key in keys) kinds.Add(key, kind);
        }
    }
}
