namespace Engine;

/// <summary>Makes everything below transparent together, and can close it to the pointer.</summary>
public sealed class FadeGroup : DrawScope
{
    public float Alpha { get; set; } = 1;
    public bool Touchable { get; set; } = true;

    internal override void Enter(ref DrawState state, DrawList list)
    {
        state.Alpha *= Alpha;
        state.Touchable &= Touchable;
    }
}
