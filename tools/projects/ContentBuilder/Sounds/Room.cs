namespace ContentBuilder;

/// <summary>A small wooden room: eight walls that throw the sound back, and four corners that scatter it.</summary>
internal static class Room
{
    // Samples between two reflections; they share no factor, so that no pitch rings out.
    private static readonly int[] Walls = [1116, 1188, 1277, 1356, 1422, 1491, 1557, 1617];
    private static readonly int[] Corners = [556, 441, 341, 225];

    /// <summary>The other ear hears the same room from a little further away.</summary>
    private const int Spread = 23;

    /// <summary>How much of the treble each reflection swallows.</summary>
    private const float Damping = 0.35f;

    public static void Add(float[] dry, float[] output, float seconds, int channel)
    {
        var wet = new float[dry.Length];
        foreach (var wall in Walls)
            Reflect(dry, wet, wall + channel * Spread, seconds);
        foreach (var corner in Corners)
            Scatter(wet, corner + channel * Spread);
        Mix.Add(wet, output, 1f / Walls.Length);
    }

    private static void Reflect(float[] dry, float[] wet, int delay, float seconds)
    {
        var keep = MathF.Pow(0.001f, delay / (seconds * NoteSynth.Rate));
        var line = new float[delay];
        float soft = 0;
        for (int i = 0, at = 0; i < dry.Length; i++)
        {
            var value = line[at];
            wet[i] += value;
            soft = value + (soft - value) * Damping;
            line[at] = dry[i] + soft * keep;
            at = at + 1 == delay ? 0 : at + 1;
        }
    }

    private static void Scatter(float[] sound, int delay)
    {
        var line = new float[delay];
        for (int i = 0, at = 0; i < sound.Length; i++)
        {
            var value = line[at];
            var input = sound[i];
            sound[i] = value - input;
            line[at] = input + value * 0.5f;
            at = at + 1 == delay ? 0 : at + 1;
        }
    }
}
