namespace Game;

/// <summary>What the player owns: coins, stars, lives, boosters and special pieces.</summary>
public sealed partial class UserData
{
    private const int SpecialItemsAtFirst = 3;

    private static readonly PlayerRecord Boosters = new("BoosterData"), SpecialItems = new("SpecialItemData");

    public int GetCoin() => Player.Int("Coin");

    /// <param name="source">Where they come from, for the statistics; may be empty.</param>
    public void AddCoin(int amount, bool notify, string source = "")
    {
        Player.Save("Coin", GetCoin() + amount);
        if (notify) GlobalEvent.DispatchEvent(GameEventEnum.CoinChange);
        if (source != "") EventService.Instance.EarnVirtualCurrency(source, amount);
    }

    /// <summary>Takes coins from the player. Whoever has too few keeps them all, and the answer is false.</summary>
    public bool ReduceCoin(int amount)
    {
        if (GetCoin() < amount) return false;
        SetCoin(GetCoin() - amount);
        return true;
    }

    public void SetCoin(int value)
    {
        Player.Save("Coin", value);
        GlobalEvent.DispatchEvent(GameEventEnum.CoinChange);
    }

    public int GetStar() => Player.Int("Star");

    public void AddStar(int delta, bool notify)
    {
        Player.Save("Star", Math.Max(0, GetStar() + delta));
        if (notify) GlobalEvent.DispatchEvent(GameEventEnum.StarChange);
    }

    /// <summary>Takes stars from the player. Whoever has too few keeps them all, and the answer is false.</summary>
    public bool ReduceStar(int cost, bool notify)
    {
        if (GetStar() < cost) return false;
        AddStar(-cost, notify);
        return true;
    }

    public void SetStar(int value) => AddStar(value - GetStar(), notify: true);

    public int GetLife() => Player.Int("Life", DataManage.MAX_LIFE);

    /// <summary>Adds lives, but never beyond what the player can hold now.</summary>
    public void AddLife(int delta, bool notify) => SaveLife(Math.Min(DataManage.MAX_LIFE, GetLife() + delta), notify);

    public void ReduceLife(bool notify) => SaveLife(Math.Max(0, GetLife() - 1), notify);

    public int GetBoosterCountByType(BoosterType type) => HasCount(type) ? Boosters.Int($"{type}") : 0;

    public void ChangeBoosterCountByType(BoosterType type, int delta) => SetBoosterCountByType(type, GetBoosterCountByType(type) + delta);

    public void SetBoosterCountByType(BoosterType type, int count)
    {
        if (HasCount(type)) Boosters.Save($"{type}", Math.Max(0, count));
    }

    /// <summary>The player has got the free boosters that come when this kind is unlocked.</summary>
    public bool GetBoosterIsGave(BoosterType type) => Boosters.Flag($"Give_{type}");
    public void SaveBoostarGave(BoosterType type) => Boosters.Save($"Give_{type}", true);

    /// <summary>How many light balls, TNTs or rockets the player has to take along; 0 for all other pieces.</summary>
    public int GetSpecialItemByType(ItemType type) => SpecialItemKey(type) is { } key ? SpecialItems.Int(key, SpecialItemsAtFirst) : 0;

    public void ChangeSpecialItemByType(ItemType type, int delta) => SetSpecialItemByType(type, GetSpecialItemByType(type) + delta);

    public void SetSpecialItemByType(ItemType type, int count)
    {
        if (SpecialItemKey(type) is { } key) SpecialItems.Save(key, Math.Max(0, count));
    }

    /// <summary>What the player has paid in all.</summary>
    public float GetPayCount() => Player.Float("TotalPayCount");
    public void AddPayCount(decimal price) => Player.Save("TotalPayCount", GetPayCount() + (float)price);

    public bool GetIsUserPay() => GetPayCount() > 0;

    /// <summary>The offer that can be bought only once is bought.</summary>
    public bool GetIsBuySpecialOffer() => Player.Flag("SpecialOffer");
    public void SaveBuySpecialOffer() => Player.Save("SpecialOffer", true);

    private static void SaveLife(int lives, bool notify)
    {
        Player.Save("Life", lives);
        if (notify) GlobalEvent.DispatchEvent(GameEventEnum.LifeChange);
    }

    private static bool HasCount(BoosterType type) => type is >= BoosterType.Booster1 and <= BoosterType.Booster4;

    private static string? SpecialItemKey(ItemType type) => type switch
    {
        ItemType.Lightball => "LightballCount",
        ItemType.Tnt => "TntCount",
        ItemType.RocketH => "RocketCount",
        _ => null
    };
}
