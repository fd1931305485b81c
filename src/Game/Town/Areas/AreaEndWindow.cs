namespace Game;

/// <summary>Tells the player that the whole town is restored.</summary>
public sealed class AreaEndWindow : UIWindowBase;
