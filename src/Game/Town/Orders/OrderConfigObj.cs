namespace Game;

/// <summary>An order on the board. Saved as "a_12#False".</summary>
/// <param name="IsVIP">Pays more, but only members can deliver it.</param>
public sealed record OrderConfigObj(OrdersRow Row, bool IsVIP)
{
    /// <summary>What the goods cost.</summary>
    public int BaseCoin { get; } = Row.Need.Sum(static need => GoodListsRow.Get(need.GoodId).SellPrice * need.Count);

    public int Coins => IsVIP ? (int)MathF.Round(OrderManager.FarmOrderVipCoinSacle.Value * BaseCoin) : BaseCoin;

    /// <summary>Tickets for the hatchery, once there is one.</summary>
    public int Tickets => !FarmBuildings.CheckIsBuiltByID(FarmBuildings.Hatchery) ? 0 : IsVIP ? (int)MathF.Round(OrderManager.FarmOrderVipTicketSacle.Value) : 1;

    /// <summary>The warehouse has all of it.</summary>
    public bool IsOk
    {
        get
        {
            foreach (var need in Row.Need)
                if (StoreManager.Instance.CountOf(need.GoodId) < need.Count) return false;
            return true;
        }
    }

    /// <summary>Waits until the player is a member.</summary>
    public bool IsLocked => IsVIP && !Memberships.GetFarmIsVIP();

    /// <summary>Null for orders that there are no more.</summary>
    public static OrderConfigObj? Read(string text)
    {
        var parts = text.Split('#');
        return OrdersRow.Find(parts[0]) is { } row ? new(row, parts is [_, var vip] && vip.Equals("true", StringComparison.OrdinalIgnoreCase)) : null;
    }

    public override string ToString() => $"{Row.ID}#{IsVIP}";
}
