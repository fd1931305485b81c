namespace Game;

/// <summary>What goes on around the icon of a reward.</summary>
public enum RewardIconState
{
    Normal,

    /// <summary>Earned: it glows.</summary>
    Complete,

    /// <summary>The next one to earn: it glows as well.</summary>
    New,

    /// <summary>It has just come: a flash.</summary>
    Change
}
