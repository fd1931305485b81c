namespace Engine;

/// <summary>Leads from one part of an object's size to another. When it ends, early or not, the object has all of its size.</summary>
internal sealed class PopTween : Tween
{
    private readonly SceneObject target;
    private readonly Vector2 size;
    private readonly float from, to;

    public PopTween(SceneObject target, float from, float to, float seconds) : base(target, seconds)
    {
        (this.target, this.from, this.to, size) = (target, from, to, target.LocalScale);
        Show(0);
    }

    /// <summary>The object is to vanish.</summary>
    public bool IsLeaving => to == 0;

    internal override void End()
    {
        base.End();
        target.LocalScale = size;
    }

    private protected override void ReadStart() { }

    private protected override void Show(float progress) => target.LocalScale = size * float.Lerp(from, to, progress);
}
