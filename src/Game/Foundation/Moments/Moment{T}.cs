namespace Game;

/// <summary>Something that happens to the whole game, and that there is more to say about. See <see cref="Moment"/>.</summary>
public sealed class Moment<T>
{
    private readonly List<Action<T>> parts = [];

    public Moment() => Statics.OnReset(parts.Clear);

    public void Add(Action<T> part) => parts.Add(part);

    /// <summary>A part that fails keeps nobody else from theirs.</summary>
    public void Happen(T what)
    {
        foreach (var part in parts)
        {
            try
            {
                part(what);
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, part.Method.DeclaringType);
            }
        }
    }
}
