namespace Engine;

/// <summary>What a routine yields: how long to pause before its next step. A plain number means seconds of game time.</summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, EndOfFrame, Seconds, RealSeconds, Until, Routine, Tween }

    internal Kind What { get; private init; }
    internal float Time { get; private init; }
    internal object? Target { get; private init; }

    public static Wait Frame => default;
    public static Wait EndOfFrame => new() { What = Kind.EndOfFrame };
    public static Wait Seconds(float seconds) => new() { What = Kind.Seconds, Time = seconds };

    /// <summary>Seconds that the time scale doesn't stretch.</summary>
    public static Wait RealSeconds(float seconds) => new() { What = Kind.RealSeconds, Time = seconds };
    public static Wait Until(Func<bool> condition) => new() { What = Kind.Until, Target = condition };

    /// <summary>Runs another routine to its end, as part of this one.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new() { What = Kind.Routine, Target = steps };

    /// <summary>Until the other routine has ended or was stopped.</summary>
    public static Wait For(Routine routine) => new() { What = Kind.Routine, Target = routine };

    /// <summary>Until the tween is done. A killed tween counts as done.</summary>
    public static Wait For(Tween tween) => new() { What = Kind.Tween, Target = tween };

    public static implicit operator Wait(float seconds) => Seconds(seconds);
}
