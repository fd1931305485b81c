namespace Game;

/// <summary>The monthly town pass.</summary>
public static class ActivitiesTownPass
{
    /// <summary>The running pass: "2027_3" in March 2027.</summary>
    public static string activitieID => $"{TimeServices.Instance.GetCurrDateTime():yyyy_M}";

    public static bool IsTownPassVip() => TimeServices.Instance.GetTimeStampSeconds() < UserData.Instance.GetFarmPassEndtime();

    /// <summary>The pass is on offer.</summary>
    public static bool GetTownPassOpen() => UserData.Instance.GetSelectLevel() >= DataManage.TOWN_PASS_LEVEL;

    /// <summary>The pass holds to the end of its month.</summary>
    public static void BuyFarmPass()
    {
        var now = TimeServices.Instance.GetCurrDateTime();
        var end = new DateTime(now.Year, now.Month, 1, 0, 0, 0, DateTimeKind.Utc).AddMonths(1).AddSeconds(-1);
        UserData.Instance.SetTownPassEndtime((int)(end - DateTime.UnixEpoch).TotalSeconds);
    }
}
