namespace Soak;

/// <summary>What a <see cref="Diary"/> counts.</summary>
internal enum Topic
{
    /// <summary>Windows and pages.</summary>
    Seen,

    /// <summary>Levels, cups, prizes, eggs and lives.</summary>
    Booked,

    Mishaps,

    /// <summary>What became of calls.</summary>
    Wire,

    /// <summary>Buttons, functions, and mishaps at each moment: counted only so that what is rare gets its turn.</summary>
    Tried,
}
