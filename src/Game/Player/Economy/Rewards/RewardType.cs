namespace Game;

/// <summary>What the player can be given; the names stand in reward strings.</summary>
public enum RewardType
{
    Life, Coin, Plane, RocketH, Tnt, Lightball, SuperLightball, Booster1, Booster2, Booster3, Booster4, Box, Star, GameMove, Pet_1001,
    Pet_1002, Pet_1003, Pet_1004, Pet_1005, SpeedTicket
}
