namespace ContentBuilder;

/// <summary>A way to sound a note: layers of tones, strings and noise that start together.</summary>
/// <param name="Held">Held notes end with their written length, as blown ones do; the others ring out.</param>
/// <param name="Cut">The frequency above which it is dulled, where the player says nothing else.</param>
/// <param name="Source">The text it was read from.</param>
internal sealed record Instrument(string Name, bool Held, float Release, float Cut, IReadOnlyList<Layer> Layers, string Source)
{
    /// <summary>A cut that takes nothing away.</summary>
    public const float Open = 20000;
}

/// <param name="Level">Loudness among the layers of the instrument.</param>
/// <param name="Attack">Seconds until the layer has swelled to its level.</param>
/// <param name="Decay">Seconds in which it falls to a thousandth at middle C; 0 stays.</param>
internal abstract record Layer(float Level, float Attack, float Decay);

/// <summary>One vibration.</summary>
/// <param name="Ratio">Its frequency as a multiple of the note's.</param>
/// <param name="Bend">Semitones from the note at which it starts, gliding to the note in <paramref name="BendTime"/> seconds.</param>
/// <param name="Vibrato">Cents to both sides.</param>
internal sealed record ToneLayer(float Level, float Attack, float Decay, bool Triangle, float Ratio, float Bend, float BendTime, float Vibrato)
    : Layer(Level, Attack, Decay);

/// <summary>A plucked string. <paramref name="Bright"/> goes from 0, a thumb on nylon, to 1, a nail on steel.</summary>
internal sealed record StringLayer(float Level, float Attack, float Decay, float Bright) : Layer(Level, Attack, Decay);

internal enum NoisePass { Low, Band, High }

/// <summary>Filtered noise. The frequencies are those at middle C and move with the note.</summary>
/// <param name="To">The frequency at the note's end.</param>
/// <param name="Focus">How narrow the filter is.</param>
internal sealed record NoiseLayer(float Level, float Attack, float Decay, NoisePass Pass, float Frequency, float To, float Focus)
    : Layer(Level, Attack, Decay);
