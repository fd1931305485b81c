namespace Game;

/// <summary>The kinds of board piece, by the codes of the level files.</summary>
public sealed class DataItems : ConfigTable<DataItems, ItemsKey, ItemsType>;

public enum ItemsKey
{
    A, B, C, D, E, LB, LBS, T, H, V, P, Box, CBA, CBB, CBC, CBD, CBE, S, Soda, SodaR, SodaY, SodaB, SodaG, SodaP, Fridge, Bird, Owl,
    Cake, Bush, Toas, Coin, Barrel, Flower, Rabbit, Shell, QEA, QEB, QEC, QED, QEE, Stone, DD, Gourd, Bomb, Pig, Dye, Wood, FW, BN, Hat,
    CLA, CLB, CLC, CLD, CLE, DrillA, DrillB, DrillC, DrillD, DrillE, JumpOwl, SC, CC, GA, Pot, Pumpkin, SP, SPLB, SPT, SPP, SPH, SPV,
    Lamp, FC, SeedBox, UFO, TD, Hamster, Charger, Battery, Monster
}

public enum ItemsType
{
    key,
    /// <summary>Class of the piece.</summary>
    ItemType,
    [Cell(typeof(MatchType))] MatchType,
    /// <summary>The goal that the piece counts for. "Monster" is whichever monster the level has.</summary>
    [Cell(typeof(GoalType), Or = "Monster")] GoalType,
    /// <summary>Its sprite; some kinds add "-bright" or "_" and their level.</summary>
    ResName,
    ResShadowName,
    ResShineName
}
