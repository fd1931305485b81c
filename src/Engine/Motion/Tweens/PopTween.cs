namespace Engine;

/// <summary>Leads from one part of an object's size to another. When it ends, early or not, the object is where it led, or has all of its size if it was to vanish.</summary>
internal sealed class PopTween : Tween
{
    private readonly SceneObject target;
    private readonly float from, to;

    private PopTween(SceneObject target, float from, float to, float seconds) : base(target, seconds)
    {
        (this.target, this.from, this.to) = (target, from, to);
        Show(0);
    }

    /// <summary>The object is to vanish.</summary>
    public bool IsLeaving => to == 0;

    /// <summary>An object has one at a time: the last one.</summary>
    public static PopTween Of(SceneObject target, float from, float to, float seconds)
    {
        RunningTweens.Kill<PopTween>(target);
        return new PopTween(target, from, to, seconds);
    }

    internal override void End()
    {
        base.End();
        target.Swell = IsLeaving ? 1 : to;
    }

    private protected override void ReadStart() { }

    private protected override void Show(float progress) => target.Swell = float.Lerp(from, to, progress);
}
