namespace Game;

/// <summary>Something that only one feature can answer. They are asked one after another, until one has done something.</summary>
public sealed class Chain
{
    private readonly List<(int Rank, Func<bool> Link)> links = [];

    public Chain() => Statics.OnReset(links.Clear);

    /// <param name="link">Does what it has to do, if anything. True when the others should leave it at that.</param>
    /// <param name="rank">The highest is asked first; among equals, who registered first.</param>
    public void Add(Func<bool> link, int rank = 0)
    {
        var place = links.FindIndex(other => other.Rank < rank);
        links.Insert(place < 0 ? links.Count : place, (rank, link));
    }

    /// <summary>False when nobody had anything to do.</summary>
    public bool Ask()
    {
        foreach (var (_, link) in links)
            if (link()) return true;
        return false;
    }
}
