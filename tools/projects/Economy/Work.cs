namespace Economy;

/// <summary>A place that makes a good until a moment, in minutes; idle without a good.</summary>
internal sealed class Work
{
    public GoodCountObj? Good { get; private set; }
    public double Ready { get; private set; }

    public void Start(GoodCountObj good, double from) => (Good, Ready) = (good, from + GoodListsRow.Get(good.GoodId).Time);

    public void Clear() => Good = null;
}
