/*
 * Breaks wants down into their ingredients: Want uses up the stock counted in left before it books
 * a lack, then calls itself for what that lack needs.
 */
namespace Economy;

/// <summary>What has to be made for all that is wanted, down to the crops.</summary>
internal sealed class Plan
{
    private readonly Dictionary<string, int> left = Ledger.Count();

    public Dictionary<GoodListsRow, int> Lacking { get; } = [];

    public static Plan ForOrders()
    {
        var plan = new Plan();
        foreach (var need in OrderManager.GetOrderList().SelectMany(static order => order.Row.Need)) plan.Want(GoodListsRow.Get(need.GoodId), need.Count);
        return plan;
    }

    public int LackOf(string good) => Lacking.GetValueOrDefault(GoodListsRow.Get(good));

    /// <summary>
    /// Throws for a good that Want hasn't booked, since the old value has to be read first.
    /// </summary>
    public void Serve(GoodCountObj good) => Lacking[GoodListsRow.Get(good.GoodId)] -= good.Count;

    public void Want(GoodListsRow good, int count)
    {
        var there = left.GetValueOrDefault(good.ID);
        left[good.ID] = Math.Max(there - count, 0);
        var lack = count - there;
        if (lack <= 0) return;
        // A mill makes several at a time.
        if (BuildingListsRow.Get(good.Building).OutPut?.FirstOrDefault(output => output.GoodId == good.ID) is { } output) lack = (lack + output.Count - 1) / output.Count;
        // Where the building has an output this counts its runs, not pieces: 5 wanted with 2 there
        // lack 3, and at 2 a run that makes (3 + 1) / 2 = 2 runs.
        Lacking[good] = Lacking.GetValueOrDefault(good) + lack;
        foreach (var need in good.Need ?? []) Want(GoodListsRow.Get(need.GoodId), need.Count * lack);
    }
}
