namespace Economy;

/// <summary>What has to be made for all that is wanted, down to the crops.</summary>
internal sealed class Plan(Farm farm)
{
    private readonly Dictionary<string, int> left = [];

    public Dictionary<GoodListsRow, int> Lacking { get; } = [];

    public void Want(GoodCountObj[] goods)
    {
        foreach (var good in goods) Want(GoodListsRow.Get(good.GoodId), good.Count);
    }

    public void Want(GoodListsRow good, int count)
    {
        var there = left.TryGetValue(good.ID, out var rest) ? rest : farm.Expected(good.ID);
        left[good.ID] = Math.Max(there - count, 0);
        var lack = count - there;
        if (lack <= 0) return;
        if (good.Type is GoodType.Feed) lack = (lack + 2) / 3;
        Lacking[good] = Lacking.GetValueOrDefault(good) + lack;
        foreach (var need in good.Need ?? []) Want(GoodListsRow.Get(need.GoodId), need.Count * lack);
    }
}
