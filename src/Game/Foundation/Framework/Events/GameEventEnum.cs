namespace Game;

/// <summary>What happens in the game and others want to hear of, through <see cref="GlobalEvent"/>.</summary>
public enum GameEventEnum
{
    CoinChange,
    LifeChange,
    StarChange,

    /// <summary>Team mates sent lives.</summary>
    TeamLifeChange,
    ButtonScale,

    /// <summary>An avatar was picked. Argument: its index.</summary>
    RefreshHead,
    RefreshUserInfo,

    /// <summary>A building or character of the town was tapped. Arguments: its id, its kind of view.</summary>
    TapMapGoods,

    /// <summary>The board goes on to the next move.</summary>
    GameNextMove,

    /// <summary>A move is used up.</summary>
    GameReduceMove,
    RefreshFishingDay,
    RefreshChampion,
    RefreshTownPass,

    /// <summary>The farm's store holds other goods than before.</summary>
    StoreRefresh,

    /// <summary>The player wants to see where a good is made. Argument: the good's id.</summary>
    FindFarmBuilding,
}
