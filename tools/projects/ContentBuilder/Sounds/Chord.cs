namespace ContentBuilder;

/// <summary>A chord by its usual name, such as "Am7" or "C/E".</summary>
internal sealed class Chord
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["add9"] = [0, 2, 4, 7],
        ["sus2"] = [0, 2, 7],
        ["sus4"] = [0, 5, 7],
        ["dim"] = [0, 3, 6],
        ["m7b5"] = [0, 3, 6, 10],
    };

    private readonly int bass;
    private readonly int fifth;
    private readonly HashSet<int> tones;

    private Chord(int root, int[] kind, int bass)
    {
        this.bass = bass;
        fifth = (root + kind.First(step => step >= 6)) % 12;
        tones = [.. kind.Select(step => (root + step) % 12)];
    }

    public static Chord? Parse(string text)
    {
        var parts = text.Split('/');
        if (parts.Length > 2 || Pitch.ReadClass(parts[0], out var used) is not { } root)
            return null;
        if (!Kinds.TryGetValue(parts[0][used..], out var kind))
            return null;
        if (parts.Length == 1)
            return new Chord(root, kind, root);
        return Pitch.ReadClass(parts[1], out used) is { } bass && used == parts[1].Length ? new Chord(root, kind, bass) : null;
    }

    /// <summary>The bass note, next at or above a pitch.</summary>
    public int Bass(int from) => Up(from, bass);

    /// <summary>The fifth that goes with the bass note.</summary>
    public int Fifth(int from) => Up(Bass(from), fifth);

    /// <summary>The chord's tones counted upwards from a pitch, 1 being the first at or above it. Neighbouring chords so stay close to each other.</summary>
    public int Tone(int number, int from)
    {
        for (var pitch = from; ; pitch++)
            if (tones.Contains(pitch % 12) && --number == 0)
                return pitch;
    }

    private static int Up(int from, int pitchClass) => from + (pitchClass - from % 12 + 12) % 12;
}
