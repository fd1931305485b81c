using System.Globalization;

namespace Soak;

/// <summary>One game to play.</summary>
/// <param name="Level">0 for a random board.</param>
/// <param name="Way">How the player plays, and how far.</param>
/// <param name="Folder">Where the level lies if the game doesn't have it yet, as a developer's folder.</param>
internal readonly record struct Job(int Level, int Seed, Way Way = Way.ToTheEnd, string Folder = "")
{
    public static Job Parse(string text) =>
        text.Split(':', 4) is [var level, var seed, var way, var folder]
            ? new Job(int.Parse(level, CultureInfo.InvariantCulture), int.Parse(seed, CultureInfo.InvariantCulture), Enum.Parse<Way>(way), folder)
            : throw new FormatException(text);

    public override string ToString() => $"{Level}:{Seed}:{Way}:{Folder}";
}
