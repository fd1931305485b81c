namespace Game;

/// <summary>Explains the town pass.</summary>
public sealed class TownPassInfoWindow : UIWindowBase;
