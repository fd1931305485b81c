namespace Game;

/// <summary>Something that happens to the whole game. All features that registered do their part, one after another.</summary>
public sealed class Moment
{
    private readonly List<Action> parts = [];

    public Moment() => Statics.OnReset(parts.Clear);

    public void Add(Action part) => parts.Add(part);

    /// <summary>A part that fails keeps nobody else from theirs.</summary>
    public void Happen()
    {
        foreach (var part in parts)
        {
            try
            {
                part();
            }
            catch (Exception error)
            {
                EngineLog.Exception(error, part.Method.DeclaringType);
            }
        }
    }
}
