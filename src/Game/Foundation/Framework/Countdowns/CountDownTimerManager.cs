namespace Game;

/// <summary>Periods by name that go on while the game is closed.</summary>
public sealed class CountDownTimerManager : Singleton<CountDownTimerManager>
{
    /// <summary>Names of those that the player's record on the server holds as well.</summary>
    public static readonly List<string> Travelling = [];

    private static readonly SavedEach<string, int>
        StartTimes = new("CountDownTimer", "StartTime_") { Wire = "PropData.StartTime_", Merge = Merge.UnlessEmpty, Travelling = Travelling },
        CoolDownTimes = new("CountDownTimer", "CoolDownTime_") { Wire = "PropData.CoolDownTime_", Merge = Merge.UnlessEmpty, Travelling = Travelling };

    private readonly Dictionary<string, CountDown> countDowns = [];

    static CountDownTimerManager() => Statics.OnReset(Travelling.Clear);

    /// <summary>Null until a countdown of that name was started.</summary>
    public CountDown? GetCountDownTimer(string name)
    {
        if (countDowns.TryGetValue(name, out var countDown)) return countDown;
        if (StartTimes[name].Value is 0) return null;
        return countDowns[name] = new CountDown(name, StartTimes[name].Value, CoolDownTimes[name].Value);
    }

    /// <summary>Starts a countdown from now, whether or not it runs.</summary>
    public void AddCountDownTimer(string name, int coolDownTime)
    {
        SaveCoolDownTime(name, coolDownTime);
        SaveStartTime(name, TimeServices.Instance.GetTimeStampSeconds());
        countDowns.Remove(name);
    }

    /// <summary>Starts a countdown anew, if there is one. A time of 0 leaves its periods as long as they are.</summary>
    public void ResetCountDownTimer(string name, int coolDownTime)
    {
        if (GetCountDownTimer(name) is { } countDown) AddCountDownTimer(name, coolDownTime == 0 ? countDown.CoolDownTime : coolDownTime);
    }

    /// <summary>Whoever has the countdown at hand keeps its old start until <see cref="ClearAllCountDown"/>.</summary>
    public void SaveStartTime(string name, int time) => StartTimes[name].Value = time;

    public void SaveCoolDownTime(string name, int time) => CoolDownTimes[name].Value = time;

    /// <summary>Has all countdowns read from their record again.</summary>
    public void ClearAllCountDown() => countDowns.Clear();
}
