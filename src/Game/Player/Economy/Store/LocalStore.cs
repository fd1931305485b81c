namespace Game;

/// <summary>The store of a desktop: nobody pays there, so everybody gets what they ask for.</summary>
public sealed class LocalStore(Component owner) : IStore
{
    /// <summary>Seconds in which the player sees that something is being bought.</summary>
    private const float Time = 0.7f;

    public void Init(IReadOnlyCollection<string> productIds) { }

    public void Buy(PurchaseObj product, Action<bool> ended) => owner.Run(Sell(ended));

    private static Steps Sell(Action<bool> ended)
    {
        yield return Wait.RealSeconds(Time);
        ended(true);
    }
}
