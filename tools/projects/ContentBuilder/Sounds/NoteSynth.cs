/*
 * Computes the samples of one note by adding up the layers of its instrument. Render settles the
 * length, then for each layer fills a scratch buffer through FillTone, FillString or FillNoise,
 * lets Shape give it attack and decay, and adds it to the result, whose end FadeOut brings to
 * zero. Randomness comes from the seed alone, so the same arguments give the same samples, which
 * lets PieceRenderer reuse a rendered note.
 */
namespace ContentBuilder;

/// <summary>Renders single notes of an instrument.</summary>
internal static class NoteSynth
{
    public const int Rate = SoundClip.Rate;

    /// <summary>The logarithm of a thousand: a decay ends a thousand times softer than it began.</summary>
    private const double Fall = 6.9078;

    /// <summary>Samples between two looks at a moving pitch or filter.</summary>
    private const int PitchSteps = 32;

    public static float[] Render(Instrument instrument, int pitch, double length, int seed)
    {
        // A held instrument sounds for the written length and then its release; the others ignore
        // the length and last as long as their longest layer.
        var seconds = instrument.Held
            ? length + instrument.Release
            : instrument.Layers.Max(layer => layer.Attack + DecayAt(layer, pitch));
        var sound = new float[(int)(seconds * Rate) + 1];
        // Reused from layer to layer without clearing, so a Fill method must write its whole span,
        // even for silence.
        var whole = new float[sound.Length];
        foreach (var layer in instrument.Layers)
        {
            var ring = instrument.Held ? seconds : Math.Min(seconds, layer.Attack + DecayAt(layer, pitch));
            var part = whole.AsSpan(0, (int)(ring * Rate) + 1);
            switch (layer)
            {
                case ToneLayer tone: FillTone(part, tone, pitch); break;
                case StringLayer pluck: FillString(part, pluck, pitch, seed); break;
                case NoiseLayer noise: FillNoise(part, noise, pitch, seed); break;
            }
            Shape(part, layer, pitch);
            Mix.Add(part, sound);
        }
        // In a held note the release begins where the written length ends. Other sounds get 5
        // milliseconds, to end at zero without a step.
        FadeOut(sound, instrument.Held ? instrument.Release : 0.005);
        return sound;
    }

    /// <summary>High notes ring shorter, as on everything that is plucked or struck.</summary>
    private static double DecayAt(Layer layer, int pitch) => layer.Decay * Math.Pow(2, (Pitch.MiddleC - pitch) / 24.0);

    private static void FillTone(Span<float> part, ToneLayer tone, int pitch)
    {
        const double VibratoRate = 5.2;
        // Turns per sample. Half a turn is the highest frequency that samples can carry, so tones
        // from 0.45 up are left silent.
        var step = Pitch.Frequency(pitch) * tone.Ratio / Rate;
        if (step >= 0.45)
        {
            part.Clear();
            return;
        }
        var steady = tone.Bend == 0 && tone.Vibrato == 0;
        // A sine is the height of a point that runs round a circle: turning it by a fixed angle is far cheaper than a sine.
        double sine = 0, cosine = 1, turnSine = 0, turnCosine = 1;
        for (var i = 0; i < part.Length; i++)
        {
            // A steady tone sets its angle once; a moving one sets it anew every 32 samples, the
            // offset being in semitones.
            if (i == 0 || !steady && i % PitchSteps == 0)
                (turnSine, turnCosine) = Math.SinCos(Math.Tau * step * Math.Pow(2, Offset(i / (double)Rate) / 12));
            part[i] = tone.Triangle ? Triangle((float)sine) : (float)sine;
            (sine, cosine) = (sine * turnCosine + cosine * turnSine, cosine * turnCosine - sine * turnSine);
        }

        double Offset(double time)
        {
            // Bend fades with the square: a Bend of 2 has 0.5 semitones left after half of
            // BendTime. Vibrato is in hundredths of a semitone and reaches its full width after
            // 0.4 seconds.
            var left = Math.Max(0, 1 - time / tone.BendTime);
            var grown = Math.Min(1, time / 0.4);
            return tone.Bend * left * left + tone.Vibrato / 100 * grown * grown * Math.Sin(time * VibratoRate * Math.Tau);
        }
    }

    /// <summary>The first three partials of a triangle wave, made from the sine of the first.</summary>
    private static float Triangle(float sine)
    {
        var square = sine * sine;
        // The third partial, 3s - 4s^3, is subtracted at a ninth, and the fifth, 5s - 20s^3 +
        // 16s^5, added at a twenty-fifth. At sine 1 this gives 1 + 1/9 + 1/25, so the peak is
        // about 1.15.
        return sine - sine * (3 - 4 * square) / 9 + sine * (5 - 20 * square + 16 * square * square) / 25;
    }

