namespace Game;

/// <summary>The player's coins and stars.</summary>
public static class Wallet
{
    public static readonly Saved<int> Coin = new("UserData", "Coin") { Wire = "Coin", Merge = Merge.AtLeast(0) };
    public static readonly Saved<int> Star = new("UserData", "Star") { Wire = "Stars", Merge = Merge.AtLeast(0) };

    /// <param name="source">Where they come from, for the statistics; may be empty.</param>
    public static void AddCoin(int amount, bool notify, string source = "")
    {
        Coin.Value = (int)Math.Min((long)Coin.Value + amount, int.MaxValue);
        if (notify) GlobalEvent.DispatchEvent(GameEventEnum.CoinChange);
        if (source != "") EventService.Instance.EarnVirtualCurrency(source, amount);
    }

    /// <summary>Takes coins from the player. Whoever has too few keeps them all, and the answer is false.</summary>
    public static bool ReduceCoin(int amount)
    {
        if (Coin.Value < amount) return false;
        AddCoin(-amount, notify: true);
        return true;
    }

    /// <summary>Spends coins. Whoever has too few is led to the shop, and the answer is false.</summary>
    /// <param name="type">What they are spent on, for the statistics.</param>
    public static bool PayByCoin(int count, string type, bool isSound)
    {
        if (!ReduceCoin(count))
        {
            UIManager.OpenUIWindow<ShopWindow>();
            return false;
        }
        EventService.Instance.SpendVirtualCurrency(type, count);
        if (isSound) AudioPlayManager.PlaySFX2D(AudioKey.UI_coin_spend);
        return true;
    }

    public static void AddStar(int delta, bool notify)
    {
        Star.Value = (int)Math.Clamp((long)Star.Value + delta, 0, int.MaxValue);
        if (notify) GlobalEvent.DispatchEvent(GameEventEnum.StarChange);
    }

    /// <summary>Takes stars from the player. Whoever has too few keeps them all, and the answer is false.</summary>
    public static bool ReduceStar(int cost, bool notify)
    {
        if (Star.Value < cost) return false;
        AddStar(-cost, notify);
        return true;
    }
}
