namespace Engine;

/// <summary>Makes everything below transparent together, and can close it to the pointer.</summary>
public sealed class FadeGroup : DrawScope
{
    public float Alpha { get; set; } = 1;
    public bool Touchable { get; set; } = true;

    internal override void Enter(ref DrawState state, DrawList list)
    {
        // Lively curves overshoot.
        state.Alpha *= Math.Clamp(Alpha, 0, 1);
        state.Touchable &= Touchable;
    }
}
