namespace Game;

/// <summary>What the player can switch on and off.</summary>
public enum GameSetting { Music, Sound, Vibrate, Hints, Notifications }
