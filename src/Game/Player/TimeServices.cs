namespace Game;

/// <summary>The one clock by which countdowns, days and events run, also while the game is closed.</summary>
public sealed class TimeServices : Singleton<TimeServices>
{
    public DateTime GetCurrDateTime() => Outside.Current.Now.UtcDateTime;

    /// <summary>Seconds since 1970.</summary>
    public int GetTimeStampSeconds() => (int)new DateTimeOffset(GetCurrDateTime()).ToUnixTimeSeconds();

    /// <summary>True when a moment lies on another calendar day than now.</summary>
    public bool CheckIsNewDay(int seconds) => DateTime.UnixEpoch.AddSeconds(seconds).Date != GetCurrDateTime().Date;

    /// <summary>"01:02:05". Hours go on beyond a day.</summary>
    public string GetCurrentTimeHMS(int seconds) => $"{seconds / 3600:D2}:{seconds / 60 % 60:D2}:{seconds % 60:D2}";

    /// <summary>From a day on in days and hours.</summary>
    public string GetCurrTimeDHMS(int seconds) =>
        seconds < 86400 ? GetCurrentTimeHMS(seconds) : Texts.Get("txt_time_d_h", seconds / 86400, seconds / 3600 % 24);
}
