using System.Globalization;

namespace Game;

/// <summary>What one of the townspeople wants to buy. Saved as "1005#Good_1200#2#1766650000#1.05#False".</summary>
/// <param name="TimeStamp">When the wish came up, in seconds since 1970.</param>
/// <param name="PriceScele">How many times the price of the good they pay.</param>
/// <param name="IsVIP">Pays much more, but only buys from members.</param>
public sealed record RoleNeedGoodObj(int RoleId, string GoodId, int Count, int TimeStamp, float PriceScele = 1, bool IsVIP = false)
{
    public int TimeStamp { get; set; } = TimeStamp;

    /// <summary>Null when the text is no wish that can be fulfilled. Older ones end before the price.</summary>
    public static RoleNeedGoodObj? Read(string text)
    {
        if (text.Split('#') is not [var role, var good, var count, var time, .. var others]) return null;
        if (RoleListRow.Find(role) is not { } row || GoodListsRow.Find(good) is null || StaticFuns.StrToInt(count) is not (> 0 and var number)) return null;
        var scale = others.Length > 0 && float.TryParse(others[0], CultureInfo.InvariantCulture, out var read) ? read : 1;
        return new(row.ID, good, number, StaticFuns.StrToInt(time), scale, others is [_, var vip] && vip.Equals("true", StringComparison.OrdinalIgnoreCase));
    }

    /// <summary>The coins that they pay.</summary>
    public int GetTotalCoin() => (int)((IsVIP ? RoleNeeds.FarmRoleVipPriceSacle.Value : 1) * (PriceScele * (GoodListsRow.Get(GoodId).SellPrice * Count)));

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{RoleId}#{GoodId}#{Count}#{TimeStamp}#{PriceScele}#{IsVIP}");
}
