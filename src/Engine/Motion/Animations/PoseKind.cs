namespace Engine;

/// <summary>What a key of an animation can change on its part.</summary>
internal enum PoseKind : byte
{
    /// <summary>Moved away from where the part rests.</summary>
    Move,

    /// <summary>Degrees beyond those of the resting part.</summary>
    Turn,

    /// <summary>Times the scale of the resting part.</summary>
    Scale,

    /// <summary>Times the opacity of the resting part.</summary>
    Alpha,
    Colour,

    // From here on values change at once, at the time of their key.
    Sprite,
    Shown,
    Order,
}
