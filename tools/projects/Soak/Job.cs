using System.Globalization;

namespace Soak;

/// <summary>One game to play.</summary>
/// <param name="Level">0 for a random board.</param>
/// <param name="Way">How the player plays, and how far.</param>
internal readonly record struct Job(int Level, int Seed, Way Way = Way.ToTheEnd)
{
    public static Job Parse(string text) =>
        text.Split(':') is [var level, var seed, var way]
            ? new Job(int.Parse(level, CultureInfo.InvariantCulture), int.Parse(seed, CultureInfo.InvariantCulture), Enum.Parse<Way>(way))
            : throw new FormatException(text);

    public override string ToString() => $"{Level}:{Seed}:{Way}";
}
