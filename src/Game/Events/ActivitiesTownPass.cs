namespace Game;

/// <summary>The monthly town pass.</summary>
public static class ActivitiesTownPass
{
    public static bool IsTownPassVip() => TimeServices.Instance.GetTimeStampSeconds() < UserData.Instance.GetFarmPassEndtime();
}
