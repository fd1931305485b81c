namespace Game;

/// <summary>Lets the player set up the game. Each of its switches knows by itself what it sets.</summary>
public sealed class GameSettingsWindow : UIWindowBase;
