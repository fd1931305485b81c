namespace Game;

/// <summary>Something that only one feature can answer. They are asked in the order in which they registered, until one has done something.</summary>
public sealed class Chain
{
    private readonly List<Func<bool>> links = [];

    public Chain() => Statics.OnReset(links.Clear);

    /// <param name="link">Does what it has to do, if anything. True when the others should leave it at that.</param>
    public void Add(Func<bool> link) => links.Add(link);

    /// <summary>False when nobody had anything to do.</summary>
    public bool Ask()
    {
        foreach (var link in links)
            if (link()) return true;
        return false;
    }
}