    /// <summary>A burst of noise runs round a delay line as long as the wave, and loses its edge on each round.</summary>
    private static void FillString(Span<float> part, StringLayer pluck, int pitch, int seed)
    {
        var frequency = Pitch.Frequency(pitch);
        var period = Rate / frequency;
        // The weight of the previous sample in the averaging below. That averaging delays the wave
        // by about as many samples, so the line must be shorter by this much to stay in tune.
        var dull = 0.5 * (1 - pluck.Bright * 0.8);
        var exact = period - dull;
        // Leaves a fraction from 0.5 to 1.5 samples to the all-pass filter. A period of 100 with
        // Bright 0 gives exact 99.5, delay 99, fraction 0.5 and tune 1/3.
        var delay = (int)(exact - 0.5);
        var fraction = exact - delay;
        var tune = (float)((1 - fraction) / (1 + fraction));

        var random = new Random(seed);
        var soft = 0.12f + 0.8f * pluck.Bright;
        var line = new float[delay];
        float last = 0;
        // Twice round, so that the softened burst closes on itself.
        for (var i = 0; i < 2 * delay; i++)
            line[i % delay] = last += soft * (random.NextSingle() * 2 - 1 - last);
        // A constant offset would run round undiminished, so it is measured before the line is
        // overwritten and taken off on output. Dividing by three standard deviations evens out the
        // loudness of different bursts.
        var mean = line.Average();
        var strength = MathF.Sqrt(line.Average(value => (value - mean) * (value - mean))) * 3;

        float before = 0, tunedIn = 0, tunedOut = 0;
        for (int i = 0, at = 0; i < part.Length; i++)
        {
            var value = line[at];
            part[i] = (value - mean) / strength;
            var dulled = (float)((1 - dull) * value + dull * before);
            before = value;
            // Uses the input and output of the previous sample, so tunedIn may change only
            // afterwards.
            tunedOut = tune * (dulled - tunedOut) + tunedIn;
            tunedIn = dulled;
            line[at] = tunedOut;
            at = at + 1 == delay ? 0 : at + 1;
        }
    }

    private static void FillNoise(Span<float> part, NoiseLayer noise, int pitch, int seed)
    {
        var random = new Random(seed);
        var scale = Math.Pow(2, (pitch - Pitch.MiddleC) / 12.0);
        var from = Math.Min(noise.Frequency * scale, 18000);
        // The sweep moves by equal ratios: from 400 to 1600 it stands at 800 halfway.
        var ratio = Math.Min(noise.To * scale, 18000) / from;
        double low = 0, band = 0, tangent = 0;
        double resistance = 1 / noise.Focus;
        // A narrow band lets little through: make up for it.
        var gain = noise.Pass == NoisePass.Band ? resistance * Math.Sqrt(noise.Focus) : 0.5;
        for (var i = 0; i < part.Length; i++)
        {
            if (i % PitchSteps == 0)
                tangent = Math.Tan(Math.PI * from * Math.Pow(ratio, i / (double)part.Length) / Rate);
            var input = random.NextDouble() * 2 - 1;
            // Solved from the states low and band as the last sample left them; they move on only
            // after this, so the order of these lines matters.
            var high = (input - (resistance + tangent) * band - low) / (1 + tangent * (resistance + tangent));
            var newBand = band + tangent * high;
            band = newBand + tangent * high;
            var newLow = low + tangent * newBand;
            low = newLow + tangent * newBand;
            part[i] = (float)(gain * noise.Pass switch { NoisePass.Low => newLow, NoisePass.High => high, _ => newBand });
        }
    }

    private static void Shape(Span<float> part, Layer layer, int pitch)
    {
        var attack = (int)(layer.Attack * Rate);
        var decay = DecayAt(layer, pitch);
        // The factor per sample that leaves a thousandth after the decay time; a decay of zero
        // keeps the level.
        var keep = decay == 0 ? 1 : Math.Exp(-Fall / (decay * Rate));
        double level = layer.Level;
        for (var i = 0; i < part.Length; i++)
        {
            // An attack of zero never enters this branch, so nothing is divided by zero. The level
            // falls only after the attack, which fits the length that Render reckons as attack
            // plus decay.
            if (i < attack)
                part[i] *= (float)(level * (0.5 - 0.5 * Math.Cos(Math.PI * i / attack)));
            else
            {
                part[i] *= (float)level;
                level *= keep;
            }
        }
    }

    private static void FadeOut(float[] sound, double seconds)
    {
        var length = Math.Min(sound.Length, (int)(seconds * Rate));
        // Runs backwards from the last sample, which becomes zero at i = 0.
        for (var i = 0; i < length; i++)
            sound[^(i + 1)] *= 0.5f - 0.5f * MathF.Cos(MathF.PI * i / length);
    }
}
