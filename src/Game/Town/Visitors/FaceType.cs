namespace Game;

/// <summary>What the bubble above one of the townspeople tells: how they feel, or the good that they want.</summary>
public enum FaceType { None, Happy, Gloomy, Need }
