/*
 * Builds an Instrument from an element and one layer from each of its children, refusing what
 * could not be played sensibly. Read calls ReadLayer while it constructs the instrument, so
 * mistakes within a layer are told before those of the instrument as a whole. Both methods call
 * CheckAllRead after their last read, and a new attribute must be read before that call.
 */
namespace ContentBuilder;

/// <summary>Reads an instrument with its layers.</summary>
internal static class InstrumentReader
{
    public static Instrument Read(SoundElement element)
    {
        var instrument = new Instrument(
            element.Text("name"),
            element.Flag("held"),
            element.Number("release", 0.08f, 0.005f, 5),
            element.Number("cut", Instrument.Open, 50, Instrument.Open),
            [.. element.Children.Select(ReadLayer)],
            element.Source);
        element.CheckAllRead();
        if (instrument.Layers.Count == 0)
            throw element.Mistake($"the instrument \"{instrument.Name}\" has no layers");
        // A decay of 0 means that a layer never fades, and only held instruments end a note with
        // its written length. One such layer among several is enough to be refused.
        if (!instrument.Held && instrument.Layers.Any(layer => layer.Decay == 0))
            throw element.Mistake($"\"{instrument.Name}\" would ring for ever: give every layer a decay, or the instrument held=\"true\"");
        return instrument;
    }

    private static Layer ReadLayer(SoundElement element)
    {
        // These three belong to every kind of layer, so they are read before the element's name
        // decides on the rest.
        var level = element.Number("level", 1, 0, 4);
        var attack = element.Number("attack", 0.002f, 0.0005f, 5);
        var decay = element.Number("decay", 0, 0, 20);
        Layer layer;
        switch (element.Name)
        {
            case "tone":
                // The wave becomes the Triangle flag: false is a sine, and other words are
                // refused.
                layer = new ToneLayer(level, attack, decay,
                    element.Text("wave", "sine") switch
                    {
                        "sine" => false,
                        "triangle" => true,
                        var other => throw element.Mistake($"wave=\"{other}\" must be sine or triangle"),
                    },
                    element.Number("ratio", 1, 0.1f, 20),
                    element.Number("bend", 0, -48, 48),
                    element.Number("bendTime", 0.05f, 0.001f, 5),
                    element.Number("vibrato", 0, 0, 200));
                break;
            case "string":
                layer = new StringLayer(level, attack, decay, element.Number("bright", 0.5f, 0, 1));
                break;
            case "noise":
                // Read ahead of the layer because it also stands in for a missing "to": the noise
                // then keeps its frequency instead of gliding.
                var frequency = element.Number("frequency", 1000, 20, 18000);
                layer = new NoiseLayer(level, attack, decay,
                    element.Text("pass", "band") switch
                    {
                        "low" => NoisePass.Low,
                        "band" => NoisePass.Band,
                        "high" => NoisePass.High,
                        var other => throw element.Mistake($"pass=\"{other}\" must be low, band or high"),
                    },
                    frequency,
                    element.Number("to", frequency, 20, 18000),
                    element.Number("focus", 1, 0.3f, 30));
                break;
            // Unknown names must throw, or layer would have no value below.
            default:
                throw element.Mistake($"<{element.Name}> is no layer of an instrument");
        }
        element.CheckAllRead();
        return layer;
    }
}
