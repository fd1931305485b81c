namespace Game;

/// <summary>What a step of a lesson does with a cell.</summary>
public enum ItemTutorialType
{
    /// <summary>Dark, and not to be touched.</summary>
    Disable,

    /// <summary>Bright, and not to be touched.</summary>
    Enable,

    /// <summary>The swipe leads from here.</summary>
    Swap1,

    /// <summary>The swipe leads here.</summary>
    Swap2,

    Tap
}
