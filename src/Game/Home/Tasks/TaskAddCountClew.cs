namespace Game;

/// <summary>A number that pops up beside its place, stays for a moment, and falls back into it.</summary>
public sealed class TaskAddCountClew : PoolObject
{
    private const float PopTime = 0.2f, StayTime = 0.7f, FallTime = 0.3f, Dip = 0.57f;

    private static readonly Vector2 Start = new(-0.2f, -0.2f), Rest = new(-0.5f, 0.2f);

    public Text TxtCoun = null!;

    public void InitData(int count)
    {
        TxtCoun.Set(count);
        Object.LocalScale = Vector2.One;
        Run(Show(Object.Position));
    }

    private Steps Show(Vector2 place)
    {
        Object.Position = place + Start;
        yield return Wait.For(Object.MoveTo(place + Rest, PopTime));
        yield return StayTime;
        Object.ScaleTo(0.1f, FallTime);
        // Down, and up into it from below
        yield return Wait.For(Object.MoveCurvedTo(place, place + Rest * new Vector2(1, 0.8f), place - new Vector2(0, Dip), FallTime));
        SceneObjectPool.DestroyPoolObject(this);
    }
}
