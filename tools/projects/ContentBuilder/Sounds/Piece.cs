namespace ContentBuilder;

/// <summary>One sound or one music, ready to be synthesised.</summary>
internal sealed record Piece(string Path, IReadOnlyList<Track> Tracks)
{
    public bool Stereo { get; init; }

    /// <summary>Seconds after which it starts again; what still rings then is heard over the beginning. Null: it ends by itself.</summary>
    public double? Loop { get; init; }

    /// <summary>Seconds in which the room falls silent.</summary>
    public float RoomLength { get; init; }

    public float EchoTime { get; init; }

    /// <summary>Decibels above or below what all pieces share.</summary>
    public float Volume { get; init; }

    /// <summary>Everything that decides how it sounds, as text.</summary>
    public string Source { get; init; } = "";
}

/// <summary>The notes of one player in a piece.</summary>
/// <param name="Pan">-1 is left, 1 right.</param>
/// <param name="Room">How much of it goes into the room.</param>
/// <param name="Cut">The frequency above which it is dulled.</param>
internal sealed record Track(Instrument Instrument, float Volume, float Pan, float Room, float Echo, float Cut, IReadOnlyList<Note> Notes);

/// <summary>Times in seconds; pitch 60 is middle C.</summary>
internal readonly record struct Note(double Start, double Length, int Pitch, float Strength);
