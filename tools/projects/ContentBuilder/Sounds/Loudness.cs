namespace ContentBuilder;

/// <summary>Brings all pieces to one loudness, as an ear hears it.</summary>
internal static class Loudness
{
    /// <summary>Decibels of the loudest moment of an effect, and of a whole music: effects stand out, and ten of them still fit together.</summary>
    private const float Effect = -21, Music = -29;

    /// <summary>No sample goes beyond this.</summary>
    private const float HighestPeak = 0.45f;

    /// <summary>About as long as an ear gathers a sound before it judges how loud it is.</summary>
    private const double Moment = 0.2;

    public static float GainFor(float[][] channels, bool isMusic, float volume)
    {
        double power = 0;
        foreach (var channel in channels)
            power += isMusic ? MeanPower(channel) : LoudestMoment(channel);
        double target = (isMusic ? Music : Effect) + volume;
        var gain = Math.Sqrt(Math.Pow(10, target / 10) * channels.Length / Math.Max(power, 1e-12));
        var peak = channels.Max(channel => channel.Max(MathF.Abs));
        return (float)Math.Min(gain, HighestPeak / Math.Max(peak, 1e-6f));
    }

    private static double MeanPower(float[] channel)
    {
        double sum = 0;
        var ear = new Ear();
        foreach (var value in channel)
            sum += ear.Power(value);
        return sum / channel.Length;
    }

    private static double LoudestMoment(float[] channel)
    {
        var window = (int)(Moment * NoteSynth.Rate);
        var powers = new double[channel.Length];
        var ear = new Ear();
        double sum = 0, loudest = 0;
        for (var i = 0; i < channel.Length; i++)
        {
            sum += powers[i] = ear.Power(channel[i]);
            if (i >= window)
                sum -= powers[i - window];
            loudest = Math.Max(loudest, sum);
        }
        return loudest / window;
    }

    /// <summary>An ear hears little below 150 Hz, and most above 1500 Hz.</summary>
    private struct Ear
    {
        private static readonly float BassFollow = 1 - MathF.Exp(-MathF.Tau * 150 / NoteSynth.Rate);
        private static readonly float TrebleFollow = 1 - MathF.Exp(-MathF.Tau * 1500 / NoteSynth.Rate);
        private float bass, low;

        public double Power(float value)
        {
            bass += BassFollow * (value - bass);
            var heard = value - bass;
            low += TrebleFollow * (heard - low);
            heard += 0.6f * (heard - low);
            return heard * (double)heard;
        }
    }
}
