namespace Engine;

/// <summary>A running change of some value over time.</summary>
public sealed class Tween
{
    public bool IsDone { get; private set; }

    /// <summary>Ends all tweens of a target where they are.</summary>
    public static void Kill(object target) { }

    internal static void StepAll() { }
}
