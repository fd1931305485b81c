namespace Engine;

/// <summary>How one value of one part changes during an animation.</summary>
internal sealed class AnimationTrack(TemplateNode source, string? part, PoseKind kind)
{
    private readonly List<(float Time, PoseValue Value, Ease Ease)> keys = [];

    /// <summary>Where mistakes are reported.</summary>
    public TemplateNode Source => source;

    /// <summary>Name of the object below the player; null is the player's own.</summary>
    public string? Part => part;
    public PoseKind Kind => kind;
    public bool HasKeys => keys.Count > 0;
    public float End => keys[^1].Time;

    public void Add(float time, PoseValue value, Ease ease) => keys.Add((time, value, ease));

    public PoseValue At(float time)
    {
        var next = 0;
        while (next < keys.Count && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Value;
        var before = keys[next - 1];
        if (next == keys.Count || kind >= PoseKind.Sprite) return before.Value;
        var after = keys[next];
        return PoseValue.Lerp(before.Value, after.Value, Easing.At(after.Ease, (time - before.Time) / (after.Time - before.Time)));
    }
}
