namespace Game;

/// <summary>The monthly town pass.</summary>
public static class ActivitiesTownPass
{
    private const int TownPassLevel = 37;

    /// <summary>When the pass that the player has bought ends, in seconds since 1970.</summary>
    public static readonly Saved<int> EndTime = new("ActivitieData", "TownPass") { Wire = "FarmPassEndTime", Merge = Merge.Latest };

    /// <summary>The player has just bought the pass.</summary>
    public static Moment Bought { get; } = new();

    public static bool IsTownPassVip() => TimeServices.Instance.GetTimeStampSeconds() < EndTime.Value;

    /// <summary>The pass is on offer.</summary>
    public static bool GetTownPassOpen() => Progress.SelectLevel.Value >= TownPassLevel;

    /// <summary>The pass holds to the end of its month.</summary>
    public static void BuyFarmPass()
    {
        var time = TimeServices.Instance;
        EndTime.Value = time.GetTimeStampSecondByDateTime(time.GetLastDayCurrMonth());
        Bought.Happen();
    }
}
