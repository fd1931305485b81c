namespace Game;

/// <summary>A period that began at some second of the server's clock, and that may repeat from then on.</summary>
public sealed class CountDown(string name, int startTime, int coolDownTime)
{
    private static int Now => TimeServices.Instance.GetTimeStampSeconds();

    public string Name => name;
    public int StartTime { get; private set; } = startTime;
    public int CoolDownTime { get; private set; } = coolDownTime;

    /// <summary>The first period is over. So it is when the clock was set back to before its start.</summary>
    public bool IsTimeUp() => Now < StartTime || Now >= StartTime + CoolDownTime;

    /// <summary>How many whole periods have passed. A period of -1 counts the seconds down from 0.</summary>
    public int GetCoolDownCount() => CoolDownTime switch { > 0 => (Now - StartTime) / CoolDownTime, -1 => StartTime - Now, _ => 0 };

    /// <summary>Seconds to the end of the period that runs now. One of -1 always has -1 left.</summary>
    public int GetCurrentTime() =>
        Now < StartTime || CoolDownTime is 0 or < -1 ? 0 : StartTime + CoolDownTime * (GetCoolDownCount() + 1) - Now;

    /// <summary>Seconds to the end of the first period.</summary>
    public int GetLeaveTime() => IsTimeUp() ? 0 : StartTime + CoolDownTime - Now;

    /// <summary>Begins a fresh first period, or only forgets the periods that have passed and keeps the running one.</summary>
    public void RestartCurrentTime(bool clearTime) => Begin(clearTime ? Now : Now + GetCurrentTime() - CoolDownTime);

    /// <summary>Gives its periods another length.</summary>
    public void ResetCoolDownTime(int value)
    {
        CoolDownTime = value;
        CountDownTimerManager.Instance.SaveCoolDownTime(Name, value);
    }

    /// <summary>Lets the first period be over now.</summary>
    public void PlayEnd() => Begin(Now - CoolDownTime);

    /// <summary>Lets it have begun so many hours earlier.</summary>
    public void DelHouseTime(int hours) => Begin(StartTime - hours * 3600);

    /// <summary>"75:03" for a little more than an hour.</summary>
    public string GetCurrentTimeMS()
    {
        var (minutes, seconds) = Math.DivRem(GetCurrentTime(), 60);
        return $"{minutes:D2}:{seconds:D2}";
    }

    public string GetCurrentTimeHMS() => TimeServices.Instance.GetCurrentTimeHMS(GetCurrentTime());

    /// <summary>From a day on in days and hours.</summary>
    public string GetCurrTimeDHMS() => TimeServices.Instance.GetCurrTimeDHMS(GetCurrentTime());

    private void Begin(int time)
    {
        StartTime = time;
        CountDownTimerManager.Instance.SaveStartTime(Name, time);
    }
}
