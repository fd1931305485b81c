namespace Game;

/// <summary>What the root keeps of the player: settings, and the time of the last visit.</summary>
public sealed partial class GameEntry
{
    public static readonly Saved<bool> Vibrate = new("GameSettingData", "Vibrate", true);
    public static readonly Saved<bool> Hints = new("GameSettingData", "Hints", true);

    /// <summary>What the player wishes where a game can send news while it is closed. A desktop has no such place.</summary>
    public static readonly Saved<bool> Notifications = new("GameSettingData", "Notifcations", true);

    /// <summary>Seconds since 1970, or 0 before the second start.</summary>
    public static readonly Saved<int> LastLoginTimeStamp = new("UserData", "LastLoginTimeStamp");

    /// <summary>Seconds since 1970 at the start before this one, of the game or of a level; 0 when this is the first.</summary>
    public static int LastLoginST { get; private set; }

    /// <summary>Notes that the game starts now, or a level. Who goes on with one that was left has come only once.</summary>
    public static void RefreshLastTime()
    {
        LastLoginST = LastLoginTimeStamp.Value;
        LastLoginTimeStamp.Value = TimeServices.Instance.GetTimeStampSeconds();
    }

    public static bool CheckLoginIsNewDay() => TimeServices.Instance.CheckIsNewDay(LastLoginST);

    /// <summary>Seconds since the last visit.</summary>
    public static int GetOffLineTime() => LastLoginST == 0 ? 0 : TimeServices.Instance.GetTimeStampSeconds() - LastLoginST;
}
