namespace Game;

/// <summary>The monthly town pass.</summary>
public sealed class ActivitiesTownPass : Singleton<ActivitiesTownPass>, ITimedEvent
{
    private const int TownPassLevel = 37;

    /// <summary>The pass is on offer.</summary>
    public static bool GetTownPassOpen() => Progress.SelectLevel.Value >= TownPassLevel;

    /// <summary>The pass holds to the end of its month.</summary>
    public void Bought(ProductRow product)
    {
        if (product.ID != "FarmPass_999") return;
        var time = TimeServices.Instance;
        Memberships.TownPassEnd.Value = time.GetTimeStampSecondByDateTime(time.GetLastDayCurrMonth());
    }
}
