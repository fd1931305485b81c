namespace Game;

/// <summary>The tools a player may use during a level: shovel, mower, shears and broom.</summary>
public enum BoosterType
{
    None, Booster1, Booster2, Booster3, Booster4
}
