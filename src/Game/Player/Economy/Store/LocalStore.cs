namespace Game;

/// <summary>The store of a desktop: nobody pays there, so everybody gets what they ask for.</summary>
public sealed class LocalStore(Component owner) : IStore
{
    /// <summary>Seconds in which the player sees that something is being bought.</summary>
    private const float Time = 0.7f;

    private static readonly Saved<string> Payments = new("Purchases", "Payments");

    public IReadOnlyList<string> Unfinished => Payments.Value.Split(',', StringSplitOptions.RemoveEmptyEntries);

    public void Init(IReadOnlyCollection<string> productIds) { }

    public void Buy(PurchaseObj product, Action<bool> ended)
    {
        Payments.Value = string.Join(',', [.. Unfinished, product.Id]);
        owner.Run(Sell(ended));
    }

    public void Finish(string productId)
    {
        List<string> left = [.. Unfinished];
        left.Remove(productId);
        Payments.Value = string.Join(',', left);
    }

    private static Steps Sell(Action<bool> ended)
    {
        yield return Wait.RealSeconds(Time);
        ended(true);
    }
}
