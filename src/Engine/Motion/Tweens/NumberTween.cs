namespace Engine;

/// <summary>Hands a number on its way to whoever wants it.</summary>
internal sealed class NumberTween(object? owner, float from, float to, float seconds, Action<float> set) : Tween(owner, seconds)
{
    private protected override void ReadStart() { }

    private protected override void Show(float progress) => set(float.Lerp(from, to, progress));
}
