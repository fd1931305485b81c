namespace Game;

/// <summary>What a level asks for.</summary>
public enum GoalType
{
    None, Coin, Red, Yellow, Green, Blue, Pink, Box, Grass, GrassY, ColorBox, Safe, Soda, Fridge, Bird, Owl, Cake, Bush, Toas, Barrel,
    Honey, Sunflower, Shell, Quirkyegg, Stone, Bulb, Bomb, Wood, Pig, TimeBomb, Birdnest, MagicHat, CL, Lamp, JumpOwl, SC, CC, GA, Pot,
    Pumpkin, SP, FishCan, SeedBox, UFO, TD, Hamster, Charger, Battery, Water, Tile, Monster1, Monster2, Monster3,

    /// <summary>Whichever monster the level has.</summary>
    Monster
}
