namespace ContentBuilder;

/// <summary>Names of notes: "C4" is 60, "F#3", "Bb5".</summary>
internal static class Pitch
{
    public const int MiddleC = 60;

    public static double Frequency(double pitch) => 440 * Math.Pow(2, (pitch - 69) / 12);

    public static int? Parse(string text)
    {
        if (ReadClass(text, out var used) is not { } pitchClass || text.Length != used + 1 || !char.IsAsciiDigit(text[used]))
            return null;
        // Cb4 lies below C4, though its class is that of B.
        var octave = text[used] - '0' + (text.StartsWith("Cb") ? -1 : text.StartsWith("B#") ? 1 : 0);
        return pitchClass + (octave + 1) * 12;
    }

    /// <summary>The note's place in the octave, C being 0, and how many letters named it.</summary>
    public static int? ReadClass(string text, out int used)
    {
        used = 0;
        if (text.Length == 0 || "C D EF G A B".IndexOf(text[0]) is var place && (place < 0 || text[0] == ' '))
            return null;
        used = 1;
        if (text.Length > 1 && text[1] is '#' or 'b')
        {
            place += text[1] == '#' ? 1 : -1;
            used = 2;
        }
        return (place + 12) % 12;
    }
}
