namespace ContentBuilder;

/// <summary>What a sign in a map stands for.</summary>
/// <param name="Key">A code of the game.</param>
/// <param name="Number">Layers, or whatever the kind counts; 1 when nothing is said.</param>
/// <param name="Colour">Of ice cakes only.</param>
internal sealed record LevelSign(string Key, int Number = 1, string Colour = "");
