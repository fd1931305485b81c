namespace Game;

/// <summary>What a player may ask for, whether or not the game speaks it. Settings and the names of tables use these names.</summary>
public enum SystemLanguage { Other, English, ChineseSimplified, ChineseTraditional }
