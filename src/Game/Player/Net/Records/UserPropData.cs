/*
 * Carries item counts, booster counts and the three unlimited times between this computer and a
 * record. Counts go through UserData, times through CountDownTimerManager, where a name stands for
 * each countdown. Both directions must pair the same property with the same item or name, or a
 * value comes back as another one.
 */
namespace Game;

/// <summary>The part of a player's record with what can be taken into a level, and how long some of it is without limit.</summary>
public sealed class UserPropData
{
    public int LightballCount { get; set; }
    public int RocketCount { get; set; }
    public int TntCount { get; set; }
    public int Booster1 { get; set; }
    public int Booster2 { get; set; }
    public int Booster3 { get; set; }
    public int Booster4 { get; set; }

    // Starts in seconds since 1970, lengths in seconds; 0 when it does not run
    public int StartTime_UnlimiteRocketTime { get; set; }
    public int StartTime_UnlimiteTntTime { get; set; }
    public int StartTime_UnlimiteLightballTime { get; set; }
    public int CoolDownTime_UnlimiteRocketTime { get; set; }
    public int CoolDownTime_UnlimiteTntTime { get; set; }
    public int CoolDownTime_UnlimiteLightballTime { get; set; }

    public void InitLocalData()
    {
        var user = UserData.Instance;
        LightballCount = user.GetSpecialItemByType(ItemType.Lightball);
        RocketCount = user.GetSpecialItemByType(ItemType.RocketH);
        TntCount = user.GetSpecialItemByType(ItemType.Tnt);
        Booster1 = user.GetBoosterCountByType(BoosterType.Booster1);
        Booster2 = user.GetBoosterCountByType(BoosterType.Booster2);
        Booster3 = user.GetBoosterCountByType(BoosterType.Booster3);
        Booster4 = user.GetBoosterCountByType(BoosterType.Booster4);
        (StartTime_UnlimiteRocketTime, CoolDownTime_UnlimiteRocketTime) = Read(DataManage.UNLIMITE_ROCKET_NAME);
        (StartTime_UnlimiteTntTime, CoolDownTime_UnlimiteTntTime) = Read(DataManage.UNLIMITE_TNT_NAME);
        (StartTime_UnlimiteLightballTime, CoolDownTime_UnlimiteLightballTime) = Read(DataManage.UNLIMITE_LIGHTBALL_NAME);
    }

    public void InitRemoteData()
    {
        var user = UserData.Instance;
        // Counts are handed over even when they are 0, so a record without a member takes away
        // what the player had of it. The times below are treated otherwise.
        user.SetSpecialItemByType(ItemType.Lightball, LightballCount);
        user.SetSpecialItemByType(ItemType.RocketH, RocketCount);
        user.SetSpecialItemByType(ItemType.Tnt, TntCount);
        user.SetBoosterCountByType(BoosterType.Booster1, Booster1);
        user.SetBoosterCountByType(BoosterType.Booster2, Booster2);
        user.SetBoosterCountByType(BoosterType.Booster3, Booster3);
        user.SetBoosterCountByType(BoosterType.Booster4, Booster4);
        Write(DataManage.UNLIMITE_ROCKET_NAME, StartTime_UnlimiteRocketTime, CoolDownTime_UnlimiteRocketTime);
        Write(DataManage.UNLIMITE_TNT_NAME, StartTime_UnlimiteTntTime, CoolDownTime_UnlimiteTntTime);
        Write(DataManage.UNLIMITE_LIGHTBALL_NAME, StartTime_UnlimiteLightballTime, CoolDownTime_UnlimiteLightballTime);
        // Stays behind the three writes, which hand the manager the start times and lengths from
        // the record.
        CountDownTimerManager.Instance.ClearAllCountDown();
    }

    /// <summary>
    /// The start comes before the length; both are int, so the compiler would not notice an
    /// exchange. A name without a countdown gives (0, 0), which Write passes over.
    /// </summary>
    private static (int Start, int Length) Read(string name) =>
        CountDownTimerManager.Instance.GetCountDownTimer(name) is { } countDown ? (countDown.StartTime, countDown.CoolDownTime) : (0, 0);

    /// <summary>
    /// Start and length are tested apart, and a 0 saves nothing, so what was saved under the name
    /// before is not overwritten. With 1700000000 and 1800 both are saved; with 0 and 1800 only the
    /// length is.
    /// </summary>
    private static void Write(string name, int start, int length)
    {
        if (start != 0) CountDownTimerManager.Instance.SaveStartTime(name, start);
        if (length != 0) CountDownTimerManager.Instance.SaveCoolDownTime(name, length);
    }
}
