namespace Game;

/// <summary>What the taps of a quick finger are worth: nobody has seen yet what came up between two of them.</summary>
public static class Haste
{
    /// <summary>Seconds in which a second tap was meant for what stood there before.</summary>
    public const double DoubleTapTime = 0.4;

    /// <summary>Seconds after a hasty tap in which another one in its place belongs to it: nobody has read what came up meanwhile.</summary>
    public const double NextTapTime = 0.6;

    /// <summary>Who still taps what has been there for so long means it.</summary>
    public const double LongestWait = 1;

    /// <summary>When the last hasty press began, and until when the next one in its place belongs to it.</summary>
    private static double pressedAt, rowEndsAt;

    private static double surprisedAt = double.NegativeInfinity;

    static Haste() => Statics.OnReset(static () => (ScreenChangedAt, pressedAt, rowEndsAt, surprisedAt) = (0, 0, 0, double.NegativeInfinity));

    public static double ScreenChangedAt { get; private set; }

    /// <summary>Something else has come up where a finger may still tap, though the buttons there were shown before.</summary>
    public static void ScreenChanged() => ScreenChangedAt = Clock.RealNow;

    /// <summary>The finger taps twice in one place, and this is the second time.</summary>
    public static bool IsDoubleTap(Pointer pointer) => pointer.StartedAt - pointer.PressedHereAt < DoubleTapTime;

    /// <summary>The same, and something else has come up there after the first time.</summary>
    public static bool IsLate(Pointer pointer) => IsLate(pointer, ScreenChangedAt);

    public static bool IsLate(Pointer pointer, double cameUpAt) => IsDoubleTap(pointer) && cameUpAt >= pointer.PressedHereAt;

    /// <summary>Somebody has tapped before what is there could be used. The next tap in that place may come by itself.</summary>
    public static void Note(Pointer pointer) => (pressedAt, rowEndsAt) = (pointer.StartedAt, pointer.StartedAt + NextTapTime);

    /// <summary>The present or last press was such a tap.</summary>
    public static bool IsNoted(Pointer pointer) => pointer.StartedAt == pressedAt;

    /// <summary>The press goes on with a row of such taps, and what is there hasn't been there for long.</summary>
    public static bool IsInRow(Pointer pointer, double cameUpAt, double mostPatience = LongestWait) =>
        pointer.PressedHereAt == pressedAt && pointer.StartedAt <= Math.Min(rowEndsAt, cameUpAt + mostPatience);

    /// <summary>A tap brings something else than it was meant for. What comes up now has to be read first, like a price.</summary>
    public static void Surprise(Pointer pointer) => (surprisedAt, pressedAt, rowEndsAt) = (Clock.RealNow, pointer.StartedAt, pointer.StartedAt + LongestWait);

    /// <summary>What came up then was such a surprise, a moment ago.</summary>
    public static bool IsSurprise(double cameUpAt) => cameUpAt >= surprisedAt && Clock.RealNow < surprisedAt + LongestWait;
}
