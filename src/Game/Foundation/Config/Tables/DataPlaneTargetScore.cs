using static Game.CellForm;

namespace Game;

/// <summary>How much each goal attracts a paper plane. A goal without a row counts 100.</summary>
public sealed class DataPlaneTargetScore : ConfigTable<DataPlaneTargetScore, PlaneTargetScoreKey, PlaneTargetScoreType>;

public enum PlaneTargetScoreKey
{
    Monster, Grass, GrassY, Honey, Water, Yellow, Blue, Green, Pink, Box, ColorBox, Safe, Soda, Fridge, Bird, Owl, Cake, Bush, Toas,
    Coin, Barrel, Sunflower, Rabbit, Shell, Quirkyegg, Stone, Diamond, Bulb, Bomb, Pig, Dye, Wood, TimeBomb, Birdnest, MagicHat, CL,
    JumpOwl, SC, CC, GA, Pot, Pumpkin, SP, Lamp, FishCan, SeedBox, UFO, TD, Hamster, Charger, Battery
}

public enum PlaneTargetScoreType
{
    GoalType,
    [Cell(Whole)] Score,
    /// <summary>Added for each hit that the target has already taken.</summary>
    [Cell(Whole)] LvScore
}
