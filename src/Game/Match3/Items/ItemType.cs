/*
 * Tells pieces apart by what GetItemType returns; CanMatch, IsCanChangeType and SelectItemAni let
 * only Match through.
 */
namespace Game;

/// <summary>The kinds of board piece.</summary>
public enum ItemType
{
    /// <summary>
    /// None is 0 and so the default; a name put in between shifts all numbers after it.
    /// </summary>
    None, Match, Lightball, Tnt, RocketH, RocketV, Plane, Box, ColorBox, Safe, Soda, Fridge, Bird, Owl, Cake, Bush, Toas, Coin, Barrel,
    Sunflower, Rabbit, Shell, Quirkyegg, Stone, Diamond, Bubl, Bomb, Wood, Pig, BN, TB, Hat, Drill, CL, JumpOwl, SC, CC, GA, Pot,
    Pumpkin, SP, Lamp, FishCan, SeedBox, UFO, ToyDuck, Hamster, Charger, Battery, Monster
}
