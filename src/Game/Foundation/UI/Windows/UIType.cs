namespace Game;

/// <summary>What a window is: it decides which windows lie above it, and which one it covers.</summary>
public enum UIType
{
    /// <summary>Part of a screen: lies below all others and covers none.</summary>
    GameUI,
    Fixed,

    /// <summary>A usual window or dialog. While one is open the screen behind it is left alone.</summary>
    Normal,
    TopBar,
    PopUp,
}
