namespace Game;

/// <summary>The country behind the board, from a level on: four kinds of parts, each a template in Scenes/Game/Country.</summary>
/// <param name="Level">The first level that is played there.</param>
/// <param name="Sky">Light and weather; it colours the land as well.</param>
/// <param name="Land">The season, and what grows there.</param>
/// <param name="Sights">What there is to see: to the left, to the right, and in the middle.</param>
/// <param name="Wind">What it carries along.</param>
public sealed record ChaptersRow(int Level, string Land, string Sky = "", string[]? Sights = null, string Wind = "") : TableRow<ChaptersRow>
{
    private const string Folder = "Scenes/Game/Country/";

    [TemplatePath] public string LandPath { get; } = $"{Folder}Lands/{Land}";
    [TemplatePath] public string SkyPath { get; } = Sky == "" ? "" : $"{Folder}Skies/{Sky}";
    [TemplatePath] public string WindPath { get; } = Wind == "" ? "" : $"{Folder}Winds/{Wind}";
    [TemplatePath] public string[] SightPaths { get; } = [.. (Sights ?? []).Select(static sight => $"{Folder}Sights/{sight}")];

    /// <summary>The country in which a level lies.</summary>
    public static ChaptersRow Of(int level) => Rows.Last(row => row.Level <= level);
}
