namespace Game;

/// <summary>Takes the player's money.</summary>
public interface IStore
{
    void Init(IReadOnlyCollection<string> productIds);

    /// <param name="ended">Has to be called whatever happens, with true when the player has paid.</param>
    void Buy(PurchaseObj product, Action<bool> ended);
}
