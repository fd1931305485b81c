namespace Game;

/// <summary>A period that began at some second of the server's clock, and that may repeat from then on.</summary>
public sealed class CountDown(string name, int startTime, int coolDownTime)
{
    private static int Now => TimeServices.Instance.GetTimeStampSeconds();

    public string Name => name;
    public int StartTime { get; private set; } = startTime;
    public int CoolDownTime => coolDownTime;

    /// <summary>The first period is over. So it is when the clock was set back to before its start.</summary>
    public bool IsTimeUp() => Now < StartTime || Now >= StartTime + CoolDownTime;

    /// <summary>How many whole periods have passed.</summary>
    public int GetCoolDownCount() => CoolDownTime <= 0 ? 0 : (Now - StartTime) / CoolDownTime;

    /// <summary>Seconds to the end of the period that runs now.</summary>
    public int GetCurrentTime() =>
        Now < StartTime || CoolDownTime <= 0 ? 0 : StartTime + CoolDownTime * (GetCoolDownCount() + 1) - Now;

    /// <summary>Seconds to the end of the first period.</summary>
    public int GetLeaveTime() => IsTimeUp() ? 0 : StartTime + CoolDownTime - Now;

    /// <summary>Begins a fresh first period, or only forgets the periods that have passed and keeps the running one.</summary>
    public void RestartCurrentTime(bool clearTime)
    {
        StartTime = clearTime ? Now : Now + GetCurrentTime() - CoolDownTime;
        CountDownTimerManager.Instance.SaveStartTime(Name, StartTime);
    }

    /// <summary>"75:03" for a little more than an hour.</summary>
    public string GetCurrentTimeMS()
    {
        var (minutes, seconds) = Math.DivRem(GetCurrentTime(), 60);
        return $"{minutes:D2}:{seconds:D2}";
    }

    public string GetCurrentTimeHMS() => TimeServices.Instance.GetCurrentTimeHMS(GetCurrentTime());

    /// <summary>From a day on in days and hours.</summary>
    public string GetCurrTimeDHMS() => TimeServices.Instance.GetCurrTimeDHMS(GetCurrentTime());
}
