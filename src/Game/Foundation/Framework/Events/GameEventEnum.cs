namespace Game;

/// <summary>What happens in the game and others want to hear of, through <see cref="GlobalEvent"/>.</summary>
public enum GameEventEnum
{
    CoinChange,
    LifeChange,
    StarChange,

    /// <summary>Team mates sent lives.</summary>
    TeamLifeChange,
    RefreshUserInfo,

    /// <summary>The player has joined or left a team, or something about it is new.</summary>
    TeamChange,

    /// <summary>New rankings have come.</summary>
    LeaderboardChange,

    /// <summary>The board goes on to the next move.</summary>
    GameNextMove,

    /// <summary>A move is used up.</summary>
    GameReduceMove,

    /// <summary>The farm's store holds other goods than before.</summary>
    StoreRefresh,
}
