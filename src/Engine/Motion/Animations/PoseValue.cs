namespace Engine;

/// <summary>One value of a pose: numbers, or a sprite.</summary>
internal readonly record struct PoseValue(Vector4 Numbers, Sprite? Sprite = null)
{
    public static PoseValue Lerp(in PoseValue from, in PoseValue to, float part) => new(Vector4.Lerp(from.Numbers, to.Numbers, part), to.Sprite);
}
