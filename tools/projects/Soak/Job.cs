using System.Globalization;

namespace Soak;

/// <summary>One game to play.</summary>
/// <param name="Level">0 for a random board.</param>
internal readonly record struct Job(int Level, int Seed)
{
    public static Job Parse(string text) =>
        text.Split(':') is [var level, var seed] ? new Job(int.Parse(level, CultureInfo.InvariantCulture), int.Parse(seed, CultureInfo.InvariantCulture)) : throw new FormatException(text);

    public override string ToString() => $"{Level}:{Seed}";
}
