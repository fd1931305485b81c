namespace Game;

/// <summary>How a piece comes into being.</summary>
public enum CreateItemType
{
    /// <summary>Laid out with the level.</summary>
    InitCreate,

    /// <summary>Made while the level is played.</summary>
    Create,

    /// <summary>A special piece that the player brought along.</summary>
    CreateTake
}
