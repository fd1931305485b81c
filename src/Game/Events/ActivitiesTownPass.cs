namespace Game;

/// <summary>The monthly town pass.</summary>
public static class ActivitiesTownPass
{
    /// <summary>The running pass: "2027_3" in March 2027.</summary>
    public static string activitieID => $"{TimeServices.Instance.GetCurrDateTime():yyyy_M}";

    public static bool IsTownPassVip() => TimeServices.Instance.GetTimeStampSeconds() < UserData.Instance.GetFarmPassEndtime();
}
