using System.Globalization;

namespace Game;

/// <summary>A good of the farm and how many of it, written as "Good_1200#3".</summary>
public sealed class GoodCountObj
{
    [RowOf<GoodListsRow>] public readonly string GoodId;
    public readonly int Count;

    public GoodCountObj(string goodId, int count) => (GoodId, Count) = (goodId, count);

    public GoodCountObj(string text)
    {
        if (text.Split('#') is not [var id, var number] || !int.TryParse(number, NumberStyles.Integer, CultureInfo.InvariantCulture, out Count))
            throw new FormatException("must be a good and a number, as Good_1200#3");
        GoodId = id;
    }

    /// <summary>Each good once, however often it is named.</summary>
    public static IReadOnlyList<GoodCountObj> Sum(IEnumerable<GoodCountObj> goods) =>
        [.. goods.GroupBy(static good => good.GoodId, static good => good.Count, static (id, counts) => new GoodCountObj(id, counts.Sum()))];

    public override string ToString() => $"{GoodId}#{Count}";
}
