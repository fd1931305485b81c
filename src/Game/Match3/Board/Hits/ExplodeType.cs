namespace Game;

/// <summary>What hits a piece, a cell or a cover.</summary>
public enum ExplodeType
{
    /// <summary>The player taps a special piece.</summary>
    Touch,

    /// <summary>A plain match, on the piece itself or beside it.</summary>
    Simple,
    Plane,
    PlaneTarget,
    RocketV,
    RocketH,
    TNT,
    Lightball,
    ComboLightball,
    FlyPlane,

    /// <summary>A special piece leaves because it takes part in a combo.</summary>
    SpecialSwap,

    /// <summary>The tool that hits one cell.</summary>
    Hammer,
    Bulb,
    Bomb,
    IceCake,
    TimeBomb,
    Drill
}
