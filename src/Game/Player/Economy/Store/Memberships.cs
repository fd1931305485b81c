using System.Globalization;

namespace Game;

/// <summary>What the player has paid for a while, and when it ends in seconds since 1970.</summary>
public static class Memberships
{
    // The products that begin them
    public const string FarmVip = "FarmVIP_999", PetVip = "PetVIP_999", TownPass = "FarmPass_999";

    public const int FarmVipLevel = 20;
    public const int PetsOpenLevel = 31;

    /// <summary>How long one lasts.</summary>
    public const int Days = 30;

    public static readonly Saved<int> FarmVIPEnd = new("ActivitieData", "FarmVIPEnd") { Wire = "FarmVIPEndTime", Merge = Merge.Latest };
    public static readonly Saved<int> PetVIPEnd = new("ActivitieData", "PetVIPEnd") { Wire = "PetVIPEndTime", Merge = Merge.Latest };
    public static readonly Saved<int> TownPassEnd = new("ActivitieData", "TownPass") { Wire = "FarmPassEndTime", Merge = Merge.Latest };

    static Memberships() => Statics.OnReset(static () => GetTownPassOpen = static () => false);

    /// <summary>Tells whether a town pass is on offer. Its event sets this.</summary>
    public static Func<bool> GetTownPassOpen { get; set; } = static () => false;

    public static bool IsTownPassVip() => TimeServices.Instance.GetSecondsUntil(TownPassEnd.Value) > 0;

    public static void Bought(ProductRow product)
    {
        var end = TimeServices.Instance.GetTimeStampSeconds() + Days * 86400;
        if (product.ID == FarmVip) FarmVIPEnd.Value = end;
        if (product.ID == PetVip) PetVIPEnd.Value = end;
    }

    /// <summary>The player has come far enough to be offered the farm's.</summary>
    public static bool GetIsUnlockFarmVIP() => Progress.SelectLevel.Value >= FarmVipLevel;

    public static bool GetFarmIsVIP() => GetFarmVIPLeft() > 0;

    /// <summary>Writes how much more members are paid, as "+50%".</summary>
    public static string WriteBonus(float scale) => string.Create(CultureInfo.InvariantCulture, $"+{MathF.Round((scale - 1) * 100)}%");

    /// <summary>Seconds until the farm's ends; 0 when it doesn't run.</summary>
    public static int GetFarmVIPLeft() => GetIsUnlockFarmVIP() ? Math.Max(0, TimeServices.Instance.GetSecondsUntil(FarmVIPEnd.Value)) : 0;
}
