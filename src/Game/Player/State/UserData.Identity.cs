namespace Game;

/// <summary>Who the player is, and when they were here.</summary>
public sealed partial class UserData
{
    private const int Portraits = 9, DeviceIdLength = 9, NameIdLength = 4;

    public string GetUserID() => Player.Text("UserID");
    public void SetUserID(string id) => Player.Save("UserID", id);

    public string GetDeviceID() => DrawnOnce("DeviceID", static () => StaticFuns.GetRandomId(DeviceIdLength));

    /// <summary>Until the player chooses one, a name that is drawn by lot.</summary>
    public string GetUserName() => DrawnOnce("UserName", static () => Texts.Get("txt_Player") + StaticFuns.GetRandomId(NameIdLength));

    public void SetUserName(string name)
    {
        Player.Save("UserName", name);
        SetChangedName();
    }

    public bool IsChangedName() => Player.Flag("ChangedName");
    public void SetChangedName() => Player.Save("ChangedName", true);

    /// <summary>The number of the portrait.</summary>
    public string GetUserHead() => DrawnOnce("UserHead", DrawPortrait);
    public void SetUserHead(string head) => Player.Save("UserHead", head);

    /// <summary>The number of the frame around the portrait.</summary>
    public string GetUserHeadFrame() => DrawnOnce("HeadFrame", DrawPortrait);
    public void SetUserHeadFrame(string frame) => Player.Save("HeadFrame", frame);

    public string GetUserRegion() => Player.Text("UserRegion");
    public void SetUserRegion(string region) => Player.Save("UserRegion", region);

    /// <summary>The player's team as JSON.</summary>
    public string? GetTeamInfo() => Player.Find("TeamInfo");
    public void SetTeamInfo(string? info) => Player.Save("TeamInfo", info);

    /// <summary>False until the player has been led into the first level.</summary>
    public bool IsEnterGame() => RecordManager.GetBoolRecord("StartScene", "EnterGame", false);
    public void EnterGame() => RecordManager.SaveRecord("StartScene", "EnterGame", true);

    /// <summary>True until the player has read the privacy policy.</summary>
    public bool GetIsFirstEnterGame() => Player.Flag("FirstEnterGame", true);
    public void SaveIsFirstEnterGame() => Player.Save("FirstEnterGame", false);

    /// <summary>Seconds since 1970, or 0 before the second start.</summary>
    public int GetLastLoginTimeStamp() => Player.Int("LastLoginTimeStamp");
    public void SaveLastLoginTimeStamp() => Player.Save("LastLoginTimeStamp", TimeServices.Instance.GetTimeStampSeconds());

    /// <summary>When the day ends in which the player was last seen, in seconds since 1970.</summary>
    public int GetDayEndTimeStamp() => Player.Int("DayEndTimeStamp");
    public void SavDayEndTimeStamp(int seconds) => Player.Save("DayEndTimeStamp", seconds);

    private static string DrawnOnce(string key, Func<string> draw)
    {
        var value = Player.Text(key);
        if (value == "") Player.Save(key, value = draw());
        return value;
    }

    private static string DrawPortrait() => $"{Dice.Range(1, Portraits + 1)}";
}
