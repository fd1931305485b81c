namespace ContentBuilder;

/// <summary>What one track may say about its own sound; room and echo fall back to those of the whole piece.</summary>
internal sealed class TrackSettings(SoundElement piece)
{
    private readonly float room = piece.Number("room", 0, 0, 1);
    private readonly float echo = piece.Number("echo", 0, 0, 1);

    public Track Read(SoundElement element, Instrument instrument, IReadOnlyList<Note> notes) => new(
        instrument,
        element.Number("volume", 1, 0, 4),
        element.Number("pan", 0, -1, 1),
        element.Number("room", room, 0, 1),
        element.Number("echo", echo, 0, 1),
        element.Number("cut", instrument.Cut, 50, Instrument.Open),
        notes);
}
