namespace Game;

/// <summary>Explains the champion's dive.</summary>
public sealed class ChampionInfoWindow : UIWindowBase;
