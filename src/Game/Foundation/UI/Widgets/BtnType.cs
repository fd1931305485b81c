namespace Game;

/// <summary>How a button with animated art draws attention.</summary>
public enum BtnType
{
    Static,

    /// <summary>It swells and shrinks, and its glow comes and goes.</summary>
    Breathe,

    /// <summary>By its art alone.</summary>
    Anim,

    /// <summary>Not at all, and it doesn't give under the finger either.</summary>
    None
}
