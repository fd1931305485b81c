namespace Game;

/// <summary>Something that one of many features knows how to deal with. They are asked in the order in which they registered, until one has.</summary>
public sealed class Chain<T>
{
    private readonly List<Func<T, bool>> links = [];

    public Chain() => Statics.OnReset(links.Clear);

    /// <param name="link">True when it was the feature's own, and has been dealt with.</param>
    public void Add(Func<T, bool> link) => links.Add(link);

    /// <summary>False when nobody knew it.</summary>
    public bool Ask(T what)
    {
        foreach (var link in links)
            if (link(what)) return true;
        return false;
    }
}
