namespace Game;

/// <summary>The one clock by which countdowns, days and events run, also while the game is closed.</summary>
public sealed class TimeServices : Singleton<TimeServices>
{
    public DateTime GetCurrDateTime() => Outside.Current.Now.UtcDateTime;

    /// <summary>Seconds since 1970.</summary>
    public int GetTimeStampSeconds() => (int)new DateTimeOffset(GetCurrDateTime()).ToUnixTimeSeconds();

    /// <summary>True when a moment lies on another calendar day than now.</summary>
    public bool CheckIsNewDay(int seconds) => DateTime.UnixEpoch.AddSeconds(seconds).Date != GetCurrDateTime().Date;
}
