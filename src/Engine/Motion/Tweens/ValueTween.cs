namespace Engine;

/// <summary>Leads up to four numbers of a target straight from what they are to what they shall be.</summary>
internal sealed class ValueTween<T>(T target, Func<T, Vector4> read, Action<T, Vector4> write, Vector4 to, float seconds)
    : Tween(target, seconds) where T : class
{
    private Vector4 from;

    private protected override void ReadStart() => from = read(target);

    private protected override void Show(float progress) => write(target, Vector4.Lerp(from, to, progress));
}
