namespace Game;

/// <summary>Something that pets can do only some times a day, and members of their club more often.</summary>
public sealed class PetTries
{
    private static readonly Saved<int>
        PetFireCurrTimes = new("PetData", "PetFireCurrTimes"),
        PetFireMaxTimesNormal = new("PetData", "PetFireMaxTimesNormal", 3) { Setting = "farmConfig.PetFireMaxTimesNormal" },
        PetFireMaxTimesVIP = new("PetData", "PetFireMaxTimesVIP", 5) { Setting = "farmConfig.PetFireMaxTimesVIP" },
        PetWrestRefreshTimes = new("PetData", "PetWrestRefreshTimes"),
        PetWrestRefreshMaxTimesNormal = new("PetData", "PetWrestRefreshMaxTimesNormal", 3) { Setting = "farmConfig.PetWrestRefreshMaxTimesNormal" },
        PetWrestRefreshMaxTimesVIP = new("PetData", "PetWrestRefreshMaxTimesVIP", 5) { Setting = "farmConfig.PetWrestRefreshMaxTimesVIP" },
        PetRevengeTimesToday = new("PetData", "PetRevengeTimesToday"),
        PetRevengeMaxCountNormal = new("PetData", "PetRevengeMaxCountNormal", 3) { Setting = "farmConfig.PetRevengeMaxCountNormal" },
        PetRevengeMaxCountVIP = new("PetData", "PetRevengeMaxCountVIP", 5) { Setting = "farmConfig.PetRevengeMaxCountVIP" };

    public static readonly PetTries
        Raids = new(PetFireCurrTimes, PetFireMaxTimesNormal, PetFireMaxTimesVIP),

        /// <summary>Looking for another farm to raid.</summary>
        Refreshes = new(PetWrestRefreshTimes, PetWrestRefreshMaxTimesNormal, PetWrestRefreshMaxTimesVIP),

        Revenges = new(PetRevengeTimesToday, PetRevengeMaxCountNormal, PetRevengeMaxCountVIP);

    private static readonly PetTries[] All = [Raids, Refreshes, Revenges];

    private readonly Saved<int> used, normal, vip;

    private PetTries(Saved<int> used, Saved<int> normal, Saved<int> vip) => (this.used, this.normal, this.vip) = (used, normal, vip);

    public int Max => (PetVip.IsVip ? vip : normal).Value;

    public int MaxOfMembers => vip.Value;

    public int Left => Math.Max(0, Max - used.Value);

    /// <summary>A new day, or a new member of the club.</summary>
    public static void Renew()
    {
        foreach (var tries in All) tries.used.Value = 0;
    }

    /// <summary>None is left today.</summary>
    public static void UseUp()
    {
        foreach (var tries in All) tries.used.Value = tries.Max;
    }

    /// <summary>Uses one. False when none is left.</summary>
    public bool Take()
    {
        if (Left == 0) return false;
        used.Value++;
        return true;
    }

    /// <summary>Gives one more to whoever has none left today.</summary>
    public void GiveBack()
    {
        if (Left == 0 && used.Value > 0) used.Value = Max - 1;
    }
}
