namespace Game;

/// <summary>Takes the player's money.</summary>
public interface IStore
{
    void Init(IReadOnlyCollection<string> productIds);

    /// <param name="ended">Has to be called whatever happens, with true when the player has paid.</param>
    void Buy(PurchaseObj product, Action<bool> ended);

    /// <summary>The products that were paid and not finished, each as often as it was.</summary>
    IReadOnlyList<string> Unfinished { get; }

    /// <summary>The player has what was paid for.</summary>
    void Finish(string productId);
}
