namespace Game;

/// <summary>Where an advertisement could be offered. The server's rules know the places by their numbers.</summary>
public enum AdPosType
{
    ResMove = 1, Booster, GameGift, AddLife, ShopFreeCoin, WinDoubleCoin, GameWin, GameFail, Idle,
    TownPass = 100, TownTreasure, EndlessTreasure
}
